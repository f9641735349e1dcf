export interface Region {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface Pin {
  latitude: number;
  longitude: number;
  title: string;
  description: string;
}

/** A map with pins and the user's own place. */
export interface PinMapProps {
  /** What is in view, until the user moves the map. */
  region: Region;
  pins: readonly Pin[];
  /** Tells which pin has been tapped, or that it was the ground between them. */
  onPress: (pin?: number) => void;
}
