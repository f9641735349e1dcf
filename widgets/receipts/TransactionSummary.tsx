import { StyleSheet, Text, View } from 'react-native';

import { ConfirmationRow } from './ConfirmationRow';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  title: string;
  details: string;
  hasLine: boolean;
  rows: readonly ConfirmationRow[];
  /** The colour behind the value of the status row. */
  badge?: string;
}

/** What a payment's confirmation and its receipt have in common. */
export const TransactionSummary = ({ title, details, hasLine, rows, badge }: Props) => (
  <>
    {getImageFromPath(styles.logo)}
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.details}>{details}</Text>
    {hasLine && <View style={styles.line} />}
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <ConfirmationRow key={index} {...row} badge={row.fieldID === 'status' ? badge : undefined} />
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  logo: { width: 100, height: 24, marginBottom: 16 },
  title: { fontSize: scaled(16), fontWeight: 'bold', color: AppColors.primary_color },
  details: { marginTop: 2, fontSize: scaled(13), color: AppColors.text_gray_color },
  line: { height: 1, marginTop: 10, backgroundColor: AppColors.gray_color },
  rows: { marginTop: 10 },
});
