import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { liveValue } from '@/core/live';
import { holdKeys } from '@/device/window/keys';

/** In which two taps are one, meant for what was there at the first of them. */
const DOUBLE_TAP = 400;

/** How often something has opened over the screen or gone from it. */
const changes = liveValue(0);
const count = () => changes.set(changes.get() + 1);

/** For whatever opens over the screen: a second tap must not answer it, nor reach what it uncovers when it goes. */
export function useTapShield() {
  useEffect(() => {
    count();
    return count;
  }, []);
}

/** Lies over everything beside it, and catches those taps, and the keys that stand for one. */
export function TapShield() {
  const change = changes.use();
  const [passed, setPassed] = useState(change);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(change), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [change]);
  const isUp = change !== passed;
  useEffect(() => (isUp ? holdKeys() : undefined), [isUp]);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
