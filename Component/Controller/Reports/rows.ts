import { moneyText, shortestAmount } from '@/core/values/amounts';
import { rewriteDate, SHOWN_DAY } from '@/core/values/dates';
import { getReport as wire } from '@/core/wire/operations';
import { entriesOf, isAccepted, type Members, textOf } from '@/core/wire/replies';

export type Row<Field extends string> = Readonly<Record<Field, string>>;

export interface RowModel<Field extends string> {
  parseGetReport: (reply: Members) => Row<Field>[];
}

/** The column that fills a field, and how its text is written where it isn't taken as it comes. */
type Source = string | readonly [column: string, write: (text: string) => string];

/** A reply has as many rows as its driving column is long. */
const rowModel = <Field extends string>(driving: string, fields: Record<Field, Source>): RowModel<Field> => ({
  parseGetReport: (reply) =>
    ((isAccepted(reply) && entriesOf(reply, driving)) || []).map(
      (entry) =>
        Object.fromEntries(
          Object.entries<Source>(fields).map(([field, source]) => [field, read(entry, source)]),
        ) as Row<Field>,
    ),
});

/** A column's text. The platform's word for "nothing" arrives as a blank. */
const textIn = (entry: Members, column: string) => textOf(entry[column]).trim();

const read = (entry: Members, source: Source) =>
  typeof source === 'string' ? textIn(entry, source) : source[1](textIn(entry, source[0]));

type RowOf<Model> = Model extends RowModel<infer Field> ? Row<Field> : never;

const dateAs = (pattern: string): Source => [
  wire.TransactionDate,
  (text) => rewriteDate(text, pattern) ?? '',
];

const dated = {
  TransactionID: wire.TransactionID,
  ProductName: wire.ProductName,
  TransactionDate: wire.TransactionDate,
  Date: dateAs(SHOWN_DAY),
  Time: dateAs('HH:mm a'),
  dateMonth: dateAs('DD MMM'),
  dateYear: dateAs('YYYY'),
};

export type TransactionReportEntity = RowOf<typeof TransactionReportEntity>;
export const TransactionReportEntity = rowModel(wire.TransactionID, {
  ...dated,
  AccessLogID: wire.AccessLogID,
  ProductCode: wire.ProductCode,
  TxReference: wire.TxReference,
  Amount: [wire.Amount, moneyText],
  ResponseCodeID: wire.ResponseCodeID,
  Type: wire.Type,
  Status: wire.Status,
  Remark: wire.Remark,
});

export type PassbookReportEntity = RowOf<typeof PassbookReportEntity>;
export const PassbookReportEntity = rowModel(wire.TransactionID, {
  ...dated,
  AccessLogID: wire.AccessLogID,
  TxReference: wire.TxReference,
  Type: wire.TransactionType,
  Desc: wire.Description,
  CreditInfoID: wire.CreditInfoID,
  CrDr: wire.CrDr,
  TrFlag: wire.TrFlag,
  OpeningBalance: wire.OpeningBalance,
  CrAmount: [wire.CrAmount, moneyText],
  DrAmount: [wire.DrAmount, moneyText],
  ClosingBalance: [wire.ClosingBalance, shortestAmount],
});

export type CommissionDetailEntity = RowOf<typeof CommissionDetailEntity>;
export const CommissionDetailEntity = rowModel(wire.TransactionID, {
  ...dated,
  CommissionAmount: [wire.CommissionAmount, moneyText],
  AccountName: wire.AccountName,
  FirstName: wire.FirstName,
  LastName: wire.LastName,
  ResellerLevel: wire.ResellerLevel,
  Phone: wire.Phone,
  // The platform spells this column unlike the passbook's.
  CrDr: wire.CrDR,
});

export type CommissionSummaryEntity = RowOf<typeof CommissionSummaryEntity>;
export const CommissionSummaryEntity = rowModel(wire.ResellerID, {
  ResellerID: wire.ResellerID,
  ResellerName: wire.ResellerName,
  ResellerLevel: wire.ResellerLevel,
  TotalRequest: wire.TotalRequest,
  Success: wire.Success,
  Fail: wire.Fail,
  TopupAmount: [wire.TopupAmount, moneyText],
  TotalCommission: [wire.TotalCommission, moneyText],
});
