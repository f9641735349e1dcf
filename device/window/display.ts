import { Dimensions, StatusBar } from 'react-native';

/** The whole screen in layout units. Sizes are taken once, at start. */
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');

/** The height that is the app's own. Only Android knows the height of its status bar. */
export const usableHeight = Dimensions.get('window').height - (StatusBar.currentHeight ?? 0);
