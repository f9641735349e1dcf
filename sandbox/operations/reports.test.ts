/*
 * Runs `GetReport` on a new platform in each test. One test follows the balances of the passbook
 * from row to row, and the other compares the response codes for bad conditions, unknown reports
 * and wallets of other people.
 */
import { callAs } from '../../tests/sandbox';
import { createPlatform } from '../platform';

const all = { RecordCount: '100', StartPosition: '0' };

test.each(['awa', 'mariam'] as const)(
  "%s's closing balances follow from each other, up to the balance",
  (name) => {
    const platform = createPlatform();
    const me = platform.people[name];
    const call = callAs(platform, me);
    // Adds a payment made now, so the chain of balances has to include it.
    call('SendMoney', { Phone: '770000002', Amount: '15', MPin: me.mpin, Remark: '' });
    const { OpeningBalance, ClosingBalance } = Object(call('GetReport', { ReportCode: '5', Condition: all }));
    // Rows run from the newest to the oldest, so a closing balance equals the opening balance of
    // the next newer row. With a balance of 35 and openings of 30, 20 and 10, the closings must be
    // 35, 30 and 20.
    expect(ClosingBalance).toEqual([me.balance, ...OpeningBalance.slice(0, -1)]);
    expect(String(OpeningBalance)).not.toContain('-');
  },
);

test('a time needs its day, and a child wallet is shown to its own parent only', () => {
  const platform = createPlatform();
  const { awa, moussa, binta, ibra, demba } = platform.people;
  // "constructor" is a name that a plain object would inherit, so it shows that such a code counts
  // as unknown.
  const asked = [
    [awa, { ReportCode: '1', Condition: { ...all, EndTime: ' 23:59:59' } }],
    [awa, { ReportCode: 'constructor' }],
    [awa, { ReportCode: '4', Phone: binta.phone }],
    [moussa, { ReportCode: '4', Phone: binta.phone }],
    [ibra, { ReportCode: '4', Phone: demba.phone }],
  ] as const;
  const codes = asked.map(
    ([me, members]) => callAs(platform, me)('GetReport', { Condition: all, ...members }).ResponseCode,
  );
  expect(codes).toEqual(['902', '420', '000', '421', '421']);
});
