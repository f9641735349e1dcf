import { childWalletCard, commissionCard, historyCard } from './cards';
import type { ReportServiceOption } from './filter';
import { periods, noDays, type Period } from './periods';
import { CommissionDetailEntity, CommissionSummaryEntity, TransactionReportEntity } from './rows';
import type { Members } from '@/core/wire/replies';

const parse = (columns: Members) =>
  TransactionReportEntity.parseGetReport({ ResponseCode: '000', ...columns });

test('rows are made of short, missing and odd columns', () => {
  const TransactionDate = ['2024-03-05 14:05:09', 'yesterday'];
  expect(
    parse({ TransactionID: ['1', '2', '3'], TransactionDate, Amount: [100.5, null], Type: 'DR' }),
  ).toMatchObject([
    { Date: '05 Mar 2024', Time: '14:05 pm', dateMonth: '05 Mar', dateYear: '2024', Amount: 'GNF 100.5' },
    { Time: '', dateMonth: '', Amount: '', Type: '', Remark: '' },
    { TransactionID: '3', TransactionDate: '' },
  ]);
  expect([parse({ Amount: ['5'] }), parse({ TransactionID: ['1'], ResponseCode: '420' })]).toEqual([[], []]);
  expect(
    CommissionSummaryEntity.parseGetReport({ ResponseCode: '000', ResellerID: ['1', '2'] }),
  ).toHaveLength(2);
});

function linesOf(
  row: Record<string, string>,
  serviceType: ReportServiceOption['serviceType'] = '',
  serviceID = '',
) {
  const columns = Object.entries({ TransactionID: '1', TxReference: 'X', ...row }).map(([name, one]) => [
    name,
    [one],
  ]);
  return parse(Object.fromEntries(columns))
    .flatMap((parsed) => historyCard(parsed, { name: '', serviceType, serviceID }).lines)
    .map((line) => line.join(' '));
}

test.each([
  ['', '000', 'Success'],
  // The word "null" arrives as a blank.
  [' ', '000', 'Success'],
  ['', '099', 'Fail'],
  ['5', '105', 'Refund Failed'],
  ['1', '105', 'Fail'],
  ['1', '099', 'Pending'],
  ['2', '000', 'In Progress'],
  ['4', '000', 'Refund Pending'],
  ['7', '000', 'Refund Pending'],
  ['6', '000', 'Refund Success'],
  ['5', '000', 'Success'],
])('status %p with code %p reads %s', (Status, ResponseCodeID, text) => {
  expect(linesOf({ Status, ResponseCodeID }).slice(-2)).toEqual([`Status: ${text}`, 'Description: NA']);
});

test.each([
  ['', '', undefined],
  [' ', ' ', undefined],
  [' ', '099', 'Pending'],
  ['1', '', undefined],
  ['', '000', undefined],
  ['5', '000', undefined],
  ['3', '092', undefined],
  ['1', '000', 'Pending'],
  ['', '099', 'Pending'],
  ['', '092', 'Pending'],
  ['2', '092', 'In Progress'],
  ['', '402', 'Fail'],
  ['1', '402', 'Fail'],
  ['5', '105', 'Refund Failed'],
])('where a good row tells no status, status %p with code %p reads %s', (Status, code, text) => {
  const rows = parse({ TransactionID: ['1'], Status: [Status], ResponseCodeID: [code] });
  const { 'Status:': status } = Object.fromEntries(rows.flatMap((row) => childWalletCard(row).lines));
  expect(status).toBe(text);
});

test('a commission that was taken back is a debit', () => {
  const columns = { TransactionID: ['1', '2'], CrDR: ['CR', 'DR'] };
  const rows = CommissionDetailEntity.parseGetReport({ ResponseCode: '000', ...columns });
  expect(rows.map((row) => commissionCard(row).amount?.isDebit)).toEqual([false, true]);
});

test.each([
  ['0', '1', 'To: X', 'From: X'],
  ['2', '100', 'To: X', 'From: X'],
  ['1', '1', 'Recharge: X', 'Recharge By: X'],
  ['1', '2', 'Payment: X', 'Recharge By: X'],
  ['1', '3', 'Purchase: X', 'Recharge By: X'],
  ['1', '100', 'Goods Sell: X', 'Goods Sell: X'],
  ['1', '9', undefined, 'Recharge By: X'],
] as const)('under type %p and service %p the other side is %p or %p', (type, id, ...lines) => {
  const other = (Type: string) => linesOf({ Type }, type, id).find((line) => line.endsWith('X'));
  expect(['DR', 'CR'].map(other)).toEqual(lines);
});

// Where the tests run, the clocks go forward on 8 March 2026.
test.each<[Period, string, string, string]>([
  ['Yesterday', '2026-03-09T00:30', '2026-03-08', '2026-03-08'],
  ['Last_7_Day', '2026-03-12T00:30', '2026-03-05', '2026-03-12'],
  ['Last_30_Day', '2026-01-10T23:30', '2025-12-11', '2026-01-10'],
  ['This_Month', '2024-02-13T12:00', '2024-02-01', '2024-02-29'],
  ['Last_Week', '2026-01-04T12:00', '2025-12-28', '2026-01-03'],
  ['Last_Week', '2026-03-14T00:30', '2026-03-01', '2026-03-07'],
  ['Last_Month', '2026-01-31T12:00', '2025-12-01', '2025-12-31'],
  ['Last_Month', '2026-03-31T12:00', '2026-02-01', '2026-02-28'],
])('%s at %s runs from %s to %s', (period, now, first, last) => {
  expect(periods[period](new Date(now), noDays)).toEqual({
    StartTime: `${first} 00:00:00`,
    EndTime: `${last} 23:59:59`,
  });
});
