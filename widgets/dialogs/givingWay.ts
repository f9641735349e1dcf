import { liveValue } from '@/core/live';
import { coversSystemSheets } from '@/device/window/layer';

const isAway = liveValue(false);

/** Whether dialogs have made room for a sheet of the system. */
export const useIsAway = (): boolean => isAway.use();

/** Opens a sheet of the system, such as that for sharing. Dialogs that would cover it are away until it has closed. */
export async function givingWay(showSheet: () => Promise<void>): Promise<void> {
  if (!coversSystemSheets) return showSheet();
  // An iPhone drops a sheet that comes while another is opening, and never tells that it has closed.
  if (isAway.get()) return;
  isAway.set(true);
  await showSheet().finally(() => isAway.set(false));
}
