/** What the side menu's swipe needs around the whole app. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
