import { screen, waitFor } from '@testing-library/react-native';

import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  fillIn,
  openHome,
  press,
  pressBackKey,
  see,
  type,
  where,
} from '@/tests/app';
import { confirm, seeRows } from '@/tests/paying';
import { holdAnswerTo, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
  await press('Menu');
  await press(/Child Wallet/);
  await press(/Idrissa/);
  await screen.findByRole('button', { name: 'Threshold' });
});

const balances = () => [platform.people.awa.balance, platform.people.idrissa.balance];

async function submit(action: string) {
  await press(action);
  await fillIn({ 'Enter Amount ($)': '8.35', MPIN: '1357' });
  await press('SUBMIT');
}

describe.each([
  ['Load', 'SendMoney', ['91.65', '16.70'], true, ['Pay To', 'Pay To', /^You paid to Idrissa/]],
  ['withdraw', 'GetMoney', ['108.35', '0.00'], false, ['Receiving From', 'Received From', 'Thank you !!!']],
] as const)('%s', (action, method, after, hasAutopay, [confirmed, receipted, sentence]) => {
  beforeEach(() => submit(action));

  test('moves the cents once, in spite of the back key and another press', async () => {
    await seeRows({ [confirmed]: 'Idrissa Diop', 'Amount USD': '8.35' });
    const arrive = holdAnswerTo(platform, method);
    await press('CONFIRM');
    await waitFor(() => expect(platform.received(method)).toHaveLength(1));
    await pressBackKey();
    await press('SUBMIT');
    arrive();
    await see('Success', sentence);
    await seeRows({ [receipted]: 'Idrissa Diop', 'Amount USD': '8.35' });
    expect(screen.queryByText('Autopay') !== null).toBe(hasAutopay);
    await press('Close');
    expect(where()).toBe('ChildWalletLoadMoneyScreen');
    expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('');
    expect(balances()).toEqual(after);
  });

  test('calls a lost answer no failure, and the list then shows the new balance', async () => {
    platform.next(method, { lost: true });
    await confirm('Pending');
    await press('Close');
    expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('');
    await pressBackKey();
    await pressBackKey();
    await screen.findByText(`USD ${after[1]}`);
    expect(balances()).toEqual(after);
  });
});

async function askToDelete(mpin: string) {
  await press('Delete');
  await type('Enter MPIN', mpin);
  await press('YES');
}

test('a wallet is deleted once it has been emptied, from the same view', async () => {
  await askToDelete('1357');
  await dismiss(/balance must be zero/);
  await press('No');
  expect(platform.received('SubChildDeletion')).toEqual([]);

  await submit('withdraw');
  await confirm();
  await press('Close');
  await pressBackKey();
  await askToDelete('9999');
  await dismiss('The MPIN is wrong.');
  await askToDelete('1357');
  await dismiss(/Deleted Successfully/);
  await arriveAt('ChildWalletScreen');
  await waitFor(() => expect(screen.queryByText(/Idrissa/)).toBeNull());
});

test('a load that fails while somebody types the MPIN for the deletion says so, and can be tried again', async () => {
  await pressBackKey();
  const arrive = holdAnswerTo(platform, 'GetSubscriberPersonalInfo', { lost: true });
  await press(/Idrissa/);
  await backWhileWaiting();
  await press('Delete');
  await type('Enter MPIN', '13');
  arrive();
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  expect(screen.getByLabelText('Enter MPIN')).toHaveDisplayValue('13');
  await press('No');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'Threshold' });
});

test('a category without values has its card, and a misshapen record leaves out its cards', async () => {
  screen.getByRole('button', { name: 'Education' });
  await pressBackKey();
  const members = { GeneralInfo: 'none', SubscriberInfo: 7, ThresholdData: { Kyc: {} } };
  platform.next('GetSubscriberPersonalInfo', { members });
  await press(/Binta/);
  await screen.findByRole('button', { name: 'Services' });
  expect(screen.queryByText(/General Details|Education|Threshold/)).toBeNull();
});
