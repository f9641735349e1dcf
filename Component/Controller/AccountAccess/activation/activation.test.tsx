import { screen } from '@testing-library/react-native';

import { checkUserinfoPhoneNum, openStore } from '@/core/data/database';
import { store } from '@/core/data/store';
import { createPlatform } from '@/sandbox/platform';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  enterOtp,
  openApp,
  openRoute,
  press,
  settle,
  type,
  where,
} from '@/tests/app';
import { answerQuestions } from '@/tests/newAccounts';
import { failWrites } from '@/tests/phone/browserBlobs';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await openApp();
  await openRoute('KYCDetailsScreen');
});

async function enterNumber(phone: string) {
  await type('Enter Registered Mobile Number', phone);
  await press('Next');
}

/** What somebody does at each thing that the app asks for. */
const chooses = {
  answers: () => answerQuestions(),
  async password() {
    await type('Enter Login Password', '246813');
    await type('Enter Confirm Login Password', '246813');
  },
  async mpin() {
    await type('Enter MPIN', '4826');
    await type('Enter Confirm MPIN', '4826');
  },
};
type Choice = keyof typeof chooses;

const known = { password: '135790', mpin: '1357', answers: { '1': 'red', '2': 'red' } };
const empty = { password: '', mpin: '', answers: {} };
const chosen = { password: '246813', mpin: '4826', answers: { '4': 'blue', '5': 'blue' } };

test.each<Choice[][]>([
  [[]],
  [['answers']],
  [['password']],
  [['mpin']],
  [['answers', 'mpin']],
  [['password', 'mpin']],
  [['answers', 'password', 'mpin']],
])('an activation asks for what an account lacks and for nothing else: %p', async (missing) => {
  const { fatou } = platform.people;
  const of = (secrets: Readonly<Record<Choice, unknown>>) =>
    Object.fromEntries(missing.map((name) => [name, secrets[name]]));
  Object.assign(fatou, known, of(empty));

  await enterNumber(fatou.phone);
  await enterOtp(platform, fatou.phone);
  for (const name of missing) await chooses[name]();
  if (missing.some((name) => name !== 'answers')) await press('Next');
  await press('OK');

  await arriveAt('LoginScreen');
  expect(fatou).toMatchObject({ ...known, ...of(chosen) });
});

test('after a lost answer to the last step, another one-time password finds out that it was taken', async () => {
  const { phone } = platform.people.fatou;
  await enterNumber(phone);
  await enterOtp(platform, phone);
  for (const name of ['answers', 'password', 'mpin'] as const) await chooses[name]();
  platform.next('SetUserCredentialDetails', { lost: true });
  await press('Next');
  await dismiss(/went wrong/);
  await arriveAt('OTPScreen');
  await enterOtp(platform, phone);
  await press('OK');
  await arriveAt('LoginScreen');
  expect(checkUserinfoPhoneNum(phone)).toBe(true);
});

test('whoever corrects the number instead of waiting goes on with the right one', async () => {
  const { awa, fatou } = platform.people;
  const arrive = holdNextAnswer();
  await enterNumber(awa.phone);
  await backWhileWaiting();
  await type('Enter Registered Mobile Number', fatou.phone);
  arrive();
  await settle();
  expect(where()).toBe('KYCDetailsScreen');
  await press('Next');
  await enterOtp(platform, fatou.phone);
  await arriveAt('SecurityQuestions');
});

test('a number that is too long activates nobody', async () => {
  await enterNumber(`${platform.people.fatou.phone}0000`);
  await dismiss('Enter Registered Mobile Number');
  expect(platform.received('GenerateActivationOTP')).toEqual([]);
});

test('a one-time password that the reply gives away is not kept', async () => {
  const reply = { ResponseCode: '000', OTPRequestID: '7', OTP: '123456' };
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(JSON.stringify({ Data: reply })));
  await enterNumber(platform.people.awa.phone);
  await arriveAt('OTPScreen');
  expect(store.getState().kycdetail).toMatchObject({ otp: '', otpReqId: '7' });
});

test('a key service that the build does not know is told nothing', async () => {
  const { phone } = platform.people.awa;
  const { keyService } = createPlatform();
  const heard: unknown[] = [];
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, request) => {
    if (!(url as string).endsWith('/keyservice')) return fetch(url, request);
    if (request?.body) heard.push(request.body);
    return new Response(keyService.hello());
  });
  await enterNumber(phone);
  await enterOtp(platform, phone);
  await dismiss(/Server key generation failed/);
  expect([heard, checkUserinfoPhoneNum(phone)]).toEqual([[], false]);
});

test.each(['ResponseCode', 'SignKey'])('keys without their %s activate nobody', async (member) => {
  const { phone } = platform.people.awa;
  platform.next('HsmGetEncryptionKey', { members: { [member]: '' } });
  await enterNumber(phone);
  await enterOtp(platform, phone);
  await dismiss(/Server key generation failed/);
  expect(checkUserinfoPhoneNum(phone)).toBe(false);
});

test.each([
  [1, /success/i, true],
  [Infinity, /went wrong/, false],
])(
  'with %d failed writes an activation succeeds only if it outlives a restart',
  async (count, alert, isKept) => {
    const { phone } = platform.people.awa;
    jest.spyOn(console, 'error').mockImplementation(() => {});
    await enterNumber(phone);
    failWrites(count);
    await enterOtp(platform, phone);
    await screen.findAllByText(alert);
    failWrites(0);
    expect(checkUserinfoPhoneNum(phone)).toBe(isKept);
    await openStore();
    expect(checkUserinfoPhoneNum(phone)).toBe(isKept);
    await press('OK');
  },
);
