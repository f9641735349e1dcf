import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

// A phone that does not know yet counts as connected.
const connected = (state: NetworkState) => state.isConnected !== false;

export const isConnected = async (): Promise<boolean> => connected(await getNetworkStateAsync());

/** Calls back whenever the phone gains or loses its connection. Returns how to stop. */
export function onConnection(report: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => report(connected(state)));
  return () => subscription.remove();
}
