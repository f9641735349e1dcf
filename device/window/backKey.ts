import { BackHandler } from 'react-native';

/**
 * Asks to be told when the phone's back key is pressed. The latest to ask is told first; one that answers
 * true has dealt with it. Returns how to stop.
 */
export function onBackKey(pressed: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', pressed);
  return () => subscription.remove();
}

/** Closes the app, as the back key does on its first screen. */
export const leaveApp = () => BackHandler.exitApp();
