import { handleinputAmount, typedAmount } from './typedAmounts';
import { setLanguage } from '@/strings';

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
  ['1.25', '1x.25', '1.25', '1.25'],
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

test('a comma before three digits is no amount in French, where it is the decimal mark', () => {
  setLanguage('fr');
  for (const decimals of ['2', '']) {
    const amounts = ['12,500', '1,250,000', '5 000'].map((text) => typedAmount(text, decimals));
    expect(amounts).toEqual([refused, '1250000', '5000']);
  }
  expect(['12,50', '1.5', '1 250,5', '1,250.75'].map((text) => typedAmount(text))).toEqual([
    '12.50',
    '1.5',
    '1250.5',
    '1250.75',
  ]);
  setLanguage('en');
  expect(typedAmount('12,500')).toBe('12500');
});
