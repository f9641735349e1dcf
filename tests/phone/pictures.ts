import type { ReactNode } from 'react';

import type { Shown } from '@/device/sharing/capture';

/** The pictures that this phone took. A test can draw them to see what is on them. */
const pictures: ReactNode[] = [];

/** What became of pictures, by the name that they were given. */
export const saved = new Map<string, ReactNode>();
export const shared = new Map<string, ReactNode>();

const photos = { isAllowed: true };
export const allowPhotos = (isAllowed: boolean) => void (photos.isAllowed = isAllowed);

export function prepareCapture() {}
export async function captureView({ current }: Shown): Promise<string> {
  const { props } = current as unknown as { props: { children: ReactNode } };
  return String(pictures.push(props.children) - 1);
}
export const maySavePhotos = async () => photos.isAllowed;
export const savePhoto = async (picture: string, name: string) =>
  void saved.set(name, pictures[Number(picture)]);
export const sharePicture = async (picture: string, name: string) =>
  void shared.set(name, pictures[Number(picture)]);

/** What was put on the clipboard. */
export const copied: string[] = [];
export const copyText = async (text: string) => void copied.push(text);
