import { Text } from 'react-native';

import type { PinMapProps } from '@/device/places/mapTypes';

/** A map that shows no more than the names of its pins. */
export const PinMap = ({ pins, onPress }: PinMapProps) =>
  pins.map(({ title }, pin) => (
    <Text key={title} role="button" onPress={() => onPress(pin)}>
      {title}
    </Text>
  ));
