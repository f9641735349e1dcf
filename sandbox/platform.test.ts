import { constants, createPublicKey, publicEncrypt, randomBytes } from 'node:crypto';

import { open, seal } from '../core/cipher';
import { createPlatform } from './platform';

type Members = Record<string, unknown>;

/** A phone that speaks to a platform of its own. */
function takePhone(phone: string, userType = '2') {
  const platform = createPlatform();
  let number = 0;
  const post = async (road: string, body: string) => {
    const reply = await platform.fetch(`http://sandbox/${road}`, { method: 'POST', body });
    return (await reply.json()).Data;
  };
  const common = () => ({
    AppVersionCode: '1',
    RequestUniqueID: ++number,
    Mac: '',
    Latitude: '14.6928',
    Longitude: '-17.4467',
    RequestLanguage: 'en',
  });
  const register = async (MethodName: string, members: Members = {}): Promise<Record<string, string>> => {
    const request = { MethodName, ...members, ...common() };
    return JSON.parse(await post('selfregistration', `Data=${JSON.stringify(request)}`));
  };
  const terminal = { TerminalType: '002', TerminalInfo: 'A test', UserType: userType };
  const known: Record<string, string> = {};

  async function activate() {
    const { OTPRequestID = '' } = await register('GenerateActivationOTP', { Phone: phone, ...terminal });
    const otp = { Phone: phone, OTPRequestID, OTP: platform.otpOf(phone), RefreshedToken: '' };
    const activation = await register('ValidateActivationOTP', { ...otp, ...terminal });
    Object.assign(known, activation, exchangeKeys(activation), { OTPRequestID });
    return activation;
  }

  function exchangeKeys({ ActivationRequestID, ActivationCode }: Record<string, string>) {
    const { modulusBytes: n, exponentBytes: e } = JSON.parse(platform.keyService.hello());
    const key = createPublicKey({ key: { kty: 'RSA', n, e }, format: 'jwk' });
    const secret = randomBytes(32);
    const keys = [secret.subarray(0, 16), secret.subarray(16)].map((half) => half.toString('base64'));
    const [encryptionKey = '', signKey = ''] = keys;
    const wrapped = publicEncrypt({ key, padding: constants.RSA_PKCS1_PADDING }, secret).toString(
      'base64url',
    );
    const request = { MethodName: 'HsmGetEncryptionKey', Phone: phone, ActivationRequestID, ActivationCode };
    const sealed = seal(JSON.stringify(request), encryptionKey, signKey);
    const line = JSON.stringify({ MethodName: request.MethodName, requestData: `${wrapped}.${sealed}` });
    const { requestData } = JSON.parse(platform.keyService.answer(line));
    return JSON.parse(open(requestData, encryptionKey, signKey) ?? '');
  }

  async function call(MethodName: string, members: Members = {}): Promise<Members> {
    const { EncryptionKey = '', SignKey = '', ActivationCode = '', SessionID } = known;
    const request = { MethodName, function: MethodName, ...common(), SessionID, ...members };
    const data = await post(
      'securerest',
      `ActivationCode=${ActivationCode}&Data=${seal(JSON.stringify(request), EncryptionKey, SignKey)}`,
    );
    const reply = typeof data === 'string' ? JSON.parse(open(data, EncryptionKey, SignKey) ?? '') : data;
    if (reply.SessionID) known.SessionID = reply.SessionID;
    return reply;
  }

  return { platform, activate, call, known };
}

test('a new customer activates a phone, chooses the secrets and logs in with them', async () => {
  const { platform, activate, call, known } = takePhone('0770000005');
  platform.people.fatou.balance = '30.05';
  platform.people.fatou.held = '0.10';
  expect(await activate()).toMatchObject({ MPinSet: '0', LoginPinSet: '0', QuestionSet: '0' });

  const secrets = { LoginPin: '246813', MPin: '2468', Questions: { '1': 'Palm Road', '3': 'Thies' } };
  const { OTPRequestID } = known;
  expect(await call('SetUserCredentialDetails', { ...secrets, OTPRequestID })).toMatchObject({
    ResponseCode: '000',
  });
  expect(await call('GetBalance')).toMatchObject({ ResponseCode: 'C03' });
  expect(await call('ValidateLoginPin', { LoginPin: '246813', RefreshedToken: '' })).toMatchObject({
    ResponseCode: '000',
  });
  expect(await call('GetBalance')).toMatchObject({
    Balance: '30.05',
    AvaliableBalance: '29.95',
    PocketBalance: [],
  });
});
