/*
 * Talks to the platform as an app does: open registration requests first, then a key exchange,
 * then sealed requests that carry a session. The helpers build on each other in that order, and
 * activate hands back a call function that holds the keys and the session for the rest of a test.
 * Further tests hold the sample people, the service catalogue and the printed hints against what
 * the app builds offer, and check the messages about faulty control orders.
 */
import { constants, createPublicKey, publicEncrypt, randomBytes } from 'node:crypto';

import kovalta from '../builds/kovalta';
import kovaltaAgent from '../builds/kovalta-agent';
import pinemarMerchant from '../builds/pinemar-merchant';
import quorelMerchant from '../builds/quorel-merchant';
import quorelNfc from '../builds/quorel-nfc';
import sarkaAgent from '../builds/sarka-agent';
import { AppUserTypeEnum, internalServiceOrder } from '../core/enums';
import { open, seal } from '../core/wire/cipher';
import { faultIn } from './control';
import { createPlatform, type Platform } from './platform';
import { catalogue } from './world/catalogue';
import { samplePeople } from './world/people';

type Members = Record<string, unknown>;

/**
 * The number of the sample person fatou, whose record the tests change directly and then see
 * through the replies.
 */
const phone = '0770000005';
const device = { Phone: phone, TerminalType: '002', TerminalInfo: 'A test', UserType: '2' };

/**
 * Shared by the whole file, so that no two requests carry the same RequestUniqueID.
 */
let lastNumber = 0;
const common = () => ({
  AppVersionCode: '1',
  RequestUniqueID: ++lastNumber,
  Mac: '',
  Latitude: '14.6928',
  Longitude: '-17.4467',
  RequestLanguage: 'en',
});

/**
 * Returns the Data member of the reply as it came: JSON text on the registration road, sealed text
 * on the other.
 */
async function post(platform: Platform, road: string, body: string) {
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const reply = await platform.fetch(`http://sandbox/${road}`, { method: 'POST', headers, body });
  return (await reply.json()).Data;
}

const register = async (platform: Platform, MethodName: string, members: Members) =>
  JSON.parse(
    await post(
      platform,
      'selfregistration',
      `Data=${JSON.stringify({ MethodName, ...members, ...common() })}`,
    ),
  );

/**
 * Fetches the two lasting keys. The service's public key wraps a fresh secret, the secret seals
 * the request, and the same secret opens the answer. A refusal comes back sealed as well, so
 * callers can compare its code like that of any reply.
 */
function exchangeKeys({ keyService }: Platform, ActivationRequestID: string, ActivationCode: string) {
  const { modulusBytes: n, exponentBytes: e } = JSON.parse(keyService.hello());
  const key = createPublicKey({ key: { kty: 'RSA', n, e }, format: 'jwk' });
  const secret = randomBytes(32);
  // The 32 random bytes are cut into two keys of 16, which take the same places in seal and open
  // as EncryptionKey and SignKey do later.
  const keys = [secret.subarray(0, 16).toString('base64'), secret.subarray(16).toString('base64')] as const;
  const wrapped = publicEncrypt({ key, padding: constants.RSA_PKCS1_PADDING }, secret).toString('base64url');
  const request = { MethodName: 'HsmGetEncryptionKey', Phone: phone, ActivationRequestID, ActivationCode };
  // Two parts joined by a dot: the wrapped secret, then the request sealed with it.
  const requestData = `${wrapped}.${seal(JSON.stringify(request), ...keys)}`;
  const answer = JSON.parse(keyService.answer(JSON.stringify({ requestData })));
  return JSON.parse(open(answer.requestData, ...keys) ?? '');
}

/** Activates a phone. The result sends sealed requests, and keeps the session of the latest login. */
async function activate(platform: Platform) {
  // The steps cannot be swapped: the password needs its OTPRequestID, the key exchange needs the
  // activation's ID and code, and sealed calls need the keys.
  const { OTPRequestID } = await register(platform, 'GenerateActivationOTP', device);
  const otp = { OTPRequestID, OTP: platform.otpOf(phone), RefreshedToken: '' };
  const activation = await register(platform, 'ValidateActivationOTP', { ...device, ...otp });
  const { ActivationCode, ActivationRequestID } = activation;
  const { EncryptionKey, SignKey } = exchangeKeys(platform, ActivationRequestID, ActivationCode);
  let { SessionID } = activation;

  // The parameter to sends the request to another platform with the same keys and session, which
  // the restart test needs.
  async function call(MethodName: string, members: Members = {}, to = platform): Promise<Members> {
    // The given members come last, so a test can override anything set before them.
    const request = { MethodName, function: MethodName, ...common(), SessionID, ...members };
    const sealed = seal(JSON.stringify(request), EncryptionKey, SignKey);
    const data = await post(to, 'securerest', `ActivationCode=${ActivationCode}&Data=${sealed}`);
    const reply = JSON.parse(open(data, EncryptionKey, SignKey, sealed) ?? '');
    // Logging in brings a new session; replies without a SessionID leave the present one in use.
    SessionID = reply.SessionID ?? SessionID;
    return reply;
  }
  return { activation, OTPRequestID, call };
}

const done = expect.objectContaining({ ResponseCode: '000' });
const refused = (code: string) => expect.objectContaining({ ResponseCode: code });
const secrets = { LoginPin: '246813', MPin: '2468', Questions: { '1': 'Palm Road', '3': 'Thies' } };
const login = { LoginPin: '246813', RefreshedToken: '' };

test('a customer activates a phone, logs in and reads the balance, also after a restart', async () => {
  const platform = createPlatform();
  platform.people.fatou.balance = '30.05';
  platform.people.fatou.held = '0.10';

  const { activation, OTPRequestID, call } = await activate(platform);
  expect(activation).toMatchObject({ MPinSet: '0', LoginPinSet: '0', QuestionSet: '0' });
  expect(await call('SetUserCredentialDetails', { ...secrets, OTPRequestID })).toEqual(done);
  // Setting the credentials is not a login, so the balance is refused until ValidateLoginPin has
  // succeeded.
  expect(await call('GetBalance')).toEqual(refused('C03'));
  expect(await call('ValidateLoginPin', login)).toEqual(done);

  // The new platform gets nothing but the memory of the old one. The old keys and session still
  // work on it, so these are part of that memory.
  const restarted = createPlatform({ memory: platform.memory() });
  // The held 0.10 is taken off what is available, 30.05 less 0.10, but not off the balance.
  expect(await call('GetBalance', {}, restarted)).toMatchObject({
    Balance: '30.05',
    AvaliableBalance: '29.95',
  });
});

test('refuses wrong secrets, and requests that are not as they should be', async () => {
  const platform = createPlatform();
  Object.assign(platform.people.fatou, { password: '246813', mpin: '2468' });
  const { activation, call } = await activate(platform);
  const { ActivationRequestID, ActivationCode } = activation;
  // activate has already exchanged keys with this code, and a second exchange is refused.
  expect(exchangeKeys(platform, ActivationRequestID, ActivationCode)).toEqual(refused('105'));
  expect(await call('ValidateLoginPin', { ...login, LoginPin: '246814' })).toEqual(refused('204'));
  expect(await call('ValidateLoginPin', login)).toEqual(done);

  expect(await call('ChangeMPin', { OldMPin: '1111', MPin: '8642' })).toEqual(refused('205'));
  // A member too few and, in the next call, a member too many are refused with the same code.
  expect(await call('ChangeMPin', { OldMPin: '2468' })).toEqual(refused('902'));
  expect(await call('ChangeMPin', { OldMPin: '2468', MPin: '8642', Phone: phone })).toEqual(refused('902'));
  expect(platform.people.fatou.mpin).toBe('2468');
});

test('offers every kind of account the services that the app has for it', () => {
  // The app's enum is keyed by kind, and these two kinds are given the number of the kind they are
  // shown as.
  const appKinds = {
    ...AppUserTypeEnum,
    childWallet: AppUserTypeEnum.subscriber,
    cardAgent: AppUserTypeEnum.agent,
  };
  for (const person of Object.values(samplePeople())) {
    const { InternalModuleID } = Object(catalogue['0']?.(person, 'en').ServiceList);
    const shown = internalServiceOrder(appKinds[person.kind]).map(String);
    // The kind stands on both sides so that a failure names the account. As sets, the services may
    // differ in order but not in content.
    expect([person.kind, new Set(InternalModuleID)]).toEqual([person.kind, new Set(shown)]);
  }
});

/**
 * Gathers the names from the three catalogue types for all sample people. Types or columns that a
 * person lacks add nothing.
 */
const serviceNames = (language: string) =>
  Object.values(samplePeople()).flatMap((person) => {
    const lists = ['0', '1', '2'].flatMap((type) => Object.values(catalogue[type]?.(person, language) ?? {}));
    const columns = ['ModuleName', 'ServiceName', 'SystemModuleName', 'SystemServiceName'];
    return lists.flatMap((list) => columns.flatMap((column) => Object(list)[column] ?? []));
  });

test('has a French name for every service and module', () => {
  const english = new Set(serviceNames('en'));
  // Guards the next check, which would pass without meaning if no English names had been gathered.
  expect(english).toContain('Airtime');
  // A French name that is the same as some English one counts as untranslated.
  expect(new Set(serviceNames('fr').filter((name) => english.has(name)))).toEqual(new Set());
});

test.each([
  ['subscribers', kovalta, ['awa', 'moussa', 'binta', 'idrissa', 'kine', 'fatou', 'ousmane', '770000009']],
  ['agents without a password', sarkaAgent, ['mariam', 'sekou']],
  ['agents who prepare tags', quorelNfc, ['yacine']],
])('lists for %s only the accounts that can log in, the samples first', (_, build, names) => {
  const platform = createPlatform();
  // JavaScript lists keys that look like whole numbers before others, so this added account comes
  // first among the people. The test expects it last, after the samples.
  platform.people['770000009'] = { ...platform.people.fatou, phone: '770000009' };
  // Picks the numbers that open an indented line, which is where the hints print the accounts.
  const listed = platform.hints(build).match(/(?<=^ +)\d+/gm);
  expect(listed).toEqual(names.map((name) => platform.people[name]?.phone));
});

test.each([
  ['subscribers', kovalta, ['questions', 'Loans', 'Wari']],
  ['agents', kovaltaAgent, ['questions', 'Wari', 'Token']],
  ["the operator's merchants", quorelMerchant, ['questions', 'SENELEC', 'Voucher']],
  ['merchants who sign up without questions', pinemarMerchant, ['questions', 'Voucher']],
  ['agents without a password', sarkaAgent, ['Wari', 'Token']],
  ['agents who prepare tags', quorelNfc, ['questions']],
])('tells %s only of samples that their build can use', (_, build, topics) => {
  const told = createPlatform().hints(build);
  // Comparing sets catches both a topic that is absent and one that this build cannot use.
  expect(new Set(told.match(/questions|Loans|Wari|Token|SENELEC|Voucher/g))).toEqual(new Set(topics));
});

// An empty message means that the order is good. The faulty ones must be named: an unknown
// operation in quotes, and members that are unknown or of the wrong type, such as late given as
// text.
test.each([
  ['SendMoney', { lost: true, members: { Balance: '' } }, /^$/],
  ['HsmGetEncryptionKey', { code: '900' }, /^$/],
  ['GetElectricityBillList', { late: 5000 }, /^$/],
  ['SendMony', { lost: true }, /"SendMony"/],
  ['SendMoney', { lots: true, late: '5000' }, /late, lots/],
])('says what is wrong with an order for %s: %p', (operation, how, fault) => {
  expect(faultIn(operation, how)).toMatch(fault);
});
