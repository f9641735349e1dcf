import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { isOn } from '@/core/config';

/** The ground of the Sarka edition's screens and cards. The first thing in its parent, so that it lies behind all. */
export const GradientBackground = () =>
  isOn('SARKA') && (
    <LinearGradient
      colors={['#ffffff', '#15aede', '#008ab5']}
      locations={[0.1, 0.75, 1]}
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
    />
  );
