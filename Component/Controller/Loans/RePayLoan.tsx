import { dueDateOf, issueOf, remainderOf } from './figures';
import { MyLoanStyle } from './MyLoanStyle';
import { applyCredit } from './provider';
import { useLoanPayment } from './useLoanPayment';
import { amountText, DATE_COMMA_TIME, DATE_DASH_TIME, dateText } from './words';
import { CurrentUserPhone } from '@/core/account/session';
import type { ScreenProps } from '@/core/navigation';
import { displayCurrencySymbolWithoutBreaket } from '@/core/values/amounts';
import { isAmount } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { inCurrency, row } from '@/forms/transaction/rows';
import { strings } from '@/strings';
import { ChoiceChips } from '@/widgets/fields/ChoiceChips';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { useFields } from '@/widgets/fields/useFields';
import { GroupTitle } from '@/widgets/GroupTitle';

declare module '@/core/routes' {
  interface RouteParams {
    RePayLoan: RouteParams['MyLoanDetail'];
  }
}

/** Pays a loan back, in full or in part. */
export function RePayLoan({ params, leavePast }: ScreenProps<'RePayLoan'>) {
  const { modelMyLoanHistory: loan, selectedLoanIndex } = params;
  const [{ option, typed, mpin }, set] = useFields({ option: 'full', typed: '', mpin: '' });
  const { submit, dialog } = useLoanPayment({
    variant: 'repayment',
    emptyMpin: () => set.mpin(''),
    onDone: () => leavePast('MyLoanDetail'),
  });
  const isFull = option === 'full';
  const debt = remainderOf(loan.debtAmount);
  const amount = isFull ? debt : typed;
  const due = dateText(dueDateOf(loan), DATE_DASH_TIME);

  function repay() {
    const enterAmount = `${strings('MyLoanStrings.msg_Enter')} ${strings('MyLoanStrings.lbl_Amount_To_Be_Paid')}`;
    const rows = [
      row('MyLoanStrings.msg_Date_And_Time', dateText(issueOf(loan), DATE_COMMA_TIME)),
      row(inCurrency('MyLoanStrings.msg_Total_Loan_Amount'), amountText(debt)),
      row(inCurrency('MyLoanStrings.lbl_Paid_Amount'), amountText(amount)),
      row('MyLoanStrings.msg_Last_Payment_Date', due),
    ];
    const remaining = row(
      inCurrency('MyLoanStrings.msg_Remaining_Loan_Amount'),
      amountText(remainderOf(debt, amount)),
    );
    const sentence = [
      strings('MyLoanStrings.msg_You_Have_Paid'),
      strings(isFull ? 'MyLoanStrings.msg_Full_Amount' : 'MyLoanStrings.msg_Partial_Amount'),
      strings('MyLoanStrings.msg_Of_Loan_Taken_On_Mobile_Number'),
      CurrentUserPhone,
      strings('MyLoanStrings.msg_Which_Is'),
      displayCurrencySymbolWithoutBreaket(),
      amount,
      strings('MyLoanStrings.msg_Successfully'),
    ];
    return submit({
      checks: [[isFull ? !debt : !isAmount(typed), { text: enterAmount }]],
      mpin,
      number: selectedLoanIndex,
      rows: [...rows, remaining],
      send: () => applyCredit(amount),
      result: ({ outcome }) => ({ rows: [...rows, outcome !== 'unknown' && remaining], sentence }),
    });
  }

  return (
    <MoneyForm
      title={{ text: `${strings('MyLoanStrings.lbl_Repay_Loan')} ${selectedLoanIndex}` }}
      bar="beforeLogin"
      button="MyLoanStrings.lbl_Submit"
      onSubmit={repay}
    >
      <FixedField title="MyLoanStrings.lbl_Total_Amount" value={amountText(debt)} />
      <FixedField title="MyLoanStrings.lbl_Paid_Amount" value={amountText(loan.paidAmount)} />
      <FixedField title="MyLoanStrings.lbl_Due_date" value={due} />
      <GroupTitle title="MyLoanStrings.lbl_Select_Payment_Option" style={MyLoanStyle.heading} />
      <ChoiceChips
        options={[
          { id: 'full', label: strings('MyLoanStrings.lbl_Full_Payment') },
          { id: 'partial', label: strings('MyLoanStrings.lbl_Partial_Payment') },
        ]}
        chosen={option}
        onPress={set.option}
        columns={2}
      />
      <AmountField
        title="MyLoanStrings.lbl_Amount_To_Be_Paid"
        value={amount}
        onChangeText={set.typed}
        isLocked={isFull}
      />
      <MoneyMpinField title="MyLoanStrings.lbl_MPIN" value={mpin} onChangeText={set.mpin} onSubmit={repay} />
      {dialog}
    </MoneyForm>
  );
}
