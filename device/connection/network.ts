import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';

// A phone that does not know counts as connected. Android then says "unknown" and false.
const connected = ({ isConnected, type }: NetworkState) =>
  isConnected !== false || type === NetworkStateType.UNKNOWN;

export const isConnected = (): Promise<boolean> => getNetworkStateAsync().then(connected, () => true);

/** Calls back whenever the phone gains or loses its connection. Returns how to stop. */
export function onConnection(report: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => report(connected(state)));
  return () => subscription.remove();
}
