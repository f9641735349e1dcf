import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSendMoney } from './useSendMoney';
import type { WalletParams } from '@/Component/Controller/Transfers/walletForm';
import { InternalModuleEnum } from '@/core/enums';
import { idProofTypes } from '@/forms/lookups/lookups';
import { retryOf, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { isBlank } from '@/forms/transaction/checks';
import { MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { row } from '@/forms/transaction/rows';
import { sendWords, type Words } from '@/forms/transaction/words';
import type { TextKey } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import type { Check } from '@/widgets/fields/formChecks';
import { isTooLong, phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { Select } from '@/widgets/fields/Select';
import { TickRow } from '@/widgets/fields/TickRow';
import { useFields } from '@/widgets/fields/useFields';

const words: Words = { ...sendWords, enterPhone: 'sendmoneyStrings.lbl_sendmoneyscreen_receiver_phone' };

/** What the cash point notes of both people: what each detail is called, and what is said when it is missing. */
const texts = {
  senderName: ['sendmoneyStrings.Sender_Name', 'sendmoneyStrings.Enter_Sender_Name'],
  senderPhone: ['sendmoneyStrings.Sender_Phone', 'sendmoneyStrings.Enter_Sender_Phone'],
  senderIDType: ['sendmoneyStrings.Sender_IDType', 'sendmoneyStrings.Select_Sender_IDType'],
  senderIDNumber: ['sendmoneyStrings.Sender_IDNumber', 'sendmoneyStrings.Enter_Sender_IDNumber'],
  receiverName: ['sendmoneyStrings.Receiver_Name', 'sendmoneyStrings.Enter_Receiver_Name'],
  receiverIDType: ['sendmoneyStrings.Receiver_IDType', 'sendmoneyStrings.Select_Receiver_IDType'],
  receiverIDNumber: ['sendmoneyStrings.Receiver_IDNumber', 'sendmoneyStrings.Enter_Receiver_IDNumber'],
} as const satisfies Record<string, readonly [label: TextKey, missing: TextKey]>;
type Detail = keyof typeof texts;

const blank = Object.fromEntries(Object.keys(texts).map((name) => [name, ''])) as Record<Detail, string>;

/** A cash point sends money for somebody who stands before it, and notes who that is. */
export function SendForCustomer({ params }: { params: WalletParams }) {
  const { form, set, fields, submitDetails, dialog } = useSendMoney(params, words);
  const [details, setDetail] = useFields(blank);
  const [isReceiverDetailsFill, setReceiverDetailsFill] = useState(false);
  const idTypes = useLookup(useLookups({ failure: 'textOnly' }), idProofTypes);
  const { result: options = [], isLoading } = idTypes;
  const list = { options, isLoading, onRetry: retryOf(idTypes) };

  const checkOf = (name: Detail): Check => [isBlank(details[name]), texts[name][1]];
  function rowOf(name: Detail) {
    const idType = name.endsWith('IDType') ? options.find(({ id }) => id === details[name]) : undefined;
    return row(texts[name][0], idType?.label ?? details[name]);
  }

  function submit() {
    const receiver: Detail[] = isReceiverDetailsFill
      ? ['receiverName', 'receiverIDType', 'receiverIDNumber']
      : [];
    const id = ['senderIDType', 'senderIDNumber'] as const;
    void submitDetails({
      enterPhone: 'sendmoneyStrings.Enter_Receiver_Phone',
      checks: [
        ...(['senderName', 'senderPhone'] as const).map(checkOf),
        [isTooLong(details.senderPhone), words.shortPhone],
        ...[...id, ...receiver].map(checkOf),
      ],
      confirmed: ([...receiver, 'senderPhone', 'senderName', ...id] as const).map(rowOf),
      receipted: row('sendmoneyStrings.lbl_sendmoneyscreen_Receiver_Wallet', form.phone),
      // The platform takes nothing about the receiver but the number.
      members: {
        SenderPhone: details.senderPhone,
        SenderIDType: details.senderIDType,
        SenderName: details.senderName,
        SenderIDNumber: details.senderIDNumber,
        Service: InternalModuleEnum.p2pTransfer,
        ServiceType: '',
      },
    });
  }

  const shown = (name: Detail) => ({ title: texts[name][0], value: details[name] });
  const typed = (name: Detail) => ({ ...shown(name), onChangeText: setDetail[name] });
  const chosen = (name: Detail) => ({ ...shown(name), onChange: setDetail[name], ...list });
  return (
    <MoneyForm title="sendmoneyStrings.lbl_sendmoneyscreen_send_to_non_register" onSubmit={submit}>
      {fields}
      <AppTextField {...typed('senderName')} />
      <AppTextField
        {...shown('senderPhone')}
        type="numeric"
        onChangeText={(text) => setDetail.senderPhone(phoneNumberIn(text))}
      />
      <Select {...chosen('senderIDType')} />
      <AppTextField {...typed('senderIDNumber')} />
      <View style={styles.tick}>
        <TickRow
          label="sendmoneyStrings.Receiver_CheckBok"
          isTicked={isReceiverDetailsFill}
          onChange={setReceiverDetailsFill}
        />
      </View>
      {isReceiverDetailsFill && (
        <>
          <AppTextField {...typed('receiverName')} />
          <Select {...chosen('receiverIDType')} />
          <AppTextField {...typed('receiverIDNumber')} />
        </>
      )}
      <MoneyMpinField title={sendWords.mpin} value={form.mpin} onChangeText={set.mpin} onSubmit={submit} />
      {dialog}
    </MoneyForm>
  );
}

const styles = StyleSheet.create({
  tick: { marginTop: 12 },
});
