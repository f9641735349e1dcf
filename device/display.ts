import { Dimensions } from 'react-native';

/** The whole screen in layout units. Sizes are taken once, at start. */
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');
