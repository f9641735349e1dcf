import { screen, waitFor } from '@testing-library/react-native';

import {
  arriveAt,
  backWhileWaiting,
  choose,
  dismiss,
  openHome,
  pickDate,
  press,
  settle,
  type,
} from '@/tests/app';
import { confirm, givePassword, lastSent, pressInOtpDialog, seeRow } from '@/tests/paying';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';
import { codeSentTo } from '@/tests/sandbox';
import { openShop, order } from '@/tests/shopping';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

const form = { Amount: '10', 'Account Number': 'SN01', 'Phone Number': '770000001' };
const walletData = (method: string) => JSON.parse(String(lastSent(platform, method).WalletData));
const latestPassword = () => codeSentTo(platform, '770000001');

test.each([
  ['To Bank', 'Baysim', 'debitAccount', 'Send', ['Pin', 'Ido', 'TrackId'], '90.00'],
  ['To Bank', 'TagPay', 'generateOtp', 'Send', ['OTP'], '90.00'],
  ['From Bank', 'TagPay', 'generateOtp', 'Receive', ['OTP'], '110.00'],
  ['To Bank', 'PayCard', 'generateOtp', 'Send', ['OTRID', 'OTP'], '90.00'],
  ['From Bank', 'PayCard', 'generateOtp', 'Receive', ['OTRID', 'OTP'], '110.00'],
])(
  '%s, %s: a password for each attempt, and none in a plain request',
  async (way, seller, call, method, proof, after) => {
    await openShop(way, seller);
    await order(form);
    await givePassword(() => '1');
    await screen.findByText('Fail');
    await press('Close');

    await press('SUBMIT');
    await givePassword(latestPassword);
    await screen.findByText('Success');
    expect(walletData(call)).toEqual({ AccountNumber: 'SN01' });
    expect(Object.keys(walletData(method))).toEqual(['AccountNumber', ...proof]);
    expect(platform.people.awa.balance).toBe(after);
  },
);

test("closing the password's dialog sends nothing, and a provider can end the session", async () => {
  await openShop('To Bank', 'TagPay');
  await order(form);
  await press('CONFIRM');
  await screen.findByLabelText('Enter OTP');
  await pressInOtpDialog('Back');

  await press('SUBMIT');
  platform.next('generateOtp', { code: 'C03' });
  await press('CONFIRM');
  await dismiss(/Answer C03/);
  await arriveAt('LoginScreen');
  expect(platform.received('Send')).toEqual([]);
});

async function go(typed: string) {
  await type('Enter Code', typed);
  await press('GO');
}

test('a typed amount from a bank arrives less its fee, and needs the date that the bank asks for', async () => {
  await openShop('From Bank', 'Harbour Bank');
  await order(form);
  await dismiss('Value Date is not valid');
  await pickDate('Value Date', '2026-03-07');
  await press('SUBMIT');
  await seeRow('Cost of Service USD', '0.75');
  await confirm();
  expect(platform.people.awa.balance).toBe('109.25');
});

test.each(['TagPay', 'Baysim', 'PayCard'])(
  'the form of %s cannot be corrected behind the back of a transfer that is confirmed',
  async (seller) => {
    await openShop('To Bank', seller);
    await order(form);
    const arrive = holdNextAnswer();
    await press('CONFIRM');
    await backWhileWaiting();
    expect(screen.getByText(/^Please Wait/)).toBeOnTheScreen();
    arrive();
    await screen.findByLabelText('Enter OTP');
  },
);

describe('Wari', () => {
  const code = '123456789';
  beforeEach(() => openShop('From Bank', 'Wari'));

  test('a long name that the provider has found holds nobody up, but one that is typed', async () => {
    const person = { firstName: 'Awa', lastName: 'Ndiaye'.repeat(4) };
    const answer = { amountInfos: { destinationAmount: '40.5' }, receiver: person, sender: person };
    platform.next('findTransaction', { members: { ProviderResponse: JSON.stringify(answer) } });
    await go(code);
    await order({ 'Phone Number': '770000001' });
    await seeRow('Last Name of the Receiver', person.lastName);
    await press('Close');
    await order({ 'First Name of the Receiver': person.lastName });
    await dismiss('First Name of the Receiver is not valid');
    expect(platform.received('Receive')).toEqual([]);
  });

  test('a code fills an empty form each time, and is collected once', async () => {
    await press('SUBMIT');
    await dismiss('Enter Code And Click On GO');
    platform.next('findTransaction', { members: { ProviderResponse: '{' } });
    await go(code);
    await dismiss(/^Something went wrong/);
    expect(screen.queryByLabelText('Amount')).toBeNull();

    await go(code);
    await type('First Name of the Sender', 'Typed');
    await type('Phone Number', '779999999');
    await type('Enter Code', '1');
    expect(screen.queryByLabelText('Amount')).toBeNull();
    await go(code);
    expect(await screen.findByLabelText('Amount')).toHaveDisplayValue('40.5');
    expect(lastSent(platform, 'findTransaction')).toMatchObject({
      WalletData: `{"waricode":"${code}"}`,
      ANI: '',
    });
    expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue('');

    await order({ 'Phone Number': '770000001' });
    await confirm();
    expect(walletData('Receive')).toMatchObject({
      waricode: code,
      receiverlastName: 'Diop',
      senderfirstName: '',
    });
    expect(platform.people.awa.balance).toBe('140.50');
    await press('Close');

    await openShop('From Bank', 'Wari');
    await go(code);
    await dismiss('No transfer waits under this code.');
  });

  test('a reply that comes after the code has changed fills nothing', async () => {
    const arrive = holdNextAnswer();
    await go(code);
    await waitFor(() => expect(platform.received('findTransaction')).toHaveLength(1));
    await backWhileWaiting();
    await type('Enter Code', '5');
    arrive();
    await settle();
    expect(screen.queryByLabelText('Amount')).toBeNull();
  });
});

test('outside Sarka, APG offers the countries of its product', async () => {
  await openShop('To Bank', 'APG');
  await choose('Country', 'Mali');
  expect(platform.received('getListCountry')).toEqual([]);
});
