import {
  addAmounts,
  compareAmounts,
  handleinputAmount,
  moneyText,
  multiplyAmounts,
  percentage,
  roundTwoDecimals,
  typedAmount,
} from './amounts';

const refused = '.';

test.each([
  // typed, the amount with two decimals, and without any
  ['', '', ''],
  ['-', '', ''],
  ['.', refused, refused],
  ['007', '007', '007'],
  ['12.', '12', '12'],
  ['.5', '.5', refused],
  ['12.50', '12.50', refused],
  ['12,50', '12.50', refused],
  ['0.50', '0.50', refused],
  ['12.00', '12.00', refused],
  ['5,000', '5000', '5000'],
  ['5 000', '5000', '5000'],
  ['5\u202f000,50', '5000.50', refused],
  ['1,250,000', '1250000', '1250000'],
  ['1,250.75', '1250.75', refused],
  ['1.500', '1.50', '1500'],
  ['0,505', '0.50', refused],
  ['12.345', '12.34', '12345'],
  ['12..50', '12.50', refused],
  ['12,,50', '12.50', refused],
  ['12.,50', '12.50', refused],
  ['12, 50', '12.50', refused],
  ['$12.5', '12.5', refused],
  ['12,50 F', '12.50', refused],
  // A missing digit, or groups of two: better no amount than another one.
  ['1,250,00', refused, refused],
  ['5 00', refused, refused],
  ['1,23,456', refused, refused],
  ['1234,567', refused, refused],
  ['12.3.4', refused, refused],
])('"%s" is %s, or %s without decimals, pasted as well as typed', (text, withDecimals, whole) => {
  for (const [decimals, amount] of [
    ['2', withDecimals],
    ['', whole],
  ] as const) {
    const pasted = handleinputAmount(text, decimals);
    const typed = text.split('').reduce((kept, key) => handleinputAmount(kept + key, decimals, kept), '');
    expect([pasted, typed].map((kept) => typedAmount(kept, decimals))).toEqual([amount, amount]);
  }
});

test.each([
  // shown, after a correction, what it shows then, the amount
  ['250,000', '1250,000', '1250,000', refused],
  ['1250,000', '1,250,000', '1,250,000', '1250000'],
  ['1,250', ',250', ',250', refused],
  ['10,505', '0,505', '0,505', refused],
  ['5000', '5.000', '5.000', refused],
  ['5.000', '5.0000', '5.000', refused],
  ['12.50', '12.750', '12.750', refused],
  ['12345678,5', '12345678,50', '12345678,5', '12345678.5'],
  ['1 000 000 00', '1 000 000 000', '1 000 000 000', '1000000000'],
  ['250000000.00', '250000000.0', '250000000.0', refused],
  ['20', '1.500', '1.50', '1.50'],
  ['20', 'Rs. 500', '500', '500'],
  ['20', '12,345,678.90', '12,345,678.90', refused],
])('"%s" that is changed to "%s" reads "%s" and is %s', (shown, typed, kept, amount) => {
  expect(handleinputAmount(typed, '2', shown)).toBe(kept);
  expect(typedAmount(kept)).toBe(amount);
});

test.each([
  [5, '5.00'],
  ['', '0.00'],
  ['1.999', '2.00'],
  ['1.005', '1.01'],
  [1.005, '1.01'],
  ['-0.125', '-0.13'],
  ['-0.001', '0.00'],
  [5e-17, '0.00'],
  ['90071992547409.935', '90071992547409.94'],
  ['1,500.00', '1,500.00'],
  ['.', '.'],
])('%p rounds to %s', (amount, rounded) => {
  expect(roundTwoDecimals(amount)).toBe(rounded);
});

test('sums and fees are exact', () => {
  expect(addAmounts('0.1', 0.2, '', '-1')).toBe('-0.7');
  expect(addAmounts()).toBe('0');
  expect(roundTwoDecimals(multiplyAmounts('67', '1.5', '0.01'))).toBe('1.01');
  expect(addAmounts('5', 'none')).toBe('NaN');
});

test.each([
  ['500.00', '2000', -1],
  ['5.', 5, 0],
  ['90071992547409.93', '90071992547409.929', 1],
  ['.', '0', Number.NaN],
])('%p compared with %p gives %p', (first, second, order) => {
  expect(compareAmounts(first, second)).toBe(order);
});

test.each([
  [1, 8, 0, '13'],
  ['300', '200.00', 0, '150'],
  ['113.56', 500, 2, '22.71'],
  ['1.005', 100, 2, '1.01'],
  [5, '', 2, '0.00'],
  ['none', 5, 0, '0'],
])('%p of %p, with %i decimals, is %s per cent', (part, whole, decimals, share) => {
  expect(percentage(part, whole, decimals)).toBe(share);
});

test.each([
  ['100.50', 'USD 100.5'],
  ['1000.00', 'USD 1000'],
  ['0.00000010', 'USD 0.0000001'],
  ['90071992547409930000000.10', 'USD 90071992547409930000000.1'],
  ['-25 USD', 'USD -25'],
  ['1,500.00', '1,500.00'],
  ['n/a', 'n/a'],
  ['', ''],
])('%p is written as %p in a report', (amount, text) => {
  expect(moneyText(amount)).toBe(text);
});

test('Sarka groups the digits before the point', () => {
  process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ SARKA: 'true' });
  jest.resetModules();
  const { formatAmountWithSpaces } = jest.requireActual<typeof import('./amounts')>('./amounts');
  const shown = [100, '1000', '-123456.7891', '1234567.50'].map(formatAmountWithSpaces);
  expect(shown).toEqual(['100', '1 000', '-123 456.7891', '1 234 567.50']);
});
