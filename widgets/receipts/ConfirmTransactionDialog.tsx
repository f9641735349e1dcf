import { StyleSheet } from 'react-native';

import type { ConfirmationRow } from './ConfirmationRow';
import { TransactionSummary } from './TransactionSummary';
import { strings } from '@/strings';
import { Button } from '@/widgets/Button';
import { Dialog } from '@/widgets/dialogs/Dialog';

interface Props {
  rows: readonly ConfirmationRow[];
  onAnswer: (isConfirmed: boolean) => void;
  variant?: keyof typeof variants;
  /** The line under the title, where it is not always the same. */
  details?: string;
}

const variants = {
  transfer: { title: 'getMoneyString.lbl_getMoney_confirmation_notification', hasLine: false },
  loan: { title: 'MyLoanStrings.msg_Loan_Confirmation', hasLine: true },
  repayment: { title: 'MyLoanStrings.msg_Repayment_Loan_Confirmation', hasLine: false },
} as const;

/** Shows what is about to happen to somebody's money, and waits for a yes. */
export function ConfirmTransactionDialog({
  rows,
  onAnswer,
  variant = 'transfer',
  details = strings('getMoneyString.lbl_getMoney_transaction_details'),
}: Props) {
  const { hasLine } = variants[variant];
  const title = strings(variants[variant].title);
  return (
    <Dialog label={title} onClose={() => onAnswer(false)}>
      <TransactionSummary title={title} details={details} hasLine={hasLine} rows={rows} />
      <Button
        label="getMoneyString.btn_global_confirm"
        onPress={() => onAnswer(true)}
        style={styles.confirm}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  confirm: { marginTop: 16 },
});
