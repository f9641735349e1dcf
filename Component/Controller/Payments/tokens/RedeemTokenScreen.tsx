import { useState } from 'react';

import { getTokenDetailsResponse, makeRequestJSONCallTokenDetails } from './redemption';
import { MAX_LENGTH_TOKEN } from '@/core/config';
import { conceal, useReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { isBlank, phoneChecks } from '@/forms/transaction/checks';
import { PhoneField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { getWords } from '@/forms/transaction/words';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

/** Finds the money that was sent to somebody without a wallet, by their number and the token that they got. */
export function RedeemTokenScreen({ open }: ScreenProps<'RedeemTokenScreen'>) {
  const [phone, setPhone] = useState('');
  const [token, setToken] = useState('');
  const { ask } = usePlatform();
  const startAfresh = useReturnData(() => {
    setPhone('');
    setToken('');
  });

  async function submitDetails() {
    if (!passes(checks(phone, token))) return;
    const request = makeRequestJSONCallTokenDetails(phone, token);
    const reply = await ask(() => callPlatform(request), { refusal: 'warning' });
    if (!reply) return;
    const { receiverPhone, receiverName, tokenAmount, transactionFee } = getTokenDetailsResponse(reply);
    const redemption = conceal({ token, receiverPhone, receivername: receiverName });
    open('RedeemTokenDetailsScreen', { redemption, tokenAmount, transactionFee, startAfresh });
  }

  return (
    <MoneyForm title="getMoneyString.lbl_getMoney_redeem_token" onSubmit={submitDetails}>
      <PhoneField title={getWords.enterPhone} value={phone} onChangeText={setPhone} />
      <AppTextField
        title="getMoneyString.lbl_getMoney_enter_code"
        type="numeric"
        maximumLength={MAX_LENGTH_TOKEN}
        value={token}
        onChangeText={setToken}
        onSubmit={submitDetails}
      />
    </MoneyForm>
  );
}

const checks = (phone: string, token: string): Check[] => [
  ...phoneChecks(phone, getWords),
  [isBlank(token), 'getMoneyString.lbl_getMoney_enter_code'],
  [token.trim().length < MAX_LENGTH_TOKEN, 'getMoneyString.msg_code_no_6_digit'],
];
