import { hasDigit } from './checks';
import type { WalletDetailResponseEntity } from './walletCheck';
import { sendWords, type Words } from './words';
import { conditionForSarka_ConfirmationChanges, System } from '@/core/config';
import {
  displayCurrencySymbol,
  formatAmountWithSpaces,
  priceOf,
  roundTwoDecimals,
} from '@/core/values/amounts';
import { getSendMoneyDetailsResponse, type Reply } from '@/core/wire/replies';
import { strings } from '@/strings';
import type { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';
import { statusRow } from '@/widgets/receipts/statusRow';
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

interface Payment {
  wallet: WalletDetailResponseEntity;
  phone: string;
  amount: string;
  reference: Row;
}

const endings = {
  paid: [
    'sendmoneyStrings.msg_sendmoneyscreen_paid_to',
    'sendmoneyStrings.msg_sendmoneyscreen_done_succesfully',
  ],
  failed: ['sendmoneyStrings.msg_sendmoneyscreen_payment_to', 'sendmoneyStrings.msg_sendmoneyscreen_failed'],
} as const;

/** What a receipt says to whoever has paid, or has tried to. */
export function paymentSentence(ending: keyof typeof endings, name: string, phone: string, amount: string) {
  const [start, end] = endings[ending];
  const what = [
    name,
    // A card tells no number.
    ...(phone ? [strings('sendmoneyStrings.msg_sendmoneyscreen_mobilenumber'), phone] : []),
    strings('sendmoneyStrings.msg_sendmoneyscreen_of'),
    priceOf(amount),
  ].join(' ');
  return `${strings(start)} ${what} ${strings(end)}    ${strings('sendmoneyStrings.msg_sendmoneyscreen_thank_you')}`;
}

/** The receipt of a transfer between two wallets, for its payer. */
export const paidToReceipt = (reply: Reply, payment: Payment) =>
  transferReceipt(reply, payment, sendWords.otherSide, (ending) =>
    paymentSentence(ending, payment.wallet.name, payment.phone, payment.amount),
  );

/** The same for whoever has taken the money. Shared, it must not pass for a proof of payment. */
export const receivedFromReceipt = (reply: Reply, payment: Payment) =>
  transferReceipt(reply, payment, 'getMoneyString.lbl_getmoneywithcodescreen_received_from', () =>
    strings('getMoneyString.msg_getMoney_thank_you'),
  );

function transferReceipt(
  reply: Reply,
  { wallet, amount, reference }: Payment,
  otherSide: Label,
  sentence: (ending: keyof typeof endings) => string,
) {
  const { transactionID, requestDateTime, balance } = getSendMoneyDetailsResponse(reply);
  return {
    rows: [
      statusRow(reply),
      row(sendWords.transactionID, transactionID),
      row(sendWords.dateTime, requestDateTime),
      row(otherSide, wallet.name),
      reference,
      amountRow(sendWords.amount, amount),
      feeRow(sendWords.fee, wallet.fromSurcharge),
      balanceRow('sendmoneyStrings.lbl_sendmoneyscreen_Update_amount', balance),
    ],
    message: sentence('paid'),
    failure: { rows: [statusRow(reply), descriptionRow(reply)], message: sentence('failed') },
  };
}
