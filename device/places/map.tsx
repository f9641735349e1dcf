import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';

import type { PinMapProps } from './mapTypes';
import pinImage from '@/Component/Resources/Images/map_pin.png';

export function PinMap({ region, pins, onPress }: PinMapProps) {
  const map = useRef<MapView>(null);
  useEffect(() => map.current?.animateToRegion(region), [region]);
  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={region}
      showsUserLocation
      zoomControlEnabled
      // Some phones report a tap on a pin to the map as well.
      onPress={({ nativeEvent }) => nativeEvent.action !== 'marker-press' && onPress()}
    >
      {pins.map((pin, index) => (
        <Marker
          key={index}
          identifier={String(index)}
          title={pin.title}
          description={pin.description}
          coordinate={pin}
          image={pinImage}
          onPress={() => onPress(index)}
        />
      ))}
    </MapView>
  );
}
