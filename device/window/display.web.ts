import { Dimensions } from 'react-native';

// In a browser the app has its window, however large the screen behind it is.
// A phone may be held sideways while the page is loaded.
const { width, height } = Dimensions.get('window');
export const screenWidth = Math.min(width, height);
export const screenHeight = Math.max(width, height);
export const usableHeight = screenHeight;
