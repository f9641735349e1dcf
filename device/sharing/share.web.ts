import { savePhoto } from './photos';

/** Hands a picture to the apps that the browser knows, or else downloads it. */
export async function sharePicture(picture: string, name: string, title: string): Promise<void> {
  const file = new File([await (await fetch(picture)).blob()], name, { type: 'image/png' });
  const gift = { files: [file], title };
  if (navigator.canShare?.(gift)) await navigator.share(gift);
  else await savePhoto(picture, name, '');
}

/** Hands a text to the apps that the browser knows, or else to the clipboard. */
export async function shareText(text: string, title: string): Promise<'shared' | 'copied'> {
  if (navigator.share) {
    await navigator.share({ text, title });
    return 'shared';
  }
  await copyText(text);
  return 'copied';
}

export const copyText = async (text: string): Promise<void> => navigator.clipboard.writeText(text);
