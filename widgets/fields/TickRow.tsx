import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { type Label, textOf } from '@/widgets/text';

interface Props {
  label: Label;
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
}

/** A box to tick, with its label. A press anywhere in the row counts. */
export const TickRow = ({ label, isTicked, onChange }: Props) => (
  <Pressable role="checkbox" aria-checked={isTicked} onPress={() => onChange(!isTicked)} style={styles.row}>
    <View style={styles.box}>{isTicked && <Icon name="ic_check_24px" size={16} style={styles.tick} />}</View>
    <Text style={styles.label}>{textOf(label)}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: AppColors.gray_color,
    backgroundColor: AppColors.white_color,
  },
  tick: { color: AppColors.success_color },
  label: { flex: 1, fontSize: scaled(13), color: AppColors.dark_gray_color },
});
