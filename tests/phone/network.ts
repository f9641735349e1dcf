/** The phone's connection, which a test can cut. */
let isOnline = true;
const listeners = new Set<(isConnected: boolean) => void>();

export function setOnline(online: boolean) {
  // Set before the reports, so a listener that asks isConnected gets the new state.
  isOnline = online;
  for (const report of listeners) report(online);
}

export const isConnected = async () => isOnline;
/**
 * Reports changes only, not the present state.
 */
export function onConnection(report: (isConnected: boolean) => void) {
  listeners.add(report);
  return () => void listeners.delete(report);
}
