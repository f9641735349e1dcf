import { isStoreOpen, whenStoreIsOpen } from '@/core/data/database';
import { KeyLost } from '@/device/storage/databaseTypes';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { hideLoader, showLoader } from '@/widgets/dialogs/loading';

/**
 * Waits for the database, which every screen behind the login reads. A phone that can't open it may do so at the
 * next attempt. One that has lost the key never does, until the app's data is cleared.
 */
export async function isStoreReady(): Promise<boolean> {
  if (isStoreOpen()) return true;
  const page = { isMoney: false };
  showLoader(page);
  try {
    await whenStoreIsOpen();
    return true;
  } catch (error) {
    const isLost = error instanceof KeyLost;
    void tell(
      strings(isLost ? 'globalStrings.msg_store_closed' : 'globalStrings.msg_global_something_went_wrong'),
    );
    return false;
  } finally {
    hideLoader(page);
  }
}
