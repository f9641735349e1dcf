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

let question: ReturnType<typeof requestForegroundPermissionsAsync> | undefined;

/** Asks whether the app may know the position, also whoever has said no before. */
export async function mayLocate(): Promise<boolean> {
  const { granted } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // Of two who ask at a time, an iPhone answers only one.
  question ??= requestForegroundPermissionsAsync().finally(() => (question = undefined));
  return (await question).granted;
}

/** Where the phone is. Each screen wants to know, so only whoever has not been asked yet is asked for it. */
export async function currentPosition(): Promise<Position> {
  const { status, granted } = await getForegroundPermissionsAsync();
  const isNew = status === PermissionStatus.UNDETERMINED;
  if (!(isNew ? await mayLocate() : granted)) throw new Error('The app may not know the position');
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
