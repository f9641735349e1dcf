import { Platform } from 'react-native';

/** A browser has none. Asked for it, it warns, and ends a loop after one turn. */
export const hasNativeDriver = Platform.OS !== 'web';
