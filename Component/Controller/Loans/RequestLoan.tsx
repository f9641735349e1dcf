import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { costOf, dictLoanDuration, figure, termOf } from './figures';
import { MyLoanStyle } from './MyLoanStyle';
import { applyForCredit, ApplyForCreditModel, type CheckCreditEntity, type LoanValue } from './provider';
import { useLoanPayment } from './useLoanPayment';
import { amountText, DATE_COMMA_TIME, dateText, plainText } from './words';
import { CurrentUserPhone } from '@/core/account/session';
import { buildValue } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { compareAmounts, displayCurrencySymbol } from '@/core/values/amounts';
import type { Reply } from '@/core/wire/replies';
import { openAddress } from '@/device/sharing/links';
import { isAmount, isBlank } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { inCurrency, row, type Row } from '@/forms/transaction/rows';
import { strings } from '@/strings';
import { ChoiceChips } from '@/widgets/fields/ChoiceChips';
import { TickRow } from '@/widgets/fields/TickRow';
import { useFields } from '@/widgets/fields/useFields';
import { GroupTitle } from '@/widgets/GroupTitle';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';
import type { Label } from '@/widgets/text';

declare module '@/core/routes' {
  interface RouteParams {
    RequestLoan: { modelLoanCheckCreditHome: CheckCreditEntity; totalLoanTakenCount: number };
  }
}

/** Takes a loan: how much, for how long, and what that costs. */
export function RequestLoan({ params, leave }: ScreenProps<'RequestLoan'>) {
  const { modelLoanCheckCreditHome: terms, totalLoanTakenCount } = params;
  const [{ amount, duration, isAccepted, mpin }, set] = useFields({
    amount: '',
    duration: '',
    isAccepted: false,
    mpin: '',
  });
  const { submit, dialog } = useLoanPayment({
    variant: 'loan',
    emptyMpin: () => set.mpin(''),
    onDone: leave,
  });
  const cost = costOf(amount, terms);
  const [shownAt, setShownAt] = useState(() => new Date());
  const shownTerm = termOf(duration, shownAt);

  function borrow() {
    const now = new Date();
    setShownAt(now);
    const { due, period = 0 } = termOf(duration, now) ?? {};
    const longest = `${strings('MyLoanStrings.msg_Max_Loan_Duration')}${terms.allowedPeriods} ${strings('MyLoanStrings.msg_Days')}`;
    return submit({
      checks: [
        [isBlank(amount), 'MyLoanStrings.msg_Enter_Request_Loan_Amount'],
        [!isAmount(amount) || compareAmounts(amount, 1) < 0, 'MyLoanStrings.msg_Loan_Amount_Not_Valid'],
        [!due, 'MyLoanStrings.lbl_Select_Loan_Duration'],
        [period > Number(terms.allowedPeriods), { text: longest }],
        [!isAccepted, 'MyLoanStrings.msg_Accept_Terms_And_Condition'],
      ],
      mpin,
      number: totalLoanTakenCount + 1,
      rows: [
        row('MyLoanStrings.msg_Date_Time', dateText(now, DATE_COMMA_TIME)),
        row(inCurrency('MyLoanStrings.msg_Loan_Amount'), amountText(amount)),
        row(inCurrency('MyLoanStrings.msg_Intrest_Fee'), cost.interest),
        row(inCurrency('MyLoanStrings.msg_Transaction_Fee'), cost.fee),
        row('MyLoanStrings.msg_Last_Payment_Date', dateText(due)),
        row(inCurrency('MyLoanStrings.msg_Total_Loan_Amount'), cost.total),
      ],
      send: () => applyForCredit(amount, period),
      result: (reply) => granted(reply, amount, due),
    });
  }

  return (
    <MoneyForm
      title={{ text: 'Request Loan' }}
      bar="beforeLogin"
      button="MyLoanStrings.lbl_Submit"
      onSubmit={borrow}
    >
      <Text style={styles.available}>
        {`${strings('MyLoanStrings.lbl_Available_Loan_Amount')} ${amountText(terms.maxAllowedAmount)}`}
      </Text>
      <AmountField
        title={inCurrency('MyLoanStrings.lbl_Request_Loan_Amount')}
        value={amount}
        onChangeText={set.amount}
      />
      <GroupTitle title="MyLoanStrings.lbl_Select_Loan_Duration" style={MyLoanStyle.heading} />
      <ChoiceChips options={dictLoanDuration} chosen={duration} onPress={set.duration} columns={5} />
      {shownTerm && (
        <>
          <LoanDetails
            total={isAmount(amount) ? cost.total : '0.00'}
            due={shownTerm.due}
            penalty={terms.penaltyPercent}
          />
          <TickRow
            label="MyLoanStrings.lbl_I_Accept_the"
            link={{ label: 'MyLoanStrings.lbl_Terms_And_Condition', onPress: openTerms }}
            isTicked={isAccepted}
            onChange={set.isAccepted}
            isFilled
          />
          <MoneyMpinField
            title="MyLoanStrings.lbl_MPIN"
            value={mpin}
            onChangeText={set.mpin}
            onSubmit={borrow}
          />
        </>
      )}
      {dialog}
    </MoneyForm>
  );
}

const termsAddress = buildValue('LoanTermsURL');
const openTerms = termsAddress ? () => void openAddress(termsAddress) : undefined;

const LoanDetails = ({ total, due, penalty }: { total: string; due: Date; penalty: LoanValue }) => (
  <View style={styles.details}>
    <GroupTitle title="MyLoanStrings.lbl_Loan_Details" style={MyLoanStyle.heading} />
    <ConfirmationRow {...row(inCurrency('MyLoanStrings.msg_Loan_Amount'), total)} />
    <Text style={styles.line}>{`${strings('MyLoanStrings.lbl_LastPayment_Date')} ${dateText(due)}`}</Text>
    <Text style={styles.line}>
      {`(${inCurrency('MyLoanStrings.lbl_LastPayment_Fee').text} ${plainText(penalty)} per day)`}
    </Text>
  </View>
);

function figureRow(label: Label, value: LoanValue): Row {
  const shown = figure(value);
  return shown !== undefined && row(label, shown);
}

/** The loan in the provider's own figures. Where its answer was lost, the receipt names what was asked for. */
function granted(reply: Reply, asked: string, due: Date | undefined) {
  const { loanAmount, interestAmount, commissionAmount, totalPayment } = ApplyForCreditModel(reply);
  const total = figure(totalPayment);
  return {
    rows: [
      row('globalStrings.lbl_Date_Time', dateText(new Date(), DATE_COMMA_TIME)),
      figureRow('MyLoanStrings.msg_Loan_Amount', reply.outcome === 'unknown' ? asked : loanAmount),
      figureRow(inCurrency('MyLoanStrings.msg_Interest_Fee'), interestAmount),
      figureRow(inCurrency('MyLoanStrings.msg_Transaction_Fee'), commissionAmount),
      row('MyLoanStrings.lbl_LastPayment_Date', dateText(due)),
      figureRow('MyLoanStrings.msg_Total_Loan_Amount', totalPayment),
    ],
    sentence: total
      ? [
          strings('MyLoanStrings.msg_You_Took_A_Loan_On_Mobile_Number'),
          CurrentUserPhone,
          strings('MyLoanStrings.msg_OF'),
          displayCurrencySymbol(),
          total,
          strings('MyLoanStrings.msg_Has_Been_Done_Successfully'),
        ]
      : undefined,
  };
}

const styles = StyleSheet.create({
  available: { marginTop: 8, fontSize: scaled(12), fontWeight: 'bold', color: AppColors.primary_color },
  details: { marginBottom: 10 },
  line: { marginBottom: 2, fontSize: scaled(12), color: AppColors.text_gray_color },
});
