import { type ReactNode, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet, type ViewStyle } from 'react-native';

const largest = 4;

/** Fills its place with something that one finger moves and two make larger. */
export function Zoomable({ children }: { children: ReactNode }) {
  const [{ handlers, transform }] = useState(createZoom);
  return (
    <Animated.View {...handlers} style={[styles.content, { transform }]}>
      {children}
    </Animated.View>
  );
}

interface Grip {
  fingers: number;
  x: number;
  y: number;
  /** Between two fingers. */
  distance: number;
}

function gripOf({ nativeEvent: { touches } }: GestureResponderEvent): Grip {
  const [one, other = one] = touches;
  if (!one || !other) return { fingers: 0, x: 0, y: 0, distance: 0 };
  return {
    fingers: touches.length,
    x: (one.pageX + other.pageX) / 2,
    y: (one.pageY + other.pageY) / 2,
    distance: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY),
  };
}

function createZoom() {
  const place = { x: 0, y: 0, scale: 1 };
  const shown = { x: new Animated.Value(0), y: new Animated.Value(0), scale: new Animated.Value(1) };
  let last: Grip | undefined;

  function move(event: GestureResponderEvent) {
    const grip = gripOf(event);
    // A finger more or less would make it jump.
    if (last && grip.fingers === last.fingers) {
      const growth = last.distance > 0 ? grip.distance / last.distance : 1;
      place.scale = Math.min(largest, Math.max(1, place.scale * growth));
      place.x = place.scale === 1 ? 0 : place.x + grip.x - last.x;
      place.y = place.scale === 1 ? 0 : place.y + grip.y - last.y;
      for (const name of ['x', 'y', 'scale'] as const) shown[name].setValue(place[name]);
    }
    last = grip;
  }
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => void (last = undefined),
    onPanResponderMove: move,
  });
  return {
    handlers: panHandlers,
    transform: [{ translateX: shown.x }, { translateY: shown.y }, { scale: shown.scale }],
  };
}

const styles = StyleSheet.create({
  // A browser would make its whole page larger. The toolkit's types know only phones.
  content: { flex: 1, touchAction: 'none' } as ViewStyle,
});
