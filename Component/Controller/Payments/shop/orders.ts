import type { Product, Seller } from './stock';
import type { ShopWords } from './words';
import { get_ActivationCode } from '@/core/data/database';
import { formatAmountWithSpaces, roundTwoDecimals, shownAmount } from '@/core/values/amounts';
import { operation } from '@/core/wire/calls';
import { makeTopup } from '@/core/wire/operations';
import { isAccepted, type Members, PAID, type Reply, textOf } from '@/core/wire/replies';
import type { FormFieldEntity } from '@/forms/fields/fields';
import { hasDigit } from '@/forms/transaction/checks';
import { descriptionRow, type Row, row, withCurrency } from '@/forms/transaction/rows';
import type { Receipt } from '@/forms/transaction/useTransfer';
import { statusRow } from '@/widgets/receipts/statusRow';
import type { Label } from '@/widgets/text';

/** What has passed the checks. It is confirmed, sent and receipted as it stands here. */
export interface Order {
  serviceName: string;
  seller: Seller;
  product: Product;
  Amount: string;
  fee?: string;
  /** The values of the product's fields. */
  data: Members;
  referenceLabel: string;
  TxReference: string;
  ANI: string;
  Email: string;
  MPin: string;
}

type Figure = 'confirmedFee' | 'confirmedAmount' | 'fee' | 'amount' | 'balance';

/** What sets one payment screen apart from the others. */
export interface Shop {
  words: ShopWords;
  request: (order: Order) => Members;
  /** What Autopay is to repeat, where it is offered. */
  schedule?: (order: Order) => Members;
  /** What it shows of a product's fields, if not each as it is. */
  fields?: (all: FormFieldEntity[]) => FormFieldEntity[];
  /** It shows neither those nor the notification fields. */
  isFormless?: boolean;
  withoutCurrency?: readonly Figure[];
}

/** The record that `Scheduler` stores, around the members that only some shops have. */
export const JsonForTransactionData = (
  method: string,
  { product, Amount, TxReference, Email, ANI, serviceName, seller, MPin }: Order,
  { data, receiver, quantity }: Partial<Record<'data' | 'receiver' | 'quantity', Members>> = {},
) =>
  operation(method, {
    ProductCode: product.productCode,
    ActivationCode: get_ActivationCode(),
    ...data,
    Amount,
    TxReference,
    Email,
    ANI,
    ...receiver,
    ServiceName: serviceName,
    OperatorName: seller.name,
    ...quantity,
    ProductName: product.productName,
    MPin,
  });

/** What every shop reads of the reply to a payment. */
export const TopupResponseEntity = (reply: Reply) => ({
  transactionID: textOf(reply[makeTopup.AccessID]).trim() || textOf(reply[makeTopup.TransactionID]),
  updatedBalance: textOf(reply[makeTopup.Balance]),
  transactionFee: textOf(reply[makeTopup.TransactionFee]),
});

const figureRow = (shop: Shop, figure: Figure, label: Label, value: string) =>
  row(shop.withoutCurrency?.includes(figure) ? label : withCurrency(label), value);

const subjectRows = ({ words }: Shop, { seller, referenceLabel, TxReference }: Order): Row[] => [
  row(words.sellerRow, seller.name),
  referenceLabel !== '' && TxReference !== '' && row({ text: referenceLabel }, TxReference),
];

const priceRows = (shop: Shop, { fee, Amount }: Order, asFee: Figure, asAmount: Figure): Row[] => [
  fee !== undefined && figureRow(shop, asFee, 'globalStrings.Cost_of_Service', fee),
  figureRow(shop, asAmount, shop.words.amountRow, formatAmountWithSpaces(Amount)),
];

export const confirmationOf = (shop: Shop, order: Order, details: readonly Row[]): Row[] => [
  ...subjectRows(shop, order),
  ...details,
  ...priceRows(shop, order, 'confirmedFee', 'confirmedAmount'),
];

export function receiptOf(shop: Shop, order: Order, reply: Reply, last: Row): Receipt {
  const { transactionID, updatedBalance, transactionFee } = TopupResponseEntity(reply);
  // The catalogue on the phone may be older than the fee that was charged.
  const isCharged = order.fee !== undefined && isAccepted(reply, PAID) && hasDigit(transactionFee);
  const fee = isCharged ? roundTwoDecimals(transactionFee) : order.fee;
  const status = statusRow(reply, { accept: PAID, label: 'globalStrings.lbl_transaction_status' });
  const payment = [
    row('globalStrings.lbl_Transaction_ID', transactionID),
    ...subjectRows(shop, order),
    ...priceRows(shop, { ...order, fee }, 'fee', 'amount'),
  ];
  const balance =
    hasDigit(updatedBalance) &&
    figureRow(shop, 'balance', shop.words.balanceRow, shownAmount(updatedBalance));
  return {
    rows: [status, ...payment, balance, last],
    failure: { rows: [status, descriptionRow(reply), ...payment] },
    schedule: shop.schedule && {
      JsonForTransactionData: shop.schedule(order),
      service: order.serviceName,
      operatorName: order.seller.name,
      mobileNumber: order.TxReference,
    },
  };
}
