import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** Opens the phone's list of apps that can take a picture. */
export const sharePicture = (picture: string, _name: string, title: string): Promise<void> =>
  shareAsync(picture, { dialogTitle: title, mimeType: 'image/png', UTI: 'public.png' });

/** Opens the phone's list of apps that can take a text. */
export async function shareText(message: string, title: string): Promise<'shared' | 'copied'> {
  await Share.share({ message, title }, { dialogTitle: title });
  return 'shared';
}

/** Puts a text on the clipboard. */
export async function copyText(text: string): Promise<void> {
  await setStringAsync(text);
}
