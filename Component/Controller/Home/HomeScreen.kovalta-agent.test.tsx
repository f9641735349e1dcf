import { screen } from '@testing-library/react-native';

import { backWhileWaiting, fillIn, openHome, press, see, settle } from '@/tests/app';
import { confirm } from '@/tests/paying';
import { holdAnswerTo, startPhone } from '@/tests/platform';

async function pay() {
  await press('Send');
  await press('Enter Number');
  await fillIn({ 'Enter Number': '770000002', 'Enter Amount': '40', MPIN: '1357' });
  await press('SUBMIT');
  await confirm();
  await press('Close');
}

const checkBalance = () => press('CHECK BALANCE');
async function showCommissions() {
  await press('Menu');
  await press(/Commissions/);
}

test.each([
  ['balance', 'a payment', 'GetBalance', checkBalance, pay, /459\.60/],
  ['balance', 'another press', 'GetBalance', checkBalance, checkBalance, /500\.00/],
  ['commission', 'a payment', 'GetReport', showCommissions, pay, /12\.50/],
] as const)(
  'the %s from before %s never passes for the present one',
  async (_, __, method, look, meanwhile, now) => {
    const platform = await startPhone();
    await openHome(platform, platform.people.ibra);
    const arrive = holdAnswerTo(platform, method, { members: { Balance: '1.11', TotalCommission: '1.11' } });
    await look();
    await backWhileWaiting();
    await meanwhile();
    arrive();
    await see(now);
    await settle();
    expect(screen.queryByText(/1\.11/)).toBeNull();
  },
);
