import { useWalletForm, type WalletParams } from '@/Component/Controller/Transfers/walletForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { getMoney } from '@/core/wire/operations';
import { getTransactionWalletDetailsResponse, RequestMoneyDetailsResponse } from '@/core/wire/replies';
import { mpinChecks } from '@/forms/transaction/checks';
import { MoneyMpinField, ReferenceField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { amountRow, feeRows, receivedFromReceipt, referenceRow, row } from '@/forms/transaction/rows';
import { checkWallet, TYPE_GET } from '@/forms/transaction/walletCheck';
import { getWords, sendWords } from '@/forms/transaction/words';
import type { TextKey } from '@/strings';

declare module '@/core/routes' {
  interface RouteParams {
    GetMoneyWithOTPScreen: WalletParams & { title: TextKey };
  }
}

/** Takes money from a wallet whose owner agrees by telling the one-time password. */
export function GetMoneyWithOTPScreen({ params, leavePast }: ScreenProps<'GetMoneyWithOTPScreen'>) {
  const { form, set, fields, checks, members, start, dialog } = useWalletForm(params, getWords);
  const { phone, amount, desc, mpin: MPin } = form;

  const submitDetails = () =>
    start(async ({ check, ask, confirm, askOtp, pay, receipt }) => {
      check([
        ...checks({ invalidAmount: 'getMoneyString.lbl_getmoney_enter_valid_amount' }),
        ...mpinChecks(MPin, getWords),
      ]);
      const wallet = getTransactionWalletDetailsResponse(
        await ask(() => checkWallet({ ...members, Type: TYPE_GET }), { refusal: 'warning' }),
      );
      await confirm([
        row(getWords.otherSide, wallet.name),
        row('getMoneyString.lbl_Request_from_mobile', phone),
        referenceRow('getMoneyString.lbl_getMoney_reference1', desc),
        amountRow(getWords.amount, amount),
        ...feeRows(wallet, getWords),
      ]);

      const taking = operation(getMoney.MethodName, { ...members, MPin, Description: desc, Type: TYPE_GET });
      const { transactionID } = RequestMoneyDetailsResponse(
        await ask(() => callPlatform(taking), { loader: 'money' }),
      );
      const consent = { TransactionID: transactionID, OTP: await askOtp(), MPin };
      const reply = await pay(() => callPlatform(operation(getMoney.GetMoneyConfirmMethod, consent)));

      const reference = row(sendWords.reference, desc);
      if (await receipt(reply, receivedFromReceipt(reply, { wallet, phone, amount, reference })))
        leavePast(params.go_back_key);
    });

  return (
    <MoneyForm title={params.title} onSubmit={submitDetails}>
      {fields}
      <ReferenceField title={getWords.reference} value={desc} onChangeText={set.desc} />
      <MoneyMpinField title={getWords.mpin} value={MPin} onChangeText={set.mpin} onSubmit={submitDetails} />
      {dialog}
    </MoneyForm>
  );
}
