import {
  addAmounts,
  compareAmounts,
  moneyText,
  multiplyAmounts,
  percentage,
  roundTwoDecimals,
} from './amounts';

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
