import { checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { Platform } from 'react-native';

/** Has an Android phone's app store install an update at once, where it has one. */
export async function updateFromStore(): Promise<void> {
  if (Platform.OS !== 'android') return;
  try {
    const { updateAvailable, immediateAllowed } = await checkForUpdate();
    if (updateAvailable && immediateAllowed) await startUpdate(true);
  } catch {
    // Without the store's answer the app goes on as it is; the next start asks again.
  }
}
