import { costOf, daysLeft, dueDateOf, sharesOf, termOf } from './figures';
import { dateText } from './words';

/* Tests run in New York, where the clocks change on 8 March and 1 November 2026. */

const at = (time: string) => new Date(time);

test.each([
  ['1000', 'both', ['100.00', '21.00', '1121.00']],
  ['1000', 'percent', ['100.00', '21.00', '1121.00']],
  ['1000', 'fixed', ['100.00', '21.00', '1100.00']],
  ['100.75', 'both', ['10.08', '3.02', '113.85']],
])('the cost of %s with the commission type %s', (amount, commissionType, expected) => {
  const rates = { interestPercent: 10, commissionType, commissionPercent: 2, commissionFixedAmount: 1 };
  const { interest, fee, total } = costOf(amount, rates);
  expect([interest, fee, total]).toEqual(expected);
});

test.each([
  ['1m', '2026-01-31T10:00', '28 Feb 2026', 28],
  ['1y', '2028-02-29T10:00', '28 Feb 2029', 365],
  ['1w', '2026-03-05T23:30', '12 Mar 2026', 7],
  ['1w', '2026-10-29T00:30', '05 Nov 2026', 7],
])('a duration of %s from %s', (duration, now, due, period) => {
  const term = termOf(duration, at(now));
  expect([dateText(term?.due), term?.period]).toEqual([due, period]);
});

test.each([
  ['2026-03-05T10:15:00.900', 7],
  ['2026-03-05T10:15:01', 6],
  ['2026-03-11T10:16', 0],
  ['2026-03-13T10:14', 0],
  ['2026-03-15T10:15', -3],
])('days left at %s of a week over a change of the clocks', (now, days) => {
  const due = dueDateOf({ creditTime: '2026-03-05 10:15:00', creditPeriod: 7 });
  expect(due && daysLeft(due, at(now))).toBe(days);
});

test.each([
  [200, [100, 0], ['300.00', '33.33', '66.67']],
  [0, [0.1, 0.2], ['0.30', '100.00', '0.00']],
  [500, ['', 'unknown'], ['500.00', '0.00', '100.00']],
  [0, [], ['0.00', undefined, undefined]],
])('the shares of a limit of %s with the debts %j', (limit, debts, expected) => {
  const { total, percents } = sharesOf(
    limit,
    debts.map((debtAmount) => ({ debtAmount })),
  );
  expect([total, percents?.used, percents?.available]).toEqual(expected);
});
