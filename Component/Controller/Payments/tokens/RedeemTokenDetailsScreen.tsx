import {
  documentKinds,
  getNonRegisterRedeemTokenResponse,
  makeRequestJSONNonRegisterRedeemToken,
  type Receiver,
  type Redemption,
} from './redemption';
import { type Concealed, type ReturnData, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals } from '@/core/values/amounts';
import { callPlatform } from '@/core/wire/calls';
import { retryOf, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { isBlank, mpinChecks, phoneChecks } from '@/forms/transaction/checks';
import { MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { sendWords } from '@/forms/transaction/words';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { Select } from '@/widgets/fields/Select';
import { useFields } from '@/widgets/fields/useFields';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    RedeemTokenDetailsScreen: {
      redemption: Concealed<Redemption>;
      tokenAmount: string;
      transactionFee: string;
      startAfresh: ReturnData;
    };
  }
}

/** Shows what a token is worth, notes who collects it, and has a one-time password sent to them. */
export function RedeemTokenDetailsScreen({ params, open }: ScreenProps<'RedeemTokenDetailsScreen'>) {
  const { redemption, tokenAmount, transactionFee, startAfresh } = params;
  const found = reveal(redemption);
  const idTypes = useLookup(useLookups(), documentKinds);
  const { result: kinds = [], isLoading } = idTypes;
  const [form, set] = useFields({ name: '', kind: '', number: '', mpin: '' });
  const { ask } = usePlatform();

  async function submitDetails() {
    const position = kinds.findIndex(({ id }) => id === form.kind);
    const receiverIDType = kinds[position]?.label ?? '';
    const receiver = { receiverName: form.name, receiverIDType, receiverIDNumber: form.number };
    if (!passes(checks(tokenAmount, found, receiver, form.mpin))) return;
    const request = makeRequestJSONNonRegisterRedeemToken(found, receiver, position, form.mpin);
    const reply = await ask(() => callPlatform(request), { refusal: 'warning', holds: true });
    if (!reply) return;
    set.mpin('');
    const { transactionID } = getNonRegisterRedeemTokenResponse(reply);
    open('RedeemTokenOTPScreen', { transactionID, ...receiver, redemption, startAfresh });
  }

  return (
    <MoneyForm title="getMoneyString.lbl_getMoney_redeem_token" bar="beforeLogin" onSubmit={submitDetails}>
      <FixedField title="getMoneyString.lbl_Token" value={found.token} />
      <FixedField title="getMoneyString.lbl_Token_amount" value={roundTwoDecimals(tokenAmount)} />
      <FixedField title="getMoneyString.lbl_Transaction_Fee" value={roundTwoDecimals(transactionFee)} />
      <FixedField title="getMoneyString.lbl_receiver_phone" value={found.receiverPhone} />
      <AppTextField title="getMoneyString.lbl_receiver_name" value={form.name} onChangeText={set.name} />
      <Select
        title="getMoneyString.lbl_receiver_id_type"
        options={kinds}
        value={form.kind}
        onChange={set.kind}
        isLoading={isLoading}
        onRetry={retryOf(idTypes)}
      />
      <AppTextField
        title="getMoneyString.lbl_receiver_id_number"
        type="numeric"
        value={form.number}
        onChangeText={set.number}
      />
      <MoneyMpinField
        title={sendWords.mpin}
        value={form.mpin}
        onChangeText={set.mpin}
        onSubmit={submitDetails}
      />
    </MoneyForm>
  );
}

const words = {
  enterPhone: 'RedeemTokenString.lbl_redeemToken_enter_receiver_phone',
  shortPhone: 'RedeemTokenString.msg_redeemToken_enter_valid_phone',
  enterMpin: 'RedeemTokenString.lbl_redeemToken_enter_mpin',
  shortMpin: 'RedeemTokenString.msg_redeemToken_mpin_no_4_digit',
} as const;

/** The lookup has checked the token, and a fee that its reply doesn't name is none. */
const checks = (amount: string, { receiverPhone }: Redemption, receiver: Receiver, mpin: string): Check[] => [
  [isBlank(amount), 'RedeemTokenString.lbl_redeemToken_enter_token_amount'],
  ...phoneChecks(receiverPhone, words, true),
  [isBlank(receiver.receiverName), 'RedeemTokenString.lbl_redeemToken_enter_receiver_name'],
  [isBlank(receiver.receiverIDType), 'RedeemTokenString.lbl_redeemToken_Select_Receiver_IDType'],
  [isBlank(receiver.receiverIDNumber), 'RedeemTokenString.lbl_redeemToken_enter_receiver_id_number'],
  ...mpinChecks(mpin, words),
];
