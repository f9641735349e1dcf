import { useState } from 'react';

import { SendForCustomer } from './SendForCustomer';
import { useSendMoney } from './useSendMoney';
import type { WalletParams } from '@/Component/Controller/Transfers/walletForm';
import { accessType, AccessTypeEnum, InternalTransactionMenuEnm } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import { isBlank } from '@/forms/transaction/checks';
import { MoneyMpinField, ReferenceField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { row } from '@/forms/transaction/rows';
import { sendWords } from '@/forms/transaction/words';
import { AppTextField } from '@/widgets/fields/AppTextField';

declare module '@/core/routes' {
  interface RouteParams {
    SendMoneyDetailsScreen: WalletParams;
  }
}

type Props = ScreenProps<'SendMoneyDetailsScreen'>;

/** Sends money to a wallet that is typed, scanned or tapped, or to somebody who has none. */
export function SendMoneyDetailsScreen(props: Props) {
  if (props.params.internalTransactionMenu !== InternalTransactionMenuEnm.SendMoneyNonReg)
    return <ToWallet {...props} />;
  return accessType() === AccessTypeEnum.subscriber ? (
    <ToNonRegistered {...props} />
  ) : (
    <SendForCustomer {...props} />
  );
}

function ToWallet({ params, leave, leavePast }: Props) {
  const { form, set, fields, rewardFields, submitDetails, dialog } = useSendMoney(params);
  const submit = () => void submitDetails();
  return (
    <MoneyForm
      title="sendmoneyStrings.lbl_sendmoneyscreen_header"
      onSubmit={submit}
      onBack={params.isFromNFC ? () => leavePast(params.go_back_key) : leave}
      onBackKey={leave}
    >
      {fields}
      <ReferenceField title={sendWords.reference} value={form.desc} onChangeText={set.desc} />
      {rewardFields}
      <MoneyMpinField title={sendWords.mpin} value={form.mpin} onChangeText={set.mpin} onSubmit={submit} />
      {dialog}
    </MoneyForm>
  );
}

function ToNonRegistered({ params }: Props) {
  const { form, set, fields, rewardFields, submitDetails, dialog } = useSendMoney(params);
  const [receiverName, setReceiverName] = useState('');
  const submit = () =>
    void submitDetails({
      checks: [[isBlank(receiverName), 'sendmoneyStrings.Enter_Receiver_Name']],
      receipted: row(sendWords.phone, form.phone),
    });
  return (
    <MoneyForm title="sendmoneyStrings.lbl_sendmoneyscreen_send_to_non_register" onSubmit={submit}>
      {fields}
      {rewardFields}
      <AppTextField
        title="sendmoneyStrings.Receiver_Name"
        value={receiverName}
        onChangeText={setReceiverName}
      />
      <ReferenceField title={sendWords.reference} value={form.desc} onChangeText={set.desc} />
      <MoneyMpinField title={sendWords.mpin} value={form.mpin} onChangeText={set.mpin} onSubmit={submit} />
      {dialog}
    </MoneyForm>
  );
}
