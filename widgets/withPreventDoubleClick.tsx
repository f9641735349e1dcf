import { type ComponentType, useRef } from 'react';
import { Pressable } from 'react-native';

const BURST = 700;

/** A touchable on which a burst of taps counts as one press. */
export function withPreventDoubleClick<Props extends object>(Touchable: ComponentType<Props>) {
  function Guarded(props: Props & { onPress?: () => void }) {
    const lastTap = useRef<number>(undefined);
    const press = () => {
      const now = Date.now();
      // The clock can be set back in between. That must not lock the button.
      const isFirst = lastTap.current === undefined || Math.abs(now - lastTap.current) >= BURST;
      lastTap.current = now;
      if (isFirst) props.onPress?.();
    };
    return <Touchable {...props} onPress={press} />;
  }
  Guarded.displayName = `withPreventDoubleClick(${Touchable.displayName ?? Touchable.name})`;
  return Guarded;
}

export const GuardedPressable = withPreventDoubleClick(Pressable);
