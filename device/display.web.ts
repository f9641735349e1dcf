import { Dimensions } from 'react-native';

// In a browser the app has its window, however large the screen behind it is.
export const { width: screenWidth, height: screenHeight } = Dimensions.get('window');
export const usableHeight = screenHeight;
