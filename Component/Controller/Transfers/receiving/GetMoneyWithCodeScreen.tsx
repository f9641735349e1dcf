import { PhoneMaxLength } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals } from '@/core/values/amounts';
import { callPlatform, operation } from '@/core/wire/calls';
import { getCashOutTokenDetails, getCashOutTokenRedeem } from '@/core/wire/operations';
import { reader } from '@/core/wire/replies';
import { isBlank, mpinChecks, phoneChecks } from '@/forms/transaction/checks';
import { MoneyMpinField, PhoneField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { amountRow, descriptionRow, feeRow, row } from '@/forms/transaction/rows';
import { useTransfer } from '@/forms/transaction/useTransfer';
import { getWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { useFields } from '@/widgets/fields/useFields';
import { statusRow } from '@/widgets/receipts/statusRow';

const SHORTEST_CODE = 6;
const enterCode = 'getMoneyString.lbl_getMoney_enter_code';

const getCashOutTokenDetailsResponse = reader({
  walletName: getCashOutTokenDetails.WalletName,
  transactionFee: getCashOutTokenDetails.TransactionFee,
  tokenAmount: getCashOutTokenDetails.TokenAmount,
});
const getCashoutRedeemTokenResponse = reader({
  walletName: getCashOutTokenRedeem.WalletName,
  transactionFee: getCashOutTokenRedeem.TransactionFee,
  accessID: getCashOutTokenRedeem.AccessID,
  requestDateTime: getCashOutTokenRedeem.RequestDateTime,
});

/** Cashes out a code that somebody has bought. */
export function GetMoneyWithCodeScreen({ goHome }: ScreenProps<'GetMoneyWithCodeScreen'>) {
  const [{ phone, token, mpin }, set] = useFields({ phone: '', token: '', mpin: '' });
  const { start, dialog } = useTransfer({ emptyMpin: () => set.mpin('') });

  const submitDetails = () =>
    start(async ({ check, ask, confirm, pay, receipt }) => {
      check([
        ...phoneChecks(phone, getWords),
        [isBlank(token), enterCode],
        [token.trim().length < SHORTEST_CODE, 'getMoneyString.msg_code_no_6_digit'],
        ...mpinChecks(mpin, getWords),
      ]);

      const code = { Phone: phone, Token: token };
      const question = operation(getCashOutTokenDetails.MethodName, code);
      const details = getCashOutTokenDetailsResponse(
        await ask(() => callPlatform(question), { refusal: 'warning' }),
      );
      const bought = [
        row(getWords.phone, phone),
        amountRow(getWords.amount, roundTwoDecimals(details.tokenAmount)),
      ];
      await confirm([
        row(getWords.otherSide, details.walletName),
        ...bought,
        feeRow(getWords.fee, details.transactionFee),
      ]);

      // The platform may rely on finding the MPIN under both names.
      const request = operation(getCashOutTokenRedeem.MethodName, { ...code, MPin: mpin, AccessID: mpin });
      const reply = await pay(() => callPlatform(request));
      const redeemed = getCashoutRedeemTokenResponse(reply);
      const message = strings('getMoneyString.msg_getMoney_thank_you');
      await receipt(reply, {
        rows: [
          row(getWords.transactionID, redeemed.accessID),
          statusRow(reply, { label: 'getMoneyString.lbl_getMoney_transaction_status' }),
          row(getWords.dateTime, redeemed.requestDateTime),
          row('getMoneyString.lbl_getmoneywithcodescreen_received_from', redeemed.walletName),
          ...bought,
          feeRow(getWords.fee, redeemed.transactionFee),
        ],
        message,
        failure: { rows: [statusRow(reply), descriptionRow(reply)], message },
      });
      goHome();
    });

  return (
    <MoneyForm title="getMoneyString.lbl_getMoney_header" onSubmit={submitDetails} onBackKey={goHome}>
      <PhoneField title={getWords.enterPhone} value={phone} onChangeText={set.phone} autoFocus />
      <AppTextField
        title={enterCode}
        type="numeric"
        maximumLength={PhoneMaxLength}
        value={token}
        onChangeText={set.token}
      />
      <MoneyMpinField title={getWords.mpin} value={mpin} onChangeText={set.mpin} onSubmit={submitDetails} />
      {dialog}
    </MoneyForm>
  );
}
