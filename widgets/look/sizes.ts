import { PixelRatio } from 'react-native';

import { screenHeight, screenWidth, usableHeight } from '@/device/window/display';

/** A share of the screen in layout units: `ofWidth(50)` is half of its width. */
export const ofWidth = (percent: number): number => (screenWidth * percent) / 100;
export const ofHeight = (percent: number): number => (screenHeight * percent) / 100;

/** The height for which font sizes are given. */
const DESIGN_HEIGHT = 680;

/** Smaller letters are hard to read, however low the screen. */
const SMALLEST = 11;

/** A font size of the design, fitted to this screen. */
export const scaled = (size: number): number =>
  Math.max(Math.round((size * usableHeight) / DESIGN_HEIGHT), Math.min(size, SMALLEST));

/** How large the phone's user wants all letters. The phone multiplies their sizes and line heights by it, and nothing else. */
export const fontScale = PixelRatio.getFontScale();

/** Whether the screen is wider than a limit. Some texts are smaller there, and some bars higher. */
export const isWiderThan = (width: number): boolean => Math.round(screenWidth) > width;
export const isTallerThan = (height: number): boolean => Math.round(screenHeight) > height;
