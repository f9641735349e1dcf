import { StyleSheet, View } from 'react-native';

import { conceal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { getGenerateCashoutToken } from '@/core/wire/operations';
import { reader } from '@/core/wire/replies';
import { amountChecks, mpinChecks } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { useTransfer } from '@/forms/transaction/useTransfer';
import { sendWords } from '@/forms/transaction/words';
import { TickRow } from '@/widgets/fields/TickRow';
import { useFields } from '@/widgets/fields/useFields';

const getGenerateCashOutTokenResponse = reader({ Token: getGenerateCashoutToken.Token });

/** Buys a code that anybody can cash out who also knows the buyer's number. */
export function SendMoneyWithCode({ open }: ScreenProps<'SendMoneyWithCode'>) {
  const [{ amount, mpin, wantsSms }, set] = useFields({ amount: '', mpin: '', wantsSms: false });
  const emptyMpin = () => set.mpin('');
  const { start } = useTransfer({ emptyMpin });

  const submitDetails = () =>
    start(async ({ check, pay }) => {
      check([...amountChecks(amount, sendWords), ...mpinChecks(mpin, sendWords)]);
      // The platform has no member for the wish for an SMS.
      const request = operation(getGenerateCashoutToken.MethodName, { Amount: amount, MPin: mpin });
      const reply = await pay(() => callPlatform(request), { refusal: 'warning' });
      emptyMpin();
      const { Token } = getGenerateCashOutTokenResponse(reply);
      open('SendMoneyCodeDisplayScreen', { token: conceal(Token), amount });
    });

  return (
    <MoneyForm
      title="sendmoneyStrings.lbl_sendmoneyscreen_send_using_code"
      button="sendmoneyStrings.btn_global_submit"
      onSubmit={submitDetails}
    >
      <AmountField title={sendWords.enterAmount} value={amount} onChangeText={set.amount} />
      <MoneyMpinField title={sendWords.mpin} value={mpin} onChangeText={set.mpin} />
      <View style={styles.tick}>
        <TickRow label="sendmoneyStrings.Send_me_SMS" isTicked={wantsSms} onChange={set.wantsSms} />
      </View>
    </MoneyForm>
  );
}

const styles = StyleSheet.create({
  tick: { marginTop: 12 },
});
