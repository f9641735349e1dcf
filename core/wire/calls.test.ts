import { callPlatform, callProvider, operation } from './calls';
import { endsSession } from './replies';
import { setCurrentUserPhone } from '@/core/account/session';
import { checkUserinfoPhoneNum } from '@/core/data/database';
import { getData, LOGIN_PHONE_NUMBER, storeDataInAsyncStorage } from '@/core/data/storage';
import { setOnline } from '@/tests/phone/network';
import { type Platform, signIn, startPhone } from '@/tests/platform';

let platform: Platform;
let awa: string;
let moussa: string;

beforeEach(async () => {
  platform = await startPhone();
  const people = Object.values(platform.people).filter(({ kind }) => kind === 'subscriber');
  const [first, second] = people.filter(({ password }) => password);
  if (!first || !second) throw new Error('The sandbox has too few subscribers');
  [awa, moussa] = [first.phone, second.phone];
  await signIn(platform, second);
  await signIn(platform, first);
  await storeDataInAsyncStorage(LOGIN_PHONE_NUMBER, awa);
});
afterEach(() => setOnline(true));

const balance = () => callPlatform(operation('GetBalance'));
/** Chromium does this when the connection breaks before the answer. */
function sendTwice() {
  const { fetch } = platform;
  globalThis.fetch = (async (url: string, request: RequestInit) => {
    await fetch(url, request);
    return fetch(url, request);
  }) as typeof globalThis.fetch;
}
const next = (how: Parameters<Platform['next']>[1]) => () => platform.next('GetBalance', how);

test.each([
  ['a success', () => {}, 'answered', '000'],
  ['a sealed refusal', next({ code: '301' }), 'answered', '301'],
  ['a plain refusal', next({ code: '301', plain: true }), 'answered', '301'],
  ['a plain success, which anybody could have written', next({ code: '000', plain: true }), 'unknown', '100'],
  ['an unreadable answer', next({ unreadable: '<html>' }), 'unknown', 'APPGENERAL999'],
  ['an answer without data', next({ unreadable: '{"ResponseCode":"000"}' }), 'unknown', 'APPGENERAL999'],
  ['a lost answer', next({ lost: true }), 'unknown', 'APPGENERAL999'],
  ['a request that the phone repeated by itself', sendTwice, 'unknown', 'APPGENERAL999'],
  ['another status', next({ status: 502 }), 'unknown', 'APPGENERAL999'],
  ['no connection', () => setOnline(false), 'notSent', 'APPGENERAL999'],
  ['a phone without keys', () => setCurrentUserPhone('0779999999'), 'notSent', 'APPGENERAL999'],
])('a call ends with %s', async (_, happens, outcome, ResponseCode) => {
  happens();
  expect(await balance()).toMatchObject({ outcome, ResponseCode, ResponseDescription: expect.any(String) });
});

test('a late reply acts on the user whose call it was, not on whoever is current by then', async () => {
  platform.next('GetBalance', { code: '105', plain: true });
  const late = balance();
  setCurrentUserPhone(moussa);
  expect(await late).toMatchObject({ ResponseCode: '105', user: awa });
  expect([checkUserinfoPhoneNum(awa), checkUserinfoPhoneNum(moussa)]).toEqual([false, true]);
  expect(await getData(LOGIN_PHONE_NUMBER)).toBeNull();
  expect(await balance()).toMatchObject({ ResponseCode: '000', user: moussa });
});

test('an outside provider can end the session too, and may shorten the name of its description', async () => {
  const refusal = { ResponseCode: 'C03', ResponseDesc: 'Log in again', user: 'somebody else' };
  globalThis.fetch = async () => new Response(JSON.stringify(refusal));
  const reply = await callProvider({ type: 'debitAccount', data: {} });
  expect(reply).toMatchObject({ ResponseDescription: 'Log in again', user: awa });
  expect(endsSession(reply)).toBe(true);
});
