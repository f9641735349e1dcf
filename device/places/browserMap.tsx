import 'leaflet/dist/leaflet.css';
import { Asset } from 'expo-asset';
import {
  circleMarker,
  control,
  icon,
  layerGroup,
  type Map as LeafletMap,
  map as createMap,
  marker,
} from 'leaflet';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { currentPosition } from './location';
import type { PinMapProps } from './mapTypes';
import pinImage from '@/Component/Resources/Images/map_pin.png';

/** A press on the name counts for its pin, and not for the ground, which would undo it. */
const nameTag = {
  permanent: true,
  direction: 'bottom',
  interactive: true,
  bubblingMouseEvents: false,
} as const;

/** The pins on a plain ground with a scale, for there is no map service behind it. */
export function BrowserMap({ region, pins, onPress }: PinMapProps) {
  const [map, setMap] = useState<LeafletMap>();
  const press = useEffectEvent(onPress);
  const draw = useCallback((place: HTMLDivElement) => {
    const drawn = drawMap(place);
    setMap(drawn);
    return () => void drawn.remove();
  }, []);
  useEffect(() => {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
    map?.fitBounds([
      [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
      [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
    ]);
  }, [map, region]);
  useEffect(() => void map?.on('click', () => press()), [map]);
  useEffect(() => {
    if (!map) return;
    const markers = pins.map(({ latitude, longitude, title }, index) =>
      marker([latitude, longitude], { icon: pinIcon(), alt: title })
        .bindTooltip(asText(title), nameTag)
        .on('click', () => press(index)),
    );
    const layer = layerGroup(markers).addTo(map);
    return () => void layer.remove();
  }, [map, pins]);
  return <div ref={draw} style={{ position: 'absolute', inset: 0, zIndex: 0, background: '#E8EEF3' }} />;
}

function drawMap(place: HTMLDivElement): LeafletMap {
  const map = createMap(place, { attributionControl: false });
  control.scale({ imperial: false }).addTo(map);
  const own = layerGroup().addTo(map);
  currentPosition().then(
    ({ latitude, longitude }) =>
      own.addLayer(circleMarker([latitude, longitude], { radius: 7, fillOpacity: 0.8 })),
    () => {}, // nobody knows where the user is
  );
  return map;
}

const pinIcon = () =>
  icon({ iconUrl: Asset.fromModule(pinImage).uri, iconSize: [36, 46], iconAnchor: [18, 46] });

/** The map would read a bare string as HTML, and names come from outside. */
function asText(textContent: string) {
  const tag = Object.assign(document.createElement('div'), { textContent });
  Object.assign(tag.style, { maxWidth: '120px', overflow: 'hidden', textOverflow: 'ellipsis' });
  return tag;
}
