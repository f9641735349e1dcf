import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';

import { type Label, textOf } from './text';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles, WithdrawPocketStyle } from '@/widgets/look/sheets';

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
/** How far a finger goes before it is a drag, and before that drag opens or closes the row. */
const DRAG = 10;
const SWIPE = 30;

/** A card that a swipe to the left, a tap or the keyboard moves off its buttons. */
export function SwipeRow({ children, actions, isOpen, onChange }: Props) {
  const width = actions.length * ACTION_WIDTH;
  const rest = isOpen ? -width : 0;
  const card = useRef<ComponentRef<typeof View>>(null);
  const touch = useRef({ x: 0, y: 0, isDrag: false });
  const [offset] = useState(() => new Animated.Value(rest));
  useEffect(() => glide(offset, rest), [offset, rest]);

  const wayOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - touch.current.x;

  function begin({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    touch.current = { x: pageX, y: pageY, isDrag: false };
    return false;
  }
  function isSideways(event: GestureResponderEvent) {
    const [across, down] = [Math.abs(wayOf(event)), Math.abs(event.nativeEvent.pageY - touch.current.y)];
    return across > DRAG && across > 2 * down;
  }
  function hold() {
    touch.current.isDrag = true;
    // Keeps Android's list from taking the finger back.
    return true;
  }
  function letGo(way: number) {
    if (isOpen ? way > SWIPE : way < -SWIPE) onChange(!isOpen);
    else glide(offset, rest);
    // A browser sends a click after the mouse's drag.
    setTimeout(() => (touch.current.isDrag = false));
  }
  function act({ onPress }: RowAction) {
    // The focus must not stay on a button that is hidden.
    card.current?.focus();
    onChange(false);
    onPress();
  }

  return (
    <View style={styles.row}>
      <Animated.View
        onStartShouldSetResponderCapture={begin}
        onMoveShouldSetResponderCapture={isSideways}
        onResponderTerminationRequest={() => false}
        onResponderGrant={hold}
        onResponderMove={(event) => offset.setValue(Math.min(0, Math.max(-width, rest + wayOf(event))))}
        onResponderRelease={(event) => letGo(wayOf(event))}
        onResponderTerminate={() => letGo(0)}
        style={[styles.front, { transform: [{ translateX: offset }] }]}
      >
        <Pressable
          ref={card}
          role="button"
          aria-expanded={isOpen}
          onPress={() => touch.current.isDrag || onChange(!isOpen)}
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
            key={textOf(action.label)}
            role="button"
            aria-label={textOf(action.label)}
            disabled={!isOpen}
            onPress={() => act(action)}
            style={[styles.action, { backgroundColor: action.color }]}
          >
            {action.icon && <Icon name={action.icon} size={22} style={ReminderStyles.DeleteIcon} />}
            <Text style={ReminderStyles.DeleteText}>{textOf(action.label)}</Text>
          </Pressable>
        ))}
      </Animated.View>
    </View>
  );
}

/** The red button of a row. */
export const deleteAction = (onPress: () => void): RowAction => ({
  label: 'globalStrings.btn_delete',
  icon: 'ic_delete_24px',
  color: AppColors.error_color,
  onPress,
});

const glide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: 160, useNativeDriver: true }).start();

/** Tells a browser that it may scroll the list, and that sideways drags are ours. */
const scrollsUpAndDown: object = { touchAction: 'pan-y' };

const styles = StyleSheet.create({
  row: { borderRadius: 4, overflow: 'hidden' },
  front: { zIndex: 1, userSelect: 'none', ...scrollsUpAndDown },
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
