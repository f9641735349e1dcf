import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

// A phone that does not know counts as connected.
const connected = (state: NetworkState) => state.isConnected !== false;

export const isConnected = (): Promise<boolean> => getNetworkStateAsync().then(connected, () => true);

/** Calls back whenever the phone gains or loses its connection. Returns how to stop. */
export function onConnection(report: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => report(connected(state)));
  return () => subscription.remove();
}
