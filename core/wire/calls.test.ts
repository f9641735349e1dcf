import { callPlatform, callProvider, callRegistration, operation } from './calls';
import { TCPConnection } from './native';
import { endsSession } from './replies';
import { setCurrentUserPhone } from '@/core/account/session';
import { ALGO_RSA, PORT, SOCKET_HOST } from '@/core/config';
import {
  checkExternalProducts,
  checkGoodSellProducts,
  checkInternalProducts,
  checkPersonalInfo,
  checkUserinfoPhoneNum,
  get_EncryptinKey,
  update_SessionID,
} from '@/core/data/database';
import { downloadMissing } from '@/core/data/dataSync';
import {
  ENC_KEY,
  getData,
  getSensitiveData,
  LOGIN_PHONE_NUMBER,
  setSensitiveData,
  storeDataInAsyncStorage,
} from '@/core/data/storage';
import { setOnline } from '@/tests/phone/network';
import { holdAnswerTo, type Platform, signIn, startPhone } from '@/tests/platform';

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

const balance = () => callPlatform(operation('GetBalance'));
/** Chromium does this when the connection breaks before the answer. */
function sendTwice() {
  const { fetch } = platform;
  globalThis.fetch = (async (url: string, request: RequestInit) => {
    await fetch(url, request);
    return fetch(url, request);
  }) as typeof globalThis.fetch;
}
/** Somebody in between keeps a reply, and gives it to the next request. */
async function replay() {
  const { fetch } = globalThis;
  let kept: Promise<string> | undefined;
  globalThis.fetch = async (...request) =>
    new Response(await (kept ??= fetch(...request).then((reply) => reply.text())));
  await balance();
}
const next = (how: Parameters<Platform['next']>[1]) => () => platform.next('GetBalance', how);

test.each<[string, () => unknown, string, string]>([
  ['a success', () => {}, 'answered', '000'],
  ['a sealed refusal', next({ code: '301' }), 'answered', '301'],
  ['a plain refusal, which proves nothing', next({ code: '301', plain: true }), 'unknown', '301'],
  ['the sealed reply to another request', replay, 'unknown', '100'],
  ['a plain success, which anybody could have written', next({ code: '000', plain: true }), 'unknown', '100'],
  ['a plain "099"', next({ code: '099', plain: true }), 'unknown', '100'],
  ['a plain "092"', next({ code: '092', plain: true }), 'unknown', '100'],
  ['an unreadable answer', next({ unreadable: '<html>' }), 'unknown', 'APPGENERAL999'],
  ['an answer without data', next({ unreadable: '{"ResponseCode":"000"}' }), 'unknown', 'APPGENERAL999'],
  ['a lost answer', next({ lost: true }), 'unknown', 'APPGENERAL999'],
  ['a request that the phone repeated by itself', sendTwice, 'unknown', 'APPGENERAL999'],
  ['another status', next({ status: 502 }), 'unknown', 'APPGENERAL999'],
  ['no connection', () => setOnline(false), 'notSent', 'APPGENERAL999'],
  ['a phone without keys', () => setCurrentUserPhone('0779999999'), 'notSent', 'APPGENERAL999'],
])('a call ends with %s', async (_, happens, outcome, ResponseCode) => {
  await happens();
  expect(await balance()).toMatchObject({ outcome, ResponseCode, ResponseDescription: expect.any(String) });
});

test('nothing is kept of a plain reply but its code and its words', async () => {
  const refusal = { ResponseCode: '500', ResponseDescription: 'Busy' };
  platform.next('GetBalance', { plain: true, members: { ...refusal, AccessID: 'FORGED' } });
  expect(await balance()).toEqual({ ...refusal, outcome: 'unknown', user: awa });
});

test("a key exchange that was overheard is of no use for the next: its answer doesn't open", async () => {
  const { answer } = platform.keyService;
  let overheard: string | undefined;
  jest.spyOn(platform.keyService, 'answer').mockImplementation((line) => (overheard ??= answer(line)));
  for (const ResponseCode of ['901', 'APPTCP999']) {
    const said = await TCPConnection.sendSocketRequest(SOCKET_HOST, PORT, ALGO_RSA, '{}', '');
    expect(JSON.parse(said)).toMatchObject({ ResponseCode });
  }
});

test('a call that nobody answers ends after 50 seconds', async () => {
  jest.useFakeTimers();
  platform.next('GetBalance', { late: 3_600_000 });
  const ended = jest.fn();
  void balance().then(ended);
  await jest.advanceTimersByTimeAsync(49_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ outcome: 'unknown' }));
});

test('what is typed cannot change the form that carries it', async () => {
  const Name = 'Fall & Fils+Data=100%41';
  const send = jest.spyOn(globalThis, 'fetch');
  await callRegistration({ Name });
  const pairs = [...new URLSearchParams(send.mock.lastCall?.[1]?.body as string)];
  expect(pairs.map(([name, value]) => [name, JSON.parse(value).Name])).toEqual([['Data', Name]]);
});

function keptOf(phone: string) {
  setCurrentUserPhone(phone);
  const tables = [checkExternalProducts, checkGoodSellProducts, checkInternalProducts, checkPersonalInfo];
  return [checkUserinfoPhoneNum(phone), ...tables.map((has) => has())];
}

test.each([
  { code: '105', plain: true },
  { code: '105' },
  { code: '123456789', plain: true },
  { code: '123456789' },
])('%j wipes the user whose call it was, and spares whoever is current by then', async (refusal) => {
  for (const phone of [moussa, awa]) {
    setCurrentUserPhone(phone);
    await downloadMissing();
  }
  await setSensitiveData(ENC_KEY, get_EncryptinKey());
  platform.next('GetBalance', refusal);
  const late = balance();
  setCurrentUserPhone(moussa);
  expect(await late).toMatchObject({ ResponseCode: refusal.code, user: awa });
  expect(keptOf(awa)).not.toContain(true);
  expect(keptOf(moussa)).not.toContain(false);
  expect([await getData(LOGIN_PHONE_NUMBER), await getSensitiveData(ENC_KEY)]).toEqual([null, null]);
  expect(await balance()).toMatchObject({ ResponseCode: '000', user: moussa });
});

test('a late refusal spares the number that has been activated anew, and concerns nobody', async () => {
  const arrive = holdAnswerTo(platform, 'GetBalance', { code: '105', plain: true });
  const late = balance();
  platform.next('GetSecurityQuestions', { code: '105' });
  await callPlatform(operation('GetSecurityQuestions'));
  await signIn(platform, platform.people.awa);
  await downloadMissing();
  await storeDataInAsyncStorage(LOGIN_PHONE_NUMBER, awa);
  arrive();
  expect(await late).toMatchObject({ ResponseCode: '105', user: null });
  expect(keptOf(awa)).not.toContain(false);
  expect(await getData(LOGIN_PHONE_NUMBER)).toBe(awa);
});

test('what an old session is refused concerns nobody, not even somebody whose number is not known yet', async () => {
  platform.next('GetBalance', { code: 'C03' });
  const late = balance();
  update_SessionID('newer', awa);
  setCurrentUserPhone('');
  expect(await late).toMatchObject({ ResponseCode: 'C03', user: null });
});

test('a wipe leaves the remembered number and key of another user', async () => {
  const key = get_EncryptinKey();
  await setSensitiveData(ENC_KEY, key);
  setCurrentUserPhone(moussa);
  platform.next('GetBalance', { code: '105' });
  await balance();
  expect([await getData(LOGIN_PHONE_NUMBER), await getSensitiveData(ENC_KEY)]).toEqual([awa, key]);
});

test('an outside provider can end the session too, and may shorten the name of its description', async () => {
  const refusal = { ResponseCode: 'C03', ResponseDesc: 'Log in again', user: 'somebody else' };
  globalThis.fetch = async () => new Response(JSON.stringify(refusal));
  const reply = await callProvider({ type: 'debitAccount', data: {} });
  expect(reply).toMatchObject({ ResponseDescription: 'Log in again', user: awa });
  expect(endsSession(reply)).toBe(true);
});
