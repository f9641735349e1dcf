import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';

import { documentTypes, type FileSource, photoQuality, type PickedFile, type PickFile } from './pickerTypes';
import { mayUseCamera } from '@/device/scanning/camera';

/** The app's own copy of what was picked. */
type Copy = Pick<PickedFile, 'name' | 'type' | 'uri'>;

const photo: ImagePickerOptions = { mediaTypes: ['images'], quality: photoQuality };

const pickers: { readonly [Source in FileSource]: () => Promise<Copy | undefined> } = {
  async document() {
    // An iPhone hands over a copy already, and a second would stay behind.
    const copyToCacheDirectory = Platform.OS === 'android';
    const [asset] = (await getDocumentAsync({ type: documentTypes, copyToCacheDirectory })).assets ?? [];
    return asset && { name: asset.name, type: asset.mimeType ?? '', uri: asset.uri };
  },
  gallery: async () => copyOf(await launchImageLibraryAsync(photo)),
  async camera() {
    if (!(await mayUseCamera())) throw new Error('The app may not use the camera');
    // Before Android 10 this asks for a second permission, and fails without it.
    return copyOf(await launchCameraAsync(photo));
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

export const pickFile: PickFile = async (source, take, { onReading, onNoCamera } = {}) => {
  // The picker uncovers the app before it has made the photo smaller.
  onReading?.(true);
  const copy = await pickers[source]().catch(() => {
    if (source === 'camera') onNoCamera?.();
    return undefined;
  });
  const file = copy && (await read(copy));
  onReading?.(false);
  try {
    return file && (await take(file));
  } finally {
    // Android's picker copies no picture of a kind that it doesn't know, but tells the address of the user's own.
    if (copy?.uri.startsWith('file:')) remove(() => new File(copy.uri));
  }
};

async function read(copy: Copy): Promise<PickedFile | undefined> {
  try {
    const file = new File(copy.uri);
    return { ...copy, size: file.size, base64: await file.base64() };
  } catch {
    return undefined;
  }
}

/** Android may end the app while its camera is open. The photo of that run then lies here, and nobody reads it. */
export const removeLeftovers = () => remove(() => new Directory(Paths.cache, 'ImagePicker'));

/** Nobody's identity card may lie open beside the encrypted database. */
function remove(find: () => File | Directory) {
  try {
    const copies = find();
    if (copies.exists) copies.delete();
  } catch {
    // The phone empties its cache whenever it needs the room. What was picked counts all the same.
  }
}
