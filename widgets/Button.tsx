import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { type Label, labelText } from './text';
import { GuardedPressable } from './withPreventDoubleClick';
import { styles as shared } from '@/widgets/look/styles';

interface Props {
  label: Label;
  onPress?: () => void;
  isSecondary?: boolean;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  captionStyle?: StyleProp<TextStyle>;
}

/** A button of the app: as wide as a form, or less where it has to share a row. */
export const Button = ({
  label,
  onPress,
  isSecondary = false,
  isDisabled = false,
  style,
  captionStyle,
}: Props) => (
  <GuardedPressable
    role="button"
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [
      shared.submitButton,
      styles.button,
      isSecondary && shared.submitButtonTwo,
      pressed && styles.pressed,
      isDisabled && shared.disabled,
      style,
    ]}
  >
    <Text style={[shared.submitButtonText, isSecondary && shared.submitButtonTextTwo, captionStyle]}>
      {labelText(label)}
    </Text>
  </GuardedPressable>
);

/** Buttons that share a line. */
export const ButtonRow = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 20 },
  // It grows when its caption needs a second line.
  button: {
    height: 'auto',
    minHeight: shared.submitButton.height,
    maxWidth: '100%',
    flexShrink: 1,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.7 },
});
