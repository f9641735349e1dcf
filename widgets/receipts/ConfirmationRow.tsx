import { StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

/** One line of a summary: what it is about, and what it says. */
export interface ConfirmationRow {
  fieldName: string;
  fieldValue: string;
  /** Marks the row of a receipt that says how it went. */
  fieldID?: 'status';
}

interface Props extends ConfirmationRow {
  /** The colour of a badge around the value. */
  badge?: string;
}

/** Broken between its groups of digits, an amount would read as two. So its name makes room. */
const isFigure = (value: string) => /^[\d .,]+$/.test(value);

export const ConfirmationRow = ({ fieldName, fieldValue, badge }: Props) => (
  <View style={styles.row}>
    <Text style={styles.name}>{fieldName}</Text>
    <View style={isFigure(fieldValue) ? styles.figure : styles.end}>
      <Text style={[styles.value, badge !== undefined && [styles.badge, { backgroundColor: badge }]]}>
        {fieldValue}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 2 },
  name: {
    maxWidth: '60%',
    flexShrink: 1,
    paddingVertical: 3,
    fontSize: scaled(13),
    color: AppColors.text_gray_color,
  },
  end: { flex: 1, alignItems: 'flex-end' },
  figure: { maxWidth: '70%' },
  value: {
    maxWidth: '100%', // a long word would run over the name
    paddingVertical: 3,
    fontSize: scaled(13),
    fontWeight: 'bold',
    // Digits of one width, so that sums stand under each other.
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
    color: AppColors.dark_gray_color,
  },
  badge: {
    paddingHorizontal: 10,
    borderRadius: 4,
    overflow: 'hidden',
    color: AppColors.white_color,
  },
});
