import { File, Paths } from 'expo-file-system';
import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** A view on the screen, of which a picture can be taken. */
export type Shown = RefObject<ComponentRef<typeof View> | null>;

/** Fetches what takes pictures, while there is a network. A phone has it all. */
export function prepareCapture() {}

/** Takes a picture of a view, without what merely lies over it. Resolves with the picture's address. */
export async function captureView(view: Shown): Promise<string> {
  // Left to make the file, the library may do so in the storage that all apps share.
  const content = await captureRef(view, { format: 'png', quality: 0.9, result: 'base64' });
  const picture = new File(Paths.cache, `picture-${Date.now()}.png`);
  await picture.write(content, { encoding: 'base64' });
  return picture.uri;
}
