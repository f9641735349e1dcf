import { limitChecks, noLimits, readLimits } from './limits';
import { type Offer, readServices, serviceRows, toggleLine, writeServices } from './services';

const offer: Offer = [
  { title: 'Top Up', side: 'Ext', id: '1' },
  { title: 'Top Up', side: 'Ext', id: '1' },
  { title: 'Shops', side: 'Int', id: '802', paysMerchants: true },
  { title: 'Markets', side: 'Int', id: '803', paysMerchants: true },
  { title: 'Transfer', side: 'Int', id: '604' },
  { title: 'Transfer', side: 'Int', id: '603' },
];
const categories = [
  { id: '301', label: 'Groceries' },
  { id: '302', label: 'Pharmacy' },
];
const retail = { Retail: { 0: '301', 1: '302' } };
const custom = { Custom: { 0: '773000004', 1: '773000003' } };
const unknown = { Ext: { 9: {} }, Int: { 702: { Odd: '1' } } };

test.each<[string, stored: unknown, written: object, shown: string[]]>([
  [
    'a line of which only the second product is stored',
    { Ext: { 1: {} }, Int: { 603: {} } },
    { Ext: { 1: {} }, Int: { 603: {}, 604: {} } },
    ['Transfer', 'Top Up'],
  ],
  [
    'both merchant codes, with IDs that are numbers in a list',
    JSON.stringify({ Ext: [], Int: { 802: { Retail: [302, 301] }, 803: retail } }),
    { Ext: {}, Int: { 802: retail, 803: retail } },
    ['Shops Groceries Pharmacy', 'Markets Groceries Pharmacy'],
  ],
  [
    'custom merchants',
    { Ext: { 1: {} }, Int: { 802: custom } },
    { Ext: { 1: {} }, Int: { 802: custom } },
    ['Top Up', 'Shops 773000004 773000003'],
  ],
  [
    'categories beside an empty list of merchants',
    { Int: { 802: { ...retail, Custom: '' } } },
    { Ext: {}, Int: { 802: retail } },
    ['Shops Groceries Pharmacy'],
  ],
  [
    'a category that the list lacks',
    { Int: { 802: { Retail: { 0: '399' } } } },
    { Ext: {}, Int: { 802: { Retail: { 0: '399' } } } },
    ['Shops'],
  ],
  ['services that the offer lacks', unknown, unknown, []],
  ['a misshapen record', '"none"', { Ext: {}, Int: {} }, []],
])('reads, shows and writes back %s', (_, stored, written, shown) => {
  expect(writeServices(readServices(stored, offer), offer, categories)).toEqual(written);
  const rows = serviceRows(stored, offer, categories);
  expect(rows.map(({ title, merchants }) => [title, ...merchants].join(' '))).toEqual(shown);
});

test('unticking one of two merchant lines does not open all merchants to the other', () => {
  const one = toggleLine(readServices({ Int: { 802: custom, 803: custom } }, offer), 'Shops', offer);
  expect(writeServices(one, offer, categories).Int).toEqual({ 803: custom });
  expect(toggleLine(one, 'Markets', offer).choice).toBe('All');
});

test.each([
  ['900', '1000', true],
  ['1000.00', 1000, true],
  ['1000.01', 1000, false],
  ['', '1000', true],
  ['99999', '', true],
  ['.', '', false],
])('a limit of "%s" under a parent with %p passes: %p', (max, Max, passes) => {
  const checks = limitChecks({ ...noLimits, max }, readLimits({ NonKyc: { Max } }));
  expect(checks.every(([fails]) => !fails)).toBe(passes);
});
