import { shareAsync } from 'expo-sharing';
import { Share, type TurboModule, TurboModuleRegistry } from 'react-native';

/** Opens the phone's list of apps that can take a picture. */
export const sharePicture = (picture: string, _name: string, title: string): Promise<void> =>
  shareAsync(picture, { dialogTitle: title, mimeType: 'image/png', UTI: 'public.png' });

/** Opens the phone's list of apps that can take a text. */
export async function shareText(message: string, title: string): Promise<'shared' | 'copied'> {
  await Share.share({ message, title }, { dialogTitle: title });
  return 'shared';
}

interface Clipboard extends TurboModule {
  setString(text: string): void;
}

/** Puts a text on the clipboard. React Native's own wrapper of this module logs a warning. */
export const copyText = async (text: string): Promise<void> =>
  TurboModuleRegistry.getEnforcing<Clipboard>('Clipboard').setString(text);
