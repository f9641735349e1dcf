import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { type Glyph, Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { fontScale, ofHeight, ofWidth, scaled } from '@/widgets/look/sizes';
import { column, styles as shared } from '@/widgets/look/styles';
import { type Label, labelText } from '@/widgets/text';

/** What stands at the right end of a field: a picture, which can be a button, or a link. */
export type FieldEnd =
  | { icon: Glyph }
  | { icon: Glyph; label: Label; onPress: () => void }
  | { link: Label; onPress: () => void };

interface Props {
  title: Label;
  isFilled: boolean;
  isFocused?: boolean;
  /** It can't be changed. */
  isFixed?: boolean;
  right?: FieldEnd;
  /** What one types or presses, in the style `fieldInput`. It carries the title for screen readers. */
  children: ReactNode;
}

/** The frame of every field: its title, which moves up when there is something to read, and its right end. */
export function FieldFrame({ title, isFilled, isFocused = false, isFixed, right, children }: Props) {
  const isRaised = isFilled || isFocused;
  const raisedSize = sizeToFit(labelText(title));
  const [raise] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  useEffect(() => {
    Animated.timing(raise, { toValue: isRaised ? 1 : 0, duration: 150, useNativeDriver: false }).start();
  }, [raise, isRaised]);
  const between = (resting: number, raised: number) =>
    raise.interpolate({ inputRange: [0, 1], outputRange: [resting, raised] });

  return (
    <View style={[styles.field, isFixed && styles.fixedField, isFocused && styles.focusedField]}>
      {/* A raised title passes over the right end. */}
      <View style={isRaised ? StyleSheet.absoluteFill : styles.body}>
        <Animated.Text
          aria-hidden
          // A long title takes the room above as well, as long as nothing is written there.
          numberOfLines={isRaised ? 1 : 2}
          style={[
            styles.title,
            isFocused && styles.focusedTitle,
            // The letters have their final size at once: they stay sharp, and are cut only where they have to be.
            isRaised ? [styles.raisedTitle, { fontSize: raisedSize }] : styles.restingTitle,
            {
              transform: [
                { translateY: isRaised ? between(inputTop - titleTop, 0) : between(0, titleTop - inputTop) },
                { scale: isRaised ? between(textSize / raisedSize, 1) : between(1, raisedSize / textSize) },
              ],
            },
          ]}
        >
          {labelText(title)}
        </Animated.Text>
      </View>
      {children}
      {right && <End {...right} />}
    </View>
  );
}

/** What is settled already, in the look of the fields around it. It grows, so that a long value can be read whole. */
export const FixedField = ({ title, value }: { title: Label; value: string }) => (
  <View accessible style={[styles.field, styles.fixedField, styles.growing]}>
    <Text
      numberOfLines={1}
      style={[styles.title, styles.raisedTitle, { fontSize: sizeToFit(labelText(title)) }]}
    >
      {labelText(title)}
    </Text>
    <Text style={[styles.shown, fixedInput]}>{value}</Text>
  </View>
);

// In a browser a press would take the focus from the input, and a phone's keyboard would close.
const keepsFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

function End(end: FieldEnd) {
  if ('link' in end) {
    return (
      <Pressable role="button" onPress={end.onPress} style={styles.end} {...keepsFocus}>
        <Text style={styles.link}>{labelText(end.link)}</Text>
      </Pressable>
    );
  }
  const icon = <Icon name={end.icon} size={24} style={styles.icon} />;
  if (!('onPress' in end)) return <View style={[styles.end, styles.picture]}>{icon}</View>;
  return (
    <Pressable
      role="button"
      aria-label={labelText(end.label)}
      onPress={end.onPress}
      style={styles.end}
      {...keepsFocus}
    >
      {icon}
    </Pressable>
  );
}

// Browsers of iPhones enlarge the whole page when a field's letters are smaller than 16.
const textSize = Math.max(16, scaled(14));
// A high screen has larger letters, but no wider fields.
const titleSize = Math.min(scaled(13), Math.max(12, ofWidth(3.5)));
/** The size at which a raised title fits its line. A letter is nearly half as wide as it is high. */
const sizeToFit = (title: string) =>
  Math.max(11, Math.min(titleSize * fontScale, column / (title.length * 0.48))) / fontScale;
const linkSize = scaled(12);
const endPadding = 8;
const spacing = ofHeight(1.22);
const heightOf = (fontSize: number) => fontSize * 1.25 * fontScale;
const lineHeight = Math.max(ofHeight(2.71), heightOf(textSize));
const titleTop = spacing;
const inputTop = titleTop + heightOf(titleSize) + ofHeight(0.67);
const fieldHeight = inputTop + lineHeight + spacing;
/** The same line for letters that grow: the phone multiplies it. */
const textLine = lineHeight / fontScale;

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    height: fieldHeight,
    borderBottomWidth: 1,
    borderColor: AppColors.gray_color,
  },
  // Sarka has one grey for all letters, so there only the line tells.
  fixedField: { borderColor: AppColors.light_gray_color },
  focusedField: { borderColor: AppColors.text_tint_color },
  growing: { height: 'auto', minHeight: fieldHeight },
  shown: { flex: 1, paddingTop: inputTop, paddingBottom: spacing, fontSize: textSize, lineHeight: textLine },
  body: { flex: 1 },
  title: {
    position: 'absolute',
    left: 0,
    maxWidth: '100%',
    transformOrigin: 'left top',
    color: AppColors.gray_color,
  },
  restingTitle: { bottom: spacing, fontSize: textSize, lineHeight: textLine },
  raisedTitle: { top: titleTop },
  focusedTitle: { color: AppColors.text_tint_color },
  end: {
    minWidth: 44,
    marginLeft: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    paddingLeft: endPadding,
    paddingBottom: spacing,
  },
  picture: { pointerEvents: 'none' },
  icon: { lineHeight, color: AppColors.text_gray_color },
  // The brand colour, but where that can't be read on the edition's ground.
  link: { fontSize: linkSize, lineHeight: textLine, color: AppColors.text_tint_color },
});

/** Whether a link leaves the middle of its field free, for the text and for the finger that looks for it there. */
export const leavesMiddle = (link: Label): boolean =>
  labelText(link).length * linkSize * 0.56 * fontScale + endPadding < column / 2;

/** The text of a field that can't be changed. */
export const fixedInput: TextStyle = { color: AppColors.text_gray_color };

/** The field's own text. It fills the frame, so that a touch anywhere but on a button reaches it. */
export const fieldInput: TextStyle = {
  ...shared.textboxwithIcon,
  ...StyleSheet.absoluteFill,
  paddingTop: inputTop,
  paddingBottom: spacing,
  paddingLeft: 0,
  fontSize: textSize,
  // The line under the field shows where the focus is.
  outlineStyle: 'solid',
  outlineWidth: 0,
};
