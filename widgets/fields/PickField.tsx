import { Pressable, StyleSheet, Text } from 'react-native';

import { FieldFrame, fieldInput, fixedInput } from './FieldFrame';
import type { Glyph } from '@/widgets/look/icons';
import { fontScale, scaled } from '@/widgets/look/sizes';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  title: Label;
  value: string;
  icon: Glyph;
  /** Whether what fills it is being shown. */
  isOpen: boolean;
  onPress: () => void;
  /** It shows its value, and nothing to press. */
  isDisabled?: boolean;
}

/** The `id` of what a field opens, of which there is one at a time. */
export const PICKER = 'picker';

/** What a screen reader is told of anything that shows a choice and opens its picker. */
export const asOpener = (title: Label, value: string, isOpen: boolean) =>
  ({
    role: 'combobox',
    'aria-label': labelText(title),
    'aria-expanded': isOpen,
    'aria-haspopup': 'dialog',
    'aria-controls': isOpen ? PICKER : undefined,
    // For phones, where the label takes the place of the text. A browser reads that text as the value.
    accessibilityValue: { text: value },
  }) as const;

/** How many letters stand in one line of a small phone. */
const line = 24 / fontScale;

/** A field that nobody writes in: a press opens what fills it, such as a list or a calendar. */
export const PickField = ({ title, value, icon, isOpen, onPress, isDisabled = false }: Props) => (
  <FieldFrame
    title={title}
    isFilled={value !== ''}
    isFocused={isOpen}
    isFixed={isDisabled}
    right={isDisabled ? undefined : { icon }}
  >
    <Pressable
      {...asOpener(title, value, isOpen)}
      disabled={isDisabled}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    >
      <Text
        numberOfLines={value.length > line ? 2 : 1}
        style={[fieldInput, isDisabled && fixedInput, value.length > line && styles.long]}
      >
        {value}
      </Text>
    </Pressable>
  </FieldFrame>
);

// Of the room that a field gains for larger letters, each of two lines has half. The phone multiplies both sizes.
const longSize = Math.min(scaled(12), 14) + 10 * (fontScale - 1);

const styles = StyleSheet.create({
  long: { paddingBottom: 0, fontSize: longSize / fontScale, lineHeight: (longSize + 2) / fontScale },
});
