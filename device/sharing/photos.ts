import { File, Paths } from 'expo-file-system';
import { Album, Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';

const isAndroid = Platform.OS === 'android';

/** Asks whether the app may add to the phone's photos. Since Android 11 every app may. */
export const maySavePhotos = async (): Promise<boolean> =>
  (isAndroid && Number(Platform.Version) >= 30) || (await requestPermissionsAsync(true)).granted;

/** Adds a picture to the phone's photos, in an album where that needs no leave to read the others. */
export async function savePhoto(picture: string, name: string, album: string): Promise<void> {
  const named = new File(Paths.cache, name);
  await new File(picture).move(named, { overwrite: true });
  if (isAndroid) await Album.create(album, [named.uri]);
  else await Asset.create(named.uri);
  named.delete();
}
