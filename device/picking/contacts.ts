import { presentContactPickerAsync, requestPermissionsAsync } from 'expo-contacts/legacy';
import { Platform } from 'react-native';

export const hasContactPicker = (): boolean => true;

/** Asks whether the app may read a contact. The picker of an iPhone hands over the chosen one without leave. */
export const mayReadContacts = async (): Promise<boolean> =>
  Platform.OS !== 'android' || (await requestPermissionsAsync()).granted;

/** The phone numbers of the contact that the user picks, as they are written there; none if the user picks nobody. */
export async function pickContactNumbers(): Promise<string[]> {
  const contact = await presentContactPickerAsync().catch(() => null);
  return contact?.phoneNumbers?.flatMap(({ number }) => number ?? []) ?? [];
}
