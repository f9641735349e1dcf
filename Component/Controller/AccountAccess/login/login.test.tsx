import { act, fireEvent, screen } from '@testing-library/react-native';

import { logIn } from './login';
import { setCurrentUserPhone } from '@/core/account/session';
import { checkExternalProducts, checkPersonalInfo, checkUserinfoPhoneNum } from '@/core/data/database';
import { resetTo } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { keyValue } from '@/device/storage/keyValue';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  expectNoAlert,
  openApp,
  openHome,
  press,
  settle,
  type,
  where,
} from '@/tests/app';
import { holdAnswerTo, holdNextAnswer, type Platform, signIn, startPhone } from '@/tests/platform';

const [awa, moussa, password] = ['770000001', '770000002', '135790'];
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
});

async function submit(phone: string, secret = password) {
  await type('Registered Mobile Number', phone);
  await type('Password', secret);
  await press('LOGIN');
}

test('the late answer to an abandoned login leaves the session of the next one alone', async () => {
  await signIn(platform, platform.people.awa);
  await openApp();
  const arrive = holdNextAnswer();
  await submit(awa);
  await backWhileWaiting();
  await press('LOGIN');
  await arriveAt('HomeScreen');
  arrive();
  await settle();
  expect(await callPlatform(operation('GetBalance'))).toMatchObject({ ResponseCode: '000' });
});

const follow = async (link: string | RegExp) => fireEvent.press(await screen.findByText(link));

test.each([
  ['types another number', 'LoginScreen', () => type('Registered Mobile Number', moussa)],
  ['activates another number', 'KYCDetailsScreen', () => follow(/ACTIVATE/i)],
  ['signs up', 'SelfSignup', () => follow('REGISTER')],
])('whoever %s is not disturbed when an abandoned login ends its registration', async (_, route, move) => {
  await signIn(platform, platform.people.awa);
  await openApp();
  const arrive = holdAnswerTo(platform, 'ValidateLoginPin', { code: '105' });
  await submit(awa);
  await backWhileWaiting();
  await move();
  arrive();
  await expectNoAlert();
  expect([where(), checkUserinfoPhoneNum(awa)]).toEqual([route, false]);
  if (route === 'LoginScreen') screen.getByDisplayValue(moussa);
});

test('a number that is too long is refused, but not the one that the phone remembers', async () => {
  const long = '7700000010000';
  await openApp();
  await submit(long);
  await dismiss('Enter Registered Mobile Number');

  await keyValue.setItem('LoginPhoneNumber', long);
  await act(async () => resetTo('LoginScreen'));
  await screen.findByDisplayValue('*********0000');
  await type('Password', password);
  await press('LOGIN');
  expect(await screen.findByRole('button', { name: 'YES' })).toBeOnTheScreen();
  await keyValue.removeItem('LoginPhoneNumber');
});

test('after a login the number lies open on the phone, but no secret', async () => {
  await signIn(platform, platform.people.awa);
  await openApp();
  await submit(awa);
  await arriveAt('HomeScreen');
  const stored = JSON.stringify(await keyValue.multiGet(await keyValue.getAllKeys()));
  expect(stored).toContain(awa);
  expect(stored).not.toContain(password);
});

test.each([
  ['before it is sent', 0],
  ['while it is answered', 1],
  ['during its download', 2],
])('a login that is abandoned for another number %s fetches and stores no more', async (_, requests) => {
  await signIn(platform, platform.people.moussa);
  await signIn(platform, platform.people.awa);
  const { fetch } = globalThis;
  let sent = 0;
  globalThis.fetch = (...request) => {
    if (++sent === requests) setCurrentUserPhone(moussa);
    return fetch(...request);
  };
  const login = logIn(awa, password);
  if (requests === 0) setCurrentUserPhone(moussa);
  expect([await login, sent]).toEqual([undefined, requests]);
  for (const phone of [awa, moussa]) {
    setCurrentUserPhone(phone);
    expect([checkExternalProducts(), checkPersonalInfo()]).toEqual([false, false]);
  }
});

test.each([
  ['a login', () => signIn(platform, platform.people.awa), async () => {}],
  ['an activation', async () => {}, () => press('YES')],
])('whoever corrects the number during %s stays at the login', async (_, prepare, agree) => {
  await prepare();
  await openApp();
  const arrive = holdNextAnswer();
  await submit(awa);
  await agree();
  await backWhileWaiting();
  await type('Registered Mobile Number', moussa);
  arrive();
  await settle();
  expect(where()).toBe('LoginScreen');
});

test('after Log Out neither a wrong password nor an old reply opens the wallet', async () => {
  await openHome(platform, platform.people.awa);
  const answers = jest.spyOn(globalThis, 'fetch');
  const read = jest.spyOn(Response.prototype, 'text');
  await callPlatform(operation('GeneratePinOTP'));
  const recorded: string = await read.mock.results[0]?.value;
  read.mockRestore();

  await press('Menu');
  await press(/Log Out/);
  await arriveAt('LoginScreen');
  expect(screen.queryByText('CHECK BALANCE', { includeHiddenElements: true })).toBeNull();
  answers.mockResolvedValueOnce(new Response(recorded));
  await submit(awa, '802468');
  await dismiss(/signature/);
  expect(where()).toBe('LoginScreen');
});
