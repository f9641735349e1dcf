import { type ChildWalletListEntity, nameOf } from './children';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { getMoney, getsendmoneyInfoJSON } from '@/core/wire/operations';
import { getTransactionWalletDetailsResponse, isAccepted } from '@/core/wire/replies';
import { amountChecks } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { rewardRow } from '@/forms/transaction/rewardPoints';
import { amountRow, feeRow, paidToReceipt, receivedFromReceipt, row } from '@/forms/transaction/rows';
import { useTransfer } from '@/forms/transaction/useTransfer';
import { checkWallet } from '@/forms/transaction/walletCheck';
import { getWords, sendWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { useFields } from '@/widgets/fields/useFields';

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletLoadMoneyScreen: { childWallet: ChildWalletListEntity; isWithDraw: boolean };
  }
}

/** Moves money from the user's wallet into a child's, or back. The child is not asked. */
export function ChildWalletLoadMoneyScreen({ params }: ScreenProps<'ChildWalletLoadMoneyScreen'>) {
  const { childWallet, isWithDraw } = params;
  const { phone, walletuniqueid } = childWallet;
  const [{ amount, reference, mpin }, set] = useFields({ amount: '', reference: '', mpin: '' });
  const { start, dialog } = useTransfer({ emptyMpin: () => set.mpin('') });
  const title = isWithDraw
    ? 'ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_Withdrawtitle'
    : 'ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_Loadtitle';

  const submit = () =>
    start(async ({ check, ask, confirm, pay, receipt }) => {
      check([
        ...amountChecks(amount, { ...sendWords, enterAmount: { text: 'Please enter amount.' } }),
        [mpin === '', 'BillpayScreenStrings.lbl_BillpayScreen_enter_mpin'],
      ]);
      const members = { Phone: walletuniqueid, Amount: amount, MPin: mpin };
      const wallet = getTransactionWalletDetailsResponse(await ask(() => checkWallet(members)));
      const referenceRow = row(sendWords.reference, reference);
      await confirm([
        row((isWithDraw ? getWords : sendWords).otherSide, wallet.name),
        row('sendmoneyStrings.lbl_sendmoneyscreen_wallet_Type', wallet.walletType),
        row(sendWords.phone, phone),
        referenceRow,
        amountRow(sendWords.amount, amount),
        feeRow(sendWords.fee, wallet.fromSurcharge),
      ]);

      const request = isWithDraw
        ? operation(getMoney.MethodName, {
            ...members,
            Description: reference,
            IsAuthenticationRequired: '0',
          })
        : operation(getsendmoneyInfoJSON.MethodName, { ...members, Remark: reference, TxReference: phone });
      const reply = await pay(() => callPlatform(request), { expiry: 'refusal' });

      const receiptOf = isWithDraw ? receivedFromReceipt : paidToReceipt;
      const page = receiptOf(reply, { wallet, phone, amount, reference: referenceRow });
      const autopay = {
        JsonForTransactionData: request,
        service: strings(title),
        mobileNumber: walletuniqueid,
      };
      await receipt(reply, {
        ...page,
        rows: [...page.rows, isAccepted(reply) && rewardRow()],
        schedule: isWithDraw ? undefined : autopay,
      });
    });

  return (
    <MoneyForm title={title} onSubmit={submit}>
      <FixedField title="ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_wallet" value={nameOf(childWallet)} />
      <AmountField
        title="ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_Amount"
        value={amount}
        onChangeText={set.amount}
      />
      <AppTextField
        title="ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_Reference"
        value={reference}
        onChangeText={set.reference}
      />
      <MoneyMpinField
        title="ChildWalletLoadMoney.lbl_ChildWalletLoadMoney_MPIN"
        value={mpin}
        onChangeText={set.mpin}
        onSubmit={submit}
      />
      {dialog}
    </MoneyForm>
  );
}
