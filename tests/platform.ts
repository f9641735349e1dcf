import { setUpNativeModules } from '@/app/nativeModules';
import { setCurrentUserPhone } from '@/core/account/session';
import { AccessType, ALGO_RSA, PORT, SOCKET_HOST, TerminalType } from '@/core/config';
import { add_UserDetails, openStore, update_SessionID } from '@/core/data/database';
import { getRequestUniqueID } from '@/core/phone';
import { callPlatform, callRegistration, operation } from '@/core/wire/calls';
import { TCPConnection } from '@/core/wire/native';
import { textOf } from '@/core/wire/replies';
import { terminalInfo } from '@/device/info';
import { loadKeys } from '@/sandbox/keys';
import { createPlatform, type NextAnswer, type Platform } from '@/sandbox/platform';
import { clearBlobs } from '@/tests/phone/browserBlobs';
import { setOnline } from '@/tests/phone/network';

export type { Platform };

/** A phone that has never seen the app, and a platform for it. */
export async function startPhone(): Promise<Platform> {
  clearBlobs();
  setOnline(true);
  await openStore();
  setUpNativeModules();
  const platform = createPlatform({ keys: loadKeys('.local') });
  globalThis.fetch = platform.fetch as typeof fetch;
  return platform;
}

/** Activates a sample account on this phone and logs it in, without a screen. */
export async function signIn(platform: Platform, { phone, password }: { phone: string; password?: string }) {
  const device = { Phone: phone, TerminalType, TerminalInfo: terminalInfo, UserType: AccessType };
  const { OTPRequestID } = await callRegistration({
    MethodName: 'GenerateActivationOTP',
    RequestUniqueID: getRequestUniqueID(),
    ...device,
  });
  const activation = await callRegistration({
    MethodName: 'ValidateActivationOTP',
    ...device,
    OTPRequestID,
    OTP: platform.otpOf(phone),
    RefreshedToken: '',
    RequestUniqueID: getRequestUniqueID(),
  });
  const { ActivationCode, ActivationRequestID } = activation;
  const request = { MethodName: 'HsmGetEncryptionKey', Phone: phone, ActivationRequestID, ActivationCode };
  const keys = JSON.parse(
    await TCPConnection.sendSocketRequest(
      SOCKET_HOST,
      PORT,
      ALGO_RSA,
      JSON.stringify(request),
      'HsmGetEncryptionKey',
    ),
  );
  add_UserDetails(phone, {
    encryption_key: keys.EncryptionKey,
    sign_key: keys.SignKey,
    activation_code: textOf(ActivationCode),
    sessionID: '',
    language: 'en',
  });
  setCurrentUserPhone(phone);
  const login = await callPlatform(operation('ValidateLoginPin', { LoginPin: password, RefreshedToken: '' }));
  update_SessionID(textOf(login.SessionID), phone);
}

function delay() {
  let arrive: () => void;
  return { late: new Promise<void>((resolve) => (arrive = resolve)), arrive: () => arrive() };
}

/** Holds back the answer to the next request, which the platform has carried out. Returns how to let it arrive. */
export function holdNextAnswer(): () => void {
  const { fetch } = globalThis;
  const { late, arrive } = delay();
  globalThis.fetch = async (...request) => {
    globalThis.fetch = fetch;
    return fetch(...request).finally(() => late);
  };
  return arrive;
}

/** The same for the next request of one operation, whatever is sent before it. */
export function holdAnswerTo(platform: Platform, method: string, how?: NextAnswer): () => void {
  const { late, arrive } = delay();
  platform.next(method, { ...how, late });
  return arrive;
}
