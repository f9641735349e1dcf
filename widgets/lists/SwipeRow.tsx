import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';

import { swipeable, useSwipe } from './useSwipe';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { hasNativeDriver } from '@/widgets/look/motion';
import { ReminderStyles, WithdrawPocketStyle } from '@/widgets/look/sheets';
import { type Label, labelText } from '@/widgets/text';

export interface RowAction {
  label: Label;
  icon?: Glyph;
  color: string;
  onPress: () => void;
}

interface Props {
  children: ReactNode;
  actions: readonly RowAction[];
  isOpen: boolean;
  onChange: (isOpen: boolean) => void;
}

/** Three of them leave a grip of the card on a phone 360 wide. */
const ACTION_WIDTH = 84;
/** How far a drag goes before it opens or closes the row. */
const SWIPE = 30;

/** A card that a swipe to the left, a tap or the keyboard moves off its buttons. */
export function SwipeRow({ children, actions, isOpen, onChange }: Props) {
  const width = actions.length * ACTION_WIDTH;
  const rest = isOpen ? -width : 0;
  const card = useRef<ComponentRef<typeof View>>(null);
  const [offset] = useState(() => new Animated.Value(rest));
  useEffect(() => glide(offset, rest), [offset, rest]);

  const { handlers, isDragging } = useSwipe({
    onMove: (way) => offset.setValue(Math.min(0, Math.max(-width, rest + way))),
    onEnd(way) {
      if (isOpen ? way > SWIPE : way < -SWIPE) onChange(!isOpen);
      else glide(offset, rest);
    },
  });

  function act({ onPress }: RowAction) {
    // The focus must not stay on a button that is hidden.
    card.current?.focus();
    onChange(false);
    onPress();
  }

  return (
    <View style={styles.row}>
      <Animated.View {...handlers} style={[styles.front, { transform: [{ translateX: offset }] }]}>
        <Pressable
          ref={card}
          role="button"
          aria-expanded={isOpen}
          onPress={() => isDragging() || onChange(!isOpen)}
          style={[WithdrawPocketStyle.ScheduleType, styles.card]}
        >
          <View style={styles.content}>{children}</View>
          <Icon name="ic_keyboard_arrow_right_24px" size={22} style={WithdrawPocketStyle.swapArrow} />
        </Pressable>
      </Animated.View>
      <Animated.View
        aria-hidden={!isOpen}
        // Or their colours would shine around the corners of a closed card.
        style={[
          styles.actions,
          { opacity: offset.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' }) },
        ]}
      >
        {actions.map((action) => (
          <Pressable
            key={labelText(action.label)}
            role="button"
            aria-label={labelText(action.label)}
            disabled={!isOpen}
            onPress={() => act(action)}
            style={[styles.action, { backgroundColor: action.color }]}
          >
            {action.icon && <Icon name={action.icon} size={22} style={ReminderStyles.DeleteIcon} />}
            <Text style={ReminderStyles.DeleteText}>{labelText(action.label)}</Text>
          </Pressable>
        ))}
      </Animated.View>
    </View>
  );
}

const glide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: 160, useNativeDriver: hasNativeDriver }).start();

const styles = StyleSheet.create({
  row: { borderRadius: 4, overflow: 'hidden' },
  front: { zIndex: 1, ...swipeable },
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderRadius: 0,
    outlineOffset: -2,
  },
  content: { flex: 1 },
  actions: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
  action: {
    width: ACTION_WIDTH,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    outlineOffset: -3,
  },
});
