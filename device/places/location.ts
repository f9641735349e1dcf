import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  PermissionStatus,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { Platform } from 'react-native';

export interface Position {
  latitude: number;
  longitude: number;
}

/** How long a fix may take, and how old it may be, in milliseconds. */
const LIMIT = 2000;

/** Where the phone is. Whoever has not been asked yet is asked once whether the app may know. */
export async function currentPosition(): Promise<Position> {
  const known = await getForegroundPermissionsAsync();
  const isNew = known.status === PermissionStatus.UNDETERMINED;
  const { granted } = isNew ? await requestForegroundPermissionsAsync() : known;
  if (!granted) throw new Error('The app may not know the position');
  const fix = (await getLastKnownPositionAsync({ maxAge: LIMIT })) ?? (await newFix());
  return fix.coords;
}

function newFix() {
  const accuracy = Platform.OS === 'android' ? Accuracy.Balanced : Accuracy.High;
  return new Promise<Awaited<ReturnType<typeof getCurrentPositionAsync>>>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No position in time')), LIMIT);
    // Each screen asks for the position, and none may interrupt its user for it.
    getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
