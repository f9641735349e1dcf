import { useState } from 'react';

import { useWalletForm, type WalletParams } from '@/Component/Controller/Transfers/walletForm';
import { conditionForQuorelDeployment, System } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals, shownAmount } from '@/core/values/amounts';
import { callPlatform, operation } from '@/core/wire/calls';
import { getmoneyInfoJSON, NFCCashOutJSON } from '@/core/wire/operations';
import {
  getTransactionWalletDetailsResponse,
  type Reply,
  RequestMoneyDetailsResponse,
} from '@/core/wire/replies';
import { isBlank, mpinChecks } from '@/forms/transaction/checks';
import { MoneyMpinField, ReferenceField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { amountRow, descriptionRow, feeRow, feeRows, row } from '@/forms/transaction/rows';
import type { Receipt, Steps } from '@/forms/transaction/useTransfer';
import { checkWallet, TYPE_GET } from '@/forms/transaction/walletCheck';
import { getWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { statusRow } from '@/widgets/receipts/statusRow';

declare module '@/core/routes' {
  interface RouteParams {
    RequestMoneyDetailsScreen: WalletParams & { isFromRequestMoneyScreen?: boolean };
  }
}

const customerWords = {
  enterMpin: 'getMoneyString.lbl_getMoney_enter_customer_mpin',
  shortMpin: 'getMoneyString.msg_getMoney_customer_mpin_no_4_digit',
} as const;

/** The history lists no requests, so only the payer can tell. */
const requestUnknown = 'globalStrings.msg_global_request_unknown';

/** Asks a typed or scanned wallet for money, or takes it at once from a tapped card whose holder types their MPIN. */
export function RequestMoneyDetailsScreen({
  params,
  leave,
  leavePast,
}: ScreenProps<'RequestMoneyDetailsScreen'>) {
  const { isFromNFC = false, isFromRequestMoneyScreen, go_back_key } = params;
  const { form, set, fields, checks, members, start, dialog } = useWalletForm(params, getWords);
  const { phone, amount, desc, mpin: MPin } = form;
  const [customerMpin, setCustomerMpin] = useState('');
  const needsReference = !isFromNFC && !conditionForQuorelDeployment();
  const payer = !isFromNFC && row('getMoneyString.lbl_Request_from_mobile', phone);

  /** Resolves with the fee, which only a wallet check can tell. */
  async function confirmDetails({ ask, confirm }: Steps): Promise<string> {
    const sum = amountRow(getWords.amount, amount);
    const reference = row('getMoneyString.lbl_getMoney_reference1', desc);
    if (isFromRequestMoneyScreen) return confirm([payer, sum, reference]).then(() => '');
    const question = { ...members, ...(isFromNFC && ({ Type: TYPE_GET } as const)), MPin };
    const wallet = getTransactionWalletDetailsResponse(
      await ask(() => checkWallet(question), { refusal: 'warning' }),
    );
    await confirm([
      row(getWords.otherSide, wallet.name),
      payer,
      reference,
      sum,
      ...feeRows(wallet, getWords),
    ]);
    return wallet.fromSurcharge;
  }

  function receiptOf(reply: Reply, fee: string): Receipt {
    const status = statusRow(reply, { label: 'globalStrings.lbl_transaction_status' });
    const id = row(getWords.transactionID, RequestMoneyDetailsResponse(reply).transactionID);
    const reference = row(getWords.reference, desc);
    const sum = amountRow('getMoneyString.Transaction_Amount', roundTwoDecimals(amount));
    return {
      rows: [status, id, reference, payer, sum, feeRow(getWords.fee, fee)],
      // With a card there is no number, and nothing left to wait for.
      message: isFromNFC ? strings('getMoneyString.msg_Thank_You') : requestSentence(phone, amount),
      failure: {
        rows: [status, descriptionRow(reply), id, reference],
        message: strings('getMoneyString.Fail'),
      },
    };
  }

  const cashOut = () =>
    callPlatform(
      operation(NFCCashOutJSON.MethodName, {
        ...members,
        MPin,
        CustomerMPin: customerMpin,
        Description: desc,
      }),
    );
  const request = () =>
    callPlatform(operation(getmoneyInfoJSON.MethodName, { ...members, MPin, Reference: desc }));

  const submitDetails = () =>
    start(async (steps) => {
      steps.check([
        ...checks(),
        [needsReference && isBlank(desc), 'getMoneyString.msg_getMoney_enter_valid_desc'],
        ...mpinChecks(MPin, getWords),
        ...(isFromNFC ? mpinChecks(customerMpin, customerWords) : []),
      ]);
      // It was typed for this one attempt, on somebody else's phone.
      setCustomerMpin('');
      const fee = await confirmDetails(steps);
      const reply = await (isFromNFC ? steps.pay(cashOut) : steps.pay(request, { lost: requestUnknown }));
      if (await steps.receipt(reply, receiptOf(reply, fee))) leavePast(go_back_key);
    });

  return (
    <MoneyForm
      title="getMoneyString.lbl_getMoney_request_money"
      onSubmit={submitDetails}
      onBack={isFromNFC ? () => leavePast(go_back_key) : leave}
      onBackKey={leave}
    >
      {fields}
      <ReferenceField title={getWords.reference} value={desc} onChangeText={set.desc} />
      <MoneyMpinField
        title={getWords.mpin}
        value={MPin}
        onChangeText={set.mpin}
        onSubmit={isFromNFC ? undefined : submitDetails}
      />
      {isFromNFC && (
        <MoneyMpinField
          title="getMoneyString.lbl_getMoney_customer_mpin"
          value={customerMpin}
          onChangeText={setCustomerMpin}
          onSubmit={submitDetails}
        />
      )}
      {dialog}
    </MoneyForm>
  );
}

const requestSentence = (phone: string, amount: string): string =>
  [
    strings('getMoneyString.msg_Your_request_to_Mobile_Number'),
    phone,
    strings('getMoneyString.msg_of'),
    shownAmount(amount),
    `(${System.currencyCode3Char})`,
    strings('getMoneyString.msg_has_been_initiated'),
    strings('getMoneyString.msg_Thank_You'),
  ].join(' ');
