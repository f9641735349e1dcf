import {
  addDays,
  addMonths,
  DAY_AND_TIME,
  daysBetween,
  readDate,
  readTime,
  rewriteDate,
  writeDate,
} from './dates';

const date = (text: string) => readDate(text) ?? new Date(Number.NaN);

test.each([
  ['2026-03-07', '2026-03-07 00:00:00'],
  ['2026-03-07 14', '2026-03-07 14:00:00'],
  ['2026-03-07 14:05', '2026-03-07 14:05:00'],
  ['2026-03-07T14:05:09.250', '2026-03-07 14:05:09'],
  ['2026-03-07T02:05:09Z', '2026-03-06 21:05:09'],
  ['2026-03-07T14:05:09+05:30', '2026-03-07 03:35:09'],
  ['2026-03-07 14:05:09-0800', '2026-03-07 17:05:09'],
  ['2028-02-29', '2028-02-29 00:00:00'],
  ['2026-03-08 02:30', '2026-03-08 02:30:00'], // the clocks skip it
  ['2026-02-29', undefined],
  ['0000-00-00 00:00:00', undefined],
  ['2026-03-07 24:00', undefined],
  ['07-03-2026', undefined],
  ['', undefined],
])('"%s" is read as %s, west of Greenwich', (text, read) => {
  expect(rewriteDate(text, DAY_AND_TIME)).toBe(read);
});

test('a time of day is read, also one that today lacks because the clocks go forward', () => {
  jest.setSystemTime(date('2026-03-08 12:00'));
  expect(readTime('02:30')?.toTimeString()).toMatch(/^02:30/);
  expect([readTime(''), readTime('9:75')]).toEqual([undefined, undefined]);
});

test.each([
  ['DD-MMM-YYYY', '07-Mar-2026'],
  ['YYYY-MMMM-DD', '2026-March-07'],
  ['YYYYMMDDHHmmss', '20260307120509'],
  ['hh:mm a', '12:05 pm'],
])('%s writes %s', (pattern, written) => {
  expect(writeDate(date('2026-03-07 12:05:09'), pattern)).toBe(written);
});

test('a week has seven days when the clocks change in it', () => {
  const before = date('2026-03-07 23:30');
  expect(addDays(before, 7)).toEqual(date('2026-03-14 23:30'));
  expect(daysBetween(before, addDays(before, 7))).toBe(7);
  expect(daysBetween(date('2026-03-08 00:10'), before)).toBe(-1);
});

test.each([
  ['2026-01-31 10:00', 1, '2026-02-28 10:00'],
  ['2028-02-29', 12, '2029-02-28'],
  ['2026-01-31', -2, '2025-11-30'],
])('%s and %i months is %s', (from, months, to) => {
  expect(addMonths(date(from), months)).toEqual(date(to));
});
