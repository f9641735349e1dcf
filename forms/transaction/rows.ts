import { hasDigit } from './checks';
import type { WalletDetailResponseEntity } from './walletCheck';
import { sendWords, type Words } from './words';
import { conditionForSarka_ConfirmationChanges, System } from '@/core/config';
import {
  displayCurrencySymbol,
  formatAmountWithSpaces,
  priceOf,
  roundTwoDecimals,
  shownAmount,
} from '@/core/values/amounts';
import { getSendMoneyDetailsResponse, type Reply } from '@/core/wire/replies';
import { strings } from '@/strings';
import type { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';
import { statusRow } from '@/widgets/receipts/TransactionSuccessDialog';
import { type Label, labelText } from '@/widgets/text';

/* The rows and sentences that confirmations and receipts share. */

/** A row, or false in the place of one that is left out. */
export type Row = ConfirmationRow | false;

export const row = (label: Label, fieldValue: string): ConfirmationRow => ({
  fieldName: labelText(label),
  fieldValue,
});

export const withCurrency = (label: Label): Label => ({
  text: `${labelText(label)} ${System.currencyCode3Char}`,
});

/** The same with the currency in brackets. */
export const inCurrency = (label: Label) => ({ text: labelText(label) + displayCurrencySymbol() });

export const amountRow = (label: Label, amount: string) =>
  row(withCurrency(label), formatAmountWithSpaces(amount));

/** One that can't be read as a number is charged all the same. */
export const isFee = (fee: string): boolean => /[1-9]/.test(roundTwoDecimals(fee));

export const feeRow = (label: Label, fee: string): Row =>
  isFee(fee) && row(withCurrency(label), roundTwoDecimals(fee));

/** The balance after a payment, if the platform has told it. */
const balanceRow = (label: Label, balance: string): Row =>
  hasDigit(balance) && amountRow(label, roundTwoDecimals(balance));

/** A reference, unless it is blank or a zero. */
export const referenceRow = (label: Label, reference: string): Row =>
  Number(reference) !== 0 && row(label, reference);

export const descriptionRow = (reply: Reply) =>
  row('globalStrings.lbl_Description', reply.ResponseDescription);

/** What a wallet check says a transfer costs. Sarka tells of the other side's share as well. */
export function feeRows(wallet: WalletDetailResponseEntity, words: Words): Row[] {
  if (!conditionForSarka_ConfirmationChanges()) return [feeRow(words.fee, wallet.fromSurcharge)];
  const toFee = [wallet.toSurcharge, wallet.toCommission].find((fee) => isFee(fee) && !fee.includes('-'));
  return [feeRow(words.fromFee, wallet.fromSurcharge), feeRow(words.toFee, toFee ?? '')];
}

/** What the receipt of a request for money says, to whoever made it and to whoever paid it. */
export const requestSentence = (phone: string, amount: string): string =>
  [
    strings('getMoneyString.msg_Your_request_to_Mobile_Number'),
    phone,
    strings('getMoneyString.msg_of'),
    shownAmount(amount),
    `(${System.currencyCode3Char})`,
    strings('getMoneyString.msg_has_been_initiated'),
    strings('getMoneyString.msg_Thank_You'),
  ].join(' ');

interface Payment {
  wallet: WalletDetailResponseEntity;
  phone: string;
  amount: string;
  reference: Row;
}

/** The receipt of a transfer between two wallets, whichever way the money went. */
export function paidToReceipt(reply: Reply, { wallet, phone, amount, reference }: Payment) {
  const { transactionID, requestDateTime, balance } = getSendMoneyDetailsResponse(reply);
  const what = [
    wallet.name,
    // A card tells no number.
    ...(phone ? [strings('sendmoneyStrings.msg_sendmoneyscreen_mobilenumber'), phone] : []),
    strings('sendmoneyStrings.msg_sendmoneyscreen_of'),
    priceOf(amount),
  ].join(' ');
  const sentence = (start: Label, end: Label) =>
    `${labelText(start)} ${what} ${labelText(end)}    ${strings('sendmoneyStrings.msg_sendmoneyscreen_thank_you')}`;
  return {
    rows: [
      statusRow(reply),
      row(sendWords.transactionID, transactionID),
      row(sendWords.dateTime, requestDateTime),
      row(sendWords.payTo, wallet.name),
      reference,
      amountRow(sendWords.amount, amount),
      feeRow(sendWords.fee, wallet.fromSurcharge),
      balanceRow('sendmoneyStrings.lbl_sendmoneyscreen_Update_amount', balance),
    ],
    message: sentence(
      'sendmoneyStrings.msg_sendmoneyscreen_paid_to',
      'sendmoneyStrings.msg_sendmoneyscreen_done_succesfully',
    ),
    failure: {
      rows: [statusRow(reply), descriptionRow(reply)],
      message: sentence(
        'sendmoneyStrings.msg_sendmoneyscreen_payment_to',
        'sendmoneyStrings.msg_sendmoneyscreen_failed',
      ),
    },
  };
}
