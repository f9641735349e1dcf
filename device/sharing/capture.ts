import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** A view on the screen, of which a picture can be taken. */
export type Shown = RefObject<ComponentRef<typeof View> | null>;

/** Fetches what takes pictures, while there is a network. A phone has it all. */
export function prepareCapture() {}

/** Takes a picture of a view, without what merely lies over it. Resolves with the picture's address. */
export async function captureView(view: Shown): Promise<string> {
  const file = await captureRef(view, { format: 'png', quality: 0.9 });
  return file.replace(/^\//, 'file:///'); // an iPhone gives the bare path
}
