import { documentTypes, type FileSource, photoQuality, type PickedFile, type PickFile } from './pickerTypes';

export const pickFile: PickFile = async (source, take, { onReading } = {}) => {
  const chosen = await choose(source);
  if (!chosen) return undefined;
  // Not before: some browsers don't tell that nothing was chosen.
  onReading?.(true);
  const file = await read(chosen).catch(() => undefined);
  onReading?.(false);
  return file && take(file);
};

/** A browser hands over no copies. */
export const removeLeftovers = () => {};

async function read(file: File): Promise<PickedFile> {
  const content = file.type === 'image/jpeg' ? await shrink(file) : file;
  const uri = await dataAddressOf(content);
  const base64 = uri.slice(uri.indexOf(',') + 1);
  return { name: file.name, type: file.type, size: content.size, base64, uri };
}

const choose = (source: FileSource) =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.hidden = true;
    input.accept = source === 'document' ? documentTypes.join(',') : 'image/*';
    if (source === 'camera') input.setAttribute('capture', 'environment');
    for (const event of ['change', 'cancel']) {
      input.addEventListener(event, () => {
        resolve(input.files?.[0]);
        input.remove();
      });
    }
    // Some browsers report nothing of a field that isn't in the page.
    document.body.append(input);
    input.click();
  });

async function shrink(photo: File): Promise<Blob> {
  const picture = await createImageBitmap(photo);
  // Older iPhones have no `OffscreenCanvas`.
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: picture.width, height: picture.height });
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  picture.close();
  const copy = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, photo.type, photoQuality));
  // Until iOS 18, iPhones draw nothing of a photo with more than 16 million points, as their own may have.
  return copy && copy.size < photo.size ? copy : photo;
}

const dataAddressOf = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => resolve(reader.result as string));
    reader.addEventListener('error', () => reject(reader.error));
    reader.readAsDataURL(content);
  });
