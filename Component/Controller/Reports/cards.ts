import type { ReportServiceOption } from './filter';
import type {
  CommissionDetailEntity,
  CommissionSummaryEntity,
  PassbookReportEntity,
  Row,
  TransactionReportEntity,
} from './rows';
import { GoodSellModuleID, isOn } from '@/core/config';
import { ExternalSystemModuleEnum, ProductServiceTypeEnum } from '@/core/enums';
import { formatAmountWithSpaces } from '@/core/values/amounts';
import { PAID } from '@/core/wire/replies';
import { RESPONSE_CODE_VALUE, RESPONSE_CODE_VALUE_1 } from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';

/** What a list shows of one row. */
export interface Card {
  badge?: Row<'dateMonth' | 'dateYear' | 'Time'>;
  lines: readonly Line[];
  amount?: { text: string; isDebit: boolean };
}

export type Line = readonly [label: string, value?: string];

type Name<Key = TextKey> = Key extends `TransactionHistory.${infer Entry}` ? Entry : never;
const text = (name: Name) => strings(`TransactionHistory.${name}`);

// One French label brings a colon of its own.
const colon = (label: Name, value: string): Line => [`${text(label).replace(/:$/, '')}:`, value];
const blank = (label: Name, value: string): Line => [text(label), value];
const description = (words: string) => colon('lbl_TransactionHistory_Desc', words || 'NA');

const DEBIT = 'DR';
const signed = (mark: string, amount: string) => ({
  text: formatAmountWithSpaces(amount),
  isDebit: mark === DEBIT,
});

/** How the other side of a debit and of a credit is called, by the id of the external service that is chosen. */
const counterparties = new Map<string, readonly [debit: Name, credit: Name]>([
  [ExternalSystemModuleEnum.topup, ['Recharge', 'Recharge_By']],
  [ExternalSystemModuleEnum.billpay, ['Payment', 'Recharge_By']],
  [ExternalSystemModuleEnum.voucher, ['Purchase', 'Recharge_By']],
  [GoodSellModuleID, ['Goods_Sell', 'Goods_Sell']],
]);

function counterparty({ Type, TxReference }: TransactionReportEntity, service?: ReportServiceOption): Line[] {
  const [debit, credit] =
    service?.serviceType === ProductServiceTypeEnum.external
      ? (counterparties.get(service.serviceID) ?? ([undefined, 'Recharge_By'] as const))
      : (['lbl_To', 'lbl_From'] as const);
  const label = Type === DEBIT ? debit : credit;
  return label ? [colon(label, TxReference)] : [];
}

const statuses = new Map<string, Name>([
  ['1', 'Pending'],
  ['2', 'lbl_in_progress'],
  ['4', 'lbl_refund_pending'],
  ['6', 'Refund_Success'],
  ['7', 'lbl_refund_pending'],
]);

function getResponseStatus({ Status, ResponseCodeID }: TransactionReportEntity): Name {
  if (Status === '') return ResponseCodeID === RESPONSE_CODE_VALUE ? 'Success' : 'lbl_fail';
  if (ResponseCodeID !== RESPONSE_CODE_VALUE && ResponseCodeID !== RESPONSE_CODE_VALUE_1)
    return Status === '5' ? 'lbl_refund_failed' : 'lbl_fail';
  return statuses.get(Status) ?? 'Success';
}

/** Only a row that did not simply succeed tells its status. One that was accepted has not failed, and may be open still. */
function troubleOf(row: TransactionReportEntity): Line[] {
  const { Status, ResponseCodeID } = row;
  if (ResponseCodeID === '' || (ResponseCodeID === RESPONSE_CODE_VALUE && Status === '')) return [];
  const accepted = Status === '' ? 'Pending' : statuses.get(Status);
  const status = PAID.includes(ResponseCodeID) ? accepted : getResponseStatus(row);
  return status ? [colon('Status', text(status))] : [];
}

export const historyCard = (row: TransactionReportEntity, service: ReportServiceOption): Card => ({
  badge: row,
  lines: [
    [row.ProductName],
    ...counterparty(row, service),
    colon('Transaction_ID', row.AccessLogID),
    colon(
      'Type',
      text(row.Type === DEBIT ? 'lbl_TransactionHistory_Debit' : 'lbl_TransactionHistory_Credit'),
    ),
    ...(isOn('SARKA')
      ? [colon('Status', text(getResponseStatus(row))), description(row.Remark)]
      : troubleOf(row)),
  ],
  amount: signed(row.Type, row.Amount),
});

export const childWalletCard = (row: TransactionReportEntity): Card => ({
  badge: row,
  lines: [
    [row.ProductName],
    ...counterparty(row),
    colon('Transaction_ID', row.AccessLogID),
    ...troubleOf(row),
  ],
  amount: { text: row.Amount, isDebit: row.Type === DEBIT },
});

export const passbookCard = (row: PassbookReportEntity): Card => ({
  badge: row,
  lines: [
    colon('Transaction_ID', row.AccessLogID),
    [row.ProductName],
    colon('lbl_txn_id', row.TxReference),
    isOn('SARKA')
      ? colon('lbl_TransactionHistory_Settlement', row.TrFlag)
      : colon('Type', row.TrFlag === 'Payment' ? text('Amount') : row.Type),
    blank('Closing_Balance', row.ClosingBalance),
    ...(isOn('SARKA') ? [description(row.Desc)] : []),
  ],
  amount: signed(row.CrDr, row.CrDr === DEBIT ? row.DrAmount : row.CrAmount),
});

export const commissionCard = (row: CommissionDetailEntity): Card => ({
  badge: row,
  lines: [
    colon('Transaction_ID', row.TransactionID),
    [row.ProductName],
    colon('lbl_TransactionHistory_AccName', row.AccountName),
    blank('lbl_TransactionHistory_FirstName', row.FirstName),
    blank('lbl_TransactionHistory_LastName', row.LastName),
    blank('lbl_TransactionHistory_Phone', row.Phone),
    blank('lbl_TransactionHistory_ResellerLevel', row.ResellerLevel),
  ],
  amount: signed(row.CrDr, row.CommissionAmount),
});

export const resellerCard = (row: CommissionSummaryEntity): Card => ({
  lines: [
    colon('lbl_TransactionHistory_ResellerName', row.ResellerName),
    colon('lbl_TransactionHistory_ResellerLevel', row.ResellerLevel),
    blank('lbl_TransactionHistory_TopupAmt', formatAmountWithSpaces(row.TopupAmount)),
    blank('lbl_TransactionHistory_TotalRequest', row.TotalRequest),
    blank('lbl_fail', row.Fail),
    blank('Success', row.Success),
    blank('lbl_TransactionHistory_TotalCommission', formatAmountWithSpaces(row.TotalCommission)),
  ],
});
