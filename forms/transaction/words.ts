import type { TextKey } from '@/strings';

/** What the screens that send money call things. */
export const sendWords = {
  enterPhone: 'sendmoneyStrings.lbl_sendmoneyscreen_enter_code',
  shortPhone: 'sendmoneyStrings.msg_sendmoneyscreen_valid_number_no_digit',
  enterAmount: 'sendmoneyStrings.lbl_sendmoneyscreen_enter_amount',
  invalidAmount: 'sendmoneyStrings.lbl_sendmoneyscreen_enter_valid_amount',
  mpin: 'sendmoneyStrings.lbl_sendmoneyscreen_mpin',
  enterMpin: 'sendmoneyStrings.lbl_sendmoneyscreen_enter_mpin',
  shortMpin: 'sendmoneyStrings.msg_sendmoneyscreen_mpin_no_4_digit',
  otherSide: 'sendmoneyStrings.lbl_sendmoneyscreen_payto',
  phone: 'sendmoneyStrings.lbl_sendmoneyscreen_mobile_number',
  reference: 'sendmoneyStrings.lbl_sendmoneyscreen_reference',
  amount: 'sendmoneyStrings.lbl_sendmoneyscreen_Amount',
  fee: 'sendmoneyStrings.lbl_sendmoneyscreen_transaction_fee',
  fromFee: 'sendmoneyStrings.lbl_sendmoneyscreen_fromtransactionfees',
  toFee: 'sendmoneyStrings.lbl_sendmoneyscreen_totransactionfees',
  transactionID: 'sendmoneyStrings.lbl_sendmoneyscreen_transaction_ID',
  dateTime: 'sendmoneyStrings.lbl_sendmoneyscreen_Date_Time',
} as const;

export type Words = Readonly<Record<keyof typeof sendWords, TextKey>>;

/** The same on the screens that get money. Most of the English is alike, the French is not. */
export const getWords: Words = {
  enterPhone: 'getMoneyString.lbl_getMoney_enter_number',
  shortPhone: 'getMoneyString.msg_getMoney_enter_valid_phone',
  enterAmount: 'getMoneyString.lbl_getMoney_enter_amount',
  invalidAmount: sendWords.invalidAmount,
  mpin: 'getMoneyString.lbl_getMoney_mpin',
  enterMpin: 'getMoneyString.lbl_getMoney_enter_mpin',
  shortMpin: 'getMoneyString.msg_getMoney_mpin_no_4_digit',
  otherSide: 'getMoneyString.lbl_getmoneywithcodescreen_receivingfrom',
  phone: 'getMoneyString.lbl_getMoney_mobile_number',
  reference: 'getMoneyString.lbl_getMoney_reference',
  amount: 'getMoneyString.lbl_getMoney_Amount',
  fee: 'getMoneyString.lbl_getmoney_transaction_fee',
  fromFee: 'getMoneyString.lbl_getMoney_fromtransactionfees',
  toFee: 'getMoneyString.lbl_getMoney_totransactionfees',
  transactionID: 'getMoneyString.lbl_Transaction_ID',
  dateTime: 'getMoneyString.lbl_getMoney_Date_Time',
};
