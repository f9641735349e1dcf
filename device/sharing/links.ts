import { Linking, Platform } from 'react-native';

/** Opens an address in the app that is made for it. False when the phone has none. */
export async function openAddress(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** Shows a number in the phone's dialler, without what would make a service code of it. False when there is none. */
export const callNumber = (phone: string): Promise<boolean> =>
  openAddress(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${phone.replace(/[^\d+]/g, '')}`);
