import type { ScreenProps } from '@/core/navigation';
import { amountChecks, mpinChecks } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { getWords } from '@/forms/transaction/words';
import { passes } from '@/widgets/fields/formChecks';
import { useFields } from '@/widgets/fields/useFields';

/** Asks for the amount that a QR code is to carry. The MPIN goes nowhere: such a code only brings money in. */
export function GetMoneyDetailsForQR({ open }: ScreenProps<'GetMoneyDetailsForQR'>) {
  const [{ amount, mpin }, set] = useFields({ amount: '', mpin: '' });

  function submitDetails() {
    if (!passes([...amountChecks(amount, getWords), ...mpinChecks(mpin, getWords)])) return;
    set.mpin('');
    open('GetMoneyGeneratedQRCode', { amount });
  }

  return (
    <MoneyForm title="getMoneyString.lbl_getMoney_generate_qrcode" onSubmit={submitDetails}>
      <AmountField title={getWords.enterAmount} value={amount} onChangeText={set.amount} />
      <MoneyMpinField title={getWords.mpin} value={mpin} onChangeText={set.mpin} onSubmit={submitDetails} />
    </MoneyForm>
  );
}
