import { Pressable, StyleSheet, Text, View } from 'react-native';

import { daysLeft, dueDateOf, issueOf, remainderOf } from './figures';
import type { LoanRecord } from './provider';
import { amountText, DASH, dateText } from './words';
import { System } from '@/core/config';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  loan: LoanRecord;
  number: number;
  now: Date;
  onPress: () => void;
}

/** One loan of the list: what was lent and when, what is paid and owed, and when it is due. */
export function LoanRow({ loan, number, now, onPress }: Props) {
  const due = dueDateOf(loan);
  const debt = remainderOf(loan.debtAmount);
  const isRepaid = debt === '0.00';
  return (
    <Pressable role="button" onPress={onPress} style={styles.row}>
      <View style={styles.badge}>
        <Text style={styles.number}>{number}</Text>
      </View>
      <View style={styles.middle}>
        <Text numberOfLines={2} style={styles.title}>
          {`${System.currencyCode3Char} ${amountText(loan.loanAmount)} taken on ${dateText(issueOf(loan))}`}
        </Text>
        <Text
          style={styles.paid}
        >{`${strings('MyLoanStrings.lbl_paid')} ${amountText(loan.paidAmount)}`}</Text>
        <Text style={styles.owed}>{`${strings('MyLoanStrings.lbl_remaining')} ${amountText(debt)}`}</Text>
      </View>
      <View style={styles.end}>
        {!isRepaid && (
          <Text style={styles.days}>
            {`${due ? daysLeft(due, now) : DASH} ${strings('MyLoanStrings.msg_Days_Left')}`}
          </Text>
        )}
        <Text style={styles.dueLabel}>{strings('MyLoanStrings.lbl_due_date')}</Text>
        <Text style={styles.due}>{dateText(due)}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderTopWidth: 1,
    borderColor: AppColors.light_gray_color,
    // Green and red can't be read on Sarka's gradient.
    backgroundColor: AppColors.white_color,
  },
  badge: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: AppColors.primary_color,
  },
  number: { fontSize: 12, fontWeight: 'bold', color: AppColors.white_color },
  middle: { flex: 1, gap: 3 },
  title: { fontSize: scaled(13), fontWeight: 'bold', color: AppColors.dark_gray_color },
  paid: { fontSize: scaled(12), color: AppColors.green_color },
  owed: { fontSize: scaled(12), color: AppColors.red_color },
  end: { alignItems: 'flex-end', gap: 3 },
  days: { fontSize: scaled(13), fontWeight: 'bold', color: AppColors.red_color },
  dueLabel: { fontSize: scaled(12), color: AppColors.text_gray_color },
  due: { fontSize: scaled(12), color: AppColors.dark_gray_color },
});
