import { View } from 'react-native';

import { dueDateOf, issueOf, remainderOf } from './figures';
import type { LoanRecord } from './provider';
import { amountText, DATE_DASH_TIME, dateText, loanTitle, plainText } from './words';
import type { ScreenProps } from '@/core/navigation';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    MyLoanDetail: { modelMyLoanHistory: LoanRecord; selectedLoanIndex: number };
  }
}

/** One loan, and the way to its repayment. */
export function MyLoanDetail({ params, open }: ScreenProps<'MyLoanDetail'>) {
  const loan = params.modelMyLoanHistory;
  const facts = [
    ['MyLoanStrings.lbl_Request_Loan_Amount', plainText(loan.loanAmount)],
    ['MyLoanStrings.lbl_Loan_Duration', plainText(loan.creditPeriod)],
    ['MyLoanStrings.lbl_Loan_Issue_Date_Time', dateText(issueOf(loan), DATE_DASH_TIME)],
    ['MyLoanStrings.lbl_Repayment_Loan_Amount', amountText(remainderOf(loan.debtAmount))],
    ['MyLoanStrings.lbl_Due_date', dateText(dueDateOf(loan))],
  ] as const;
  return (
    <Screen
      title={{ text: loanTitle(params.selectedLoanIndex) }}
      bar="beforeLogin"
      button="MyLoanStrings.lbl_Repay_Loan"
      onButton={() => open('RePayLoan', params)}
    >
      <View style={styles.form}>
        {facts.map(([title, value]) => (
          <FixedField key={title} title={title} value={value} />
        ))}
      </View>
    </Screen>
  );
}
