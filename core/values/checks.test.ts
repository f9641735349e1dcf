import { getFormattedMasking, isInputValid, isPinMatchedWithPasswordPolicy, istValidEmail } from './checks';

test.each([
  ['/^[0-9]{9}$/', ['770000001'], ['77000000', '7700000012', '']],
  ['^[0-9]{9}$', ['770000001'], ['77000000']],
  ['/^[0-9]{9}$', ['770000001'], ['77000000']],
  ['^[0-9]{9}$/', ['770000001'], ['77000000']],
  ['/^[a-g]+$/gi', ['Bag'], ['hat']],
  [String.raw`/^\d+\/\d+$/`, ['12/2026'], ['122026']],
  ['/^(a$|b$)/', ['a', 'b'], ['c']],
  // Unusable patterns forbid nothing.
  ['', ['', 'anything'], []],
  ['/^[0-9]{9}/', ['anything'], []],
  ['/^[0-9$/', ['anything'], []],
  ['/^a$/xyz', ['anything'], []],
])('the pattern %s lets %j pass, and stops %j', (pattern, fitting, others) => {
  expect([...fitting, ...others].filter((text) => isInputValid(pattern, text))).toEqual(fitting);
});

test('an e-mail address has a name and a domain, or an address in brackets', () => {
  const good = ['awa.diop@mail.example.com', '"awa diop"@example.com', 'awa@[10.0.0.1]'];
  const bad = [
    '',
    'awa',
    'awa@example',
    'awa..diop@example.com',
    '.awa@example.com',
    'a b@example.com',
    'a@b.c',
  ];
  expect([...good, ...bad].filter(istValidEmail)).toEqual(good);
});

test('a PIN is neither easy to guess nor the date of birth', () => {
  const good = ['1357', '1122', '8901', 'aab1'];
  const bad = ['', '123456', '1112', '7123', '9876', '5210', 'aaa1', '140785'];
  expect([...good, ...bad].filter((pin) => isPinMatchedWithPasswordPolicy(pin, '140785'))).toEqual(good);
  expect(isPinMatchedWithPasswordPolicy('140785')).toBe(true);
});

test.each([
  ['7700000012', 4, '******0012'],
  ['123', 4, '123'],
  ['123', 0, '***'],
])('%s with %d characters shown is %s', (text, shown, masked) => {
  expect(getFormattedMasking(text, shown)).toBe(masked);
});
