import { localBuildValues } from '@/sandbox/keys';
import type { People } from '@/sandbox/world/people';

/** What a build offers to somebody who has just logged in. Of the side menu, only what not every build shows. */
async function menusOf(build: string, name: keyof People) {
  jest.resetModules();
  const values = require(`@/builds/${build}`).default;
  process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ ...values, ...localBuildValues('.local') });
  const { signIn, startPhone }: typeof import('@/tests/platform') = require('@/tests/platform');
  const { labelText }: typeof import('@/widgets/text') = require('@/widgets/text');
  const {
    logIn,
  }: typeof import('@/Component/Controller/AccountAccess/login/login') = require('@/Component/Controller/AccountAccess/login/login');
  const { isFor, whoAmI }: typeof import('./audience') = require('./audience');
  const { openServiceMenu }: typeof import('./serviceMenuRows') = require('./serviceMenuRows');
  const { sideMenu }: typeof import('./sideMenuRows') = require('./sideMenuRows');

  const platform = await startPhone();
  const person = platform.people[name]!;
  await signIn(platform, person);
  await logIn(person.phone, person.password ?? person.mpin ?? '');
  return [
    ...openServiceMenu().map(({ items }) => items.map((item) => labelText(item.name))),
    sideMenu.filter((row) => row.apps && isFor(row, whoAmI())).map((row) => labelText(row.text)),
  ].map((texts) => texts.join(', '));
}

const bills = 'Airtime, Mobile Internet, Electricity, Water';
const sales = 'My Loans, Prepaid Codes, Shop Vouchers, Redeem Token, Agent Locator';
const savings = 'Pockets, Reminders, Autopay';
const others = 'Agent, Customer Onboarding, Merchant, Enterprise';

test.each<[build: string, name: keyof People, ...menus: string[]]>([
  [
    'kovalta',
    'awa',
    bills,
    'My Loans, Prepaid Codes, Shop Vouchers, Agent Locator',
    `Child Wallet, ${savings}`,
  ],
  [
    'kovalta',
    'binta',
    'Airtime, Mobile Internet',
    'My Loans, Shop Vouchers, Agent Locator',
    'Reminders, Autopay',
  ],
  ['kovalta-agent', 'omar', bills, sales, 'Customer Onboarding, Agent, ASR', `Commissions, ${savings}`],
  ['kovalta-agent', 'ibra', bills, sales, 'Customer Onboarding, ASR', `Commissions, ${savings}`],
  ['kovalta-agent', 'coumba', bills, sales, 'Customer Onboarding, Agent', `Commissions, ${savings}`],
  ['kovalta-agent', 'demba', bills, sales, 'Customer Onboarding', `Commissions, ${savings}`],
  [
    'sarka-agent',
    'mariam',
    bills,
    'Prepaid Codes, Shop Vouchers, Redeem Token, Agent Locator',
    'Customer Onboarding, ASR',
    `Commission Detail Report, Commission Summary Report, ${savings}`,
  ],
  ['kovalta-merchant', 'aida', bills, 'My Loans', 'Merchant', savings],
  ['kovalta-merchant', 'pape', bills, 'My Loans', 'Merchant', savings],
  ['kovalta-merchant', 'rama', bills, 'My Loans', 'Terminal', savings],
  ['kovalta-merchant', 'lamine', bills, 'My Loans', 'Terminal', savings],
  ['kovalta-merchant', 'khady', bills, 'My Loans', 'Voucher Redeem, Request Payment', savings],
  ['quorel-merchant', 'rama', bills, 'Voucher Redeem, Request Payment', 'Terminal', savings],
  [
    'kovalta-coc',
    'astou',
    bills,
    'My Loans, Prepaid Codes, Redeem Token',
    `COC, COC Branch User, ${others}, Bank`,
    '',
  ],
  [
    'kovalta-coc',
    'cheikh',
    bills,
    'My Loans, Prepaid Codes, Redeem Token',
    `COC Branch User, ${others}, Bank`,
    '',
  ],
  ['kovalta-coc', 'dior', bills, 'My Loans, Prepaid Codes, Redeem Token', `${others}, Bank`, ''],
  ['kovalta-bank', 'sokhna', 'Electricity, Water', 'My Loans', `Bank, Bank ASR, ${others}`, ''],
  ['kovalta-bank', 'modou', 'Electricity, Water', 'My Loans', `Bank ASR, ${others}`, ''],
  ['kovalta-bank', 'penda', 'Electricity, Water', 'My Loans', others, ''],
])('the %s build offers %s what they may use', async (build, name, ...menus) => {
  expect(await menusOf(build, name)).toEqual(menus);
});
