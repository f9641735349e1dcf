import { Pressable, Text, type ViewStyle } from 'react-native';

import { TransactionHistoryStyle as styles } from './TransactionHistoryStyle';
import { asOpener } from '@/widgets/fields/PickField';
import { Icon } from '@/widgets/look/icons';
import type { Label } from '@/widgets/text';

interface Props {
  /** For screen readers. */
  title: Label;
  text: string;
  isOpen: boolean;
  onPress: () => void;
  style: ViewStyle;
}

/** A box in a bar that shows a choice, and opens the list or the calendar to make another. */
export const OpenerBox = ({ title, text, isOpen, onPress, style }: Props) => (
  <Pressable {...asOpener(title, text, isOpen)} onPress={onPress} style={[styles.box, style]}>
    <Text numberOfLines={2} style={[styles.barText, styles.boxText]}>
      {text}
    </Text>
    <Icon name="ic_keyboard_arrow_down_24px" size={18} style={styles.arrow} />
  </Pressable>
);
