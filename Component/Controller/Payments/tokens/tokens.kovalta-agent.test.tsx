import { screen, waitFor } from '@testing-library/react-native';

import { navigator } from '@/core/navigation';
import { unclaimed } from '@/sandbox/world/unclaimed';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  dismiss,
  enterOtp,
  fillIn,
  openHome,
  press,
  pressBackKey,
  see,
  skip,
  type,
} from '@/tests/app';
import { seeRow } from '@/tests/paying';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  platform.people.ibra.balance = '0.00';
  await openHome(platform, platform.people.ibra);
  await press(/Redeem Token/);
});

const withFee = '779000001';
const withoutFee = '779000002';
const tokenOf = (number: string) =>
  unclaimed(platform.world).find(({ phone }) => phone === number)?.token ?? '';
const balance = () => platform.people.ibra.balance;
const valueOf = (field: string) => screen.getByLabelText(field).props.value;

async function submit(fields: Record<string, string>) {
  await fillIn(fields);
  await press('SUBMIT');
}

async function lookUp(phone = withFee) {
  await submit({ 'Enter Number': phone, 'Enter Code': ` ${tokenOf(phone).replace(/^.../, '$& ')}` }); // pasted
  await arriveAt('RedeemTokenDetailsScreen');
}

async function identify() {
  await choose('Receiver ID Type', 'Driving Licence');
  await submit({ 'Receiver Name': 'Sira Ba', 'Receiver ID Number': '4471', MPIN: '1357' });
  await arriveAt('RedeemTokenOTPScreen');
}

const confirm = (otp?: string) => enterOtp(platform, withFee, otp);

async function resend() {
  skip(60_000);
  await screen.findByRole('button', { name: 'Resend OTP', disabled: false });
  await press('Resend OTP');
}

test('a long number that the sender gave holds no receiver up', async () => {
  platform.next('GetTokenDetails', { members: { ReceiverPhone: '00221779000001' } });
  await lookUp();
  await choose('Receiver ID Type', 'Driving Licence');
  await submit({ 'Receiver Name': 'Sira Ba', 'Receiver ID Number': '4471', MPIN: '1357' });
  await waitFor(() => expect(platform.received('TokenRedeem')).toMatchObject([{ Phone: '00221779000001' }]));
});

test('a token is paid out once, with a resent password, in spite of the back key and a second press', async () => {
  const Token = tokenOf(withFee);
  platform.next('GetTokenDetails', { members: { ReceiverName: 'S. Ba' } });
  await lookUp();
  await seeRow('Token Amount', '25.00');
  await seeRow('Transaction Fee', '0.25');
  await identify();
  expect(JSON.stringify(navigator.getRootState())).not.toContain(`"${Token}"`);
  await type('Enter OTP', '12');
  await resend();
  await waitFor(() => expect(valueOf('Enter OTP')).toBe(''));

  const arrive = holdNextAnswer();
  await confirm();
  await backWhileWaiting();
  await pressBackKey();
  await press('Next');
  arrive();
  await see('Success', 'Alioune Diallo', '0.25', '24.75');
  await press('Close');
  await arriveAt('HomeScreen');

  expect(balance()).toBe('24.75');
  expect(platform.received('TokenRedeem')).toMatchObject([
    { ReceiverName: 'Sira Ba', ReceiverIDType: 2, MPin: '1357' },
    { ReceiverName: 'S. Ba', ReceiverIDType: 'Driving Licence', Token },
  ]);
  expect(platform.received('TokenRedeemConfirm')).toMatchObject([
    { ReceiverName: 'Sira Ba', ReceiverIDType: 'Driving Licence' },
  ]);
});

test('each fault of the two forms is named, and the entries stay', async () => {
  await submit({ 'Enter Number': withFee, 'Enter Code': '12345' });
  await dismiss(/minimum of 6 Digit/);
  await submit({ 'Enter Code': '012345' });
  await dismiss(/430\sThe token is wrong/);
  expect(valueOf('Enter Number')).toBe(withFee);

  platform.next('GetTokenDetails', { members: { TokenAmount: null } });
  await lookUp();
  await submit({});
  await dismiss('Enter Token Amount');
  await pressBackKey();

  await lookUp();
  await submit({ 'Receiver Name': ' ' });
  await dismiss('Enter Receiver Name');
  await submit({ 'Receiver Name': 'Sira Ba' });
  await dismiss('Select Receiver ID Type');
  await choose('Receiver ID Type', 'National ID');
  await submit({ 'Receiver ID Number': '4471', MPIN: '0000' });
  await dismiss(/The MPIN is wrong/);
  await submit({ MPIN: '1357' });
  await arriveAt('RedeemTokenOTPScreen');
});

test('a fee that is not named is none, and a balance that is not named is not shown', async () => {
  await lookUp(withoutFee);
  await identify();
  platform.next('TokenRedeemConfirm', { members: { Balance: undefined } });
  await enterOtp(platform, withoutFee);
  await screen.findByText('Success');
  expect(screen.queryByText(/Transaction Fee|Updated Balance/)).toBeNull();
  expect(balance()).toBe('40.00');
});

test('the kind of document goes by its position, and nobody leaves the page that sends the password', async () => {
  platform.next('GetIdProofType', { members: { IDProofTypeID: undefined } });
  await lookUp();
  await choose('Receiver ID Type', 'National ID');
  const arrive = holdNextAnswer();
  await submit({ 'Receiver Name': 'Sira Ba', 'Receiver ID Number': '4471', MPIN: '1357' });
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await arriveAt('RedeemTokenOTPScreen');
  expect(platform.received('TokenRedeem')).toMatchObject([{ ReceiverIDType: 0, ReceiverIDNumber: '4471' }]);
});

describe('with the password asked for', () => {
  beforeEach(async () => {
    await lookUp();
    await identify();
  });

  test('a wrong one fails, and leads to an empty lookup with home beneath it', async () => {
    await confirm('123');
    await screen.findByText('Fail');
    await press('Close');
    await arriveAt('RedeemTokenScreen');
    await waitFor(() => expect(['Enter Number', 'Enter Code'].map(valueOf)).toEqual(['', '']));
    await pressBackKey();
    await arriveAt('HomeScreen');
    expect(balance()).toBe('0.00');
  });

  test('a lost answer is pending, and leads home', async () => {
    platform.next('TokenRedeemConfirm', { lost: true });
    await confirm();
    await screen.findByText('Pending');
    expect(screen.queryByText('Fail')).toBeNull();
    await press('Close');
    await arriveAt('HomeScreen');
    expect(balance()).toBe('24.75');
  });

  test('an answer that only a shop would accept is no success', async () => {
    platform.next('TokenRedeemConfirm', { code: '099' });
    await confirm();
    expect(await screen.findByText('Fail')).toBeVisible();
  });

  test('none is taken while a new one is on its way', async () => {
    const arrive = holdAnswerTo(platform, 'TokenRedeem');
    await resend();
    await backWhileWaiting();
    await confirm();
    arrive();
    await waitFor(() => expect(valueOf('Enter OTP')).toBe(''));
    expect(platform.received('TokenRedeemConfirm')).toEqual([]);
  });

  test('a refused resend returns to the filled details', async () => {
    platform.next('TokenRedeem', { code: '500', description: 'Busy' });
    await resend();
    await dismiss(/Busy/);
    await arriveAt('RedeemTokenDetailsScreen');
    expect(valueOf('Receiver ID Number')).toBe('4471');
  });

  test('an expired session leads to the login without a receipt', async () => {
    platform.next('TokenRedeemConfirm', { code: 'C03' });
    await confirm();
    await dismiss(/C03/);
    await arriveAt('LoginScreen');
    expect(screen.queryByText('Fail')).toBeNull();
  });
});
