import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import { documentTypes, type FileSource, photoQuality, type PickedFile } from './pickerTypes';

/** The app's own copy of what was picked. */
type Copy = Pick<PickedFile, 'name' | 'type' | 'uri'>;

const photo: ImagePickerOptions = { mediaTypes: ['images'], quality: photoQuality };

const pickers: { readonly [Source in FileSource]: () => Promise<Copy | undefined> } = {
  async document() {
    const [asset] = (await getDocumentAsync({ type: documentTypes })).assets ?? [];
    return asset && { name: asset.name, type: asset.mimeType ?? '', uri: asset.uri };
  },
  gallery: async () => copyOf(await launchImageLibraryAsync(photo)),
  async camera() {
    const { granted } = await requestCameraPermissionsAsync();
    return granted ? copyOf(await launchCameraAsync(photo)) : undefined;
  },
};

/** The picker tells the name and type of the original, but its copy of a HEIC photo is a JPEG. */
function copyOf({ assets }: ImagePickerResult): Copy | undefined {
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const { name, type, extension } = new File(asset.uri);
  const kept = asset.fileName?.replace(/\.hei[cf]$/i, extension);
  return { name: kept ?? name, type, uri: asset.uri };
}

/**
 * Lets the user pick a file, and reads it. Nothing when they don't, may not, or the file can't be read.
 * `onReading` is called when there may be a file to wait for.
 */
export async function pickFile(source: FileSource, onReading?: () => void): Promise<PickedFile | undefined> {
  // The picker uncovers the app before it has made the photo smaller.
  onReading?.();
  try {
    const copy = await pickers[source]();
    if (!copy) return undefined;
    const file = new File(copy.uri);
    return { ...copy, size: file.size, base64: await file.base64() };
  } catch {
    return undefined;
  }
}
