import { keyFromBuild } from './encoding';
import { AESEncoder } from './native';
import {
  isAccepted,
  isObject,
  isTerminalGone,
  type Members,
  membersOf,
  PAID,
  parseJson,
  textsOf,
  withoutNulls,
} from './replies';
import { makeCommanRequestParams } from './transport';
import {
  AppVersionCode,
  LATITUDE,
  LONGITUDE,
  REQUEST_UNIQUE_ID,
  RESPONSE_CODE,
  RESPONSE_DESCRIPTION,
  SESSIONID,
} from './vocabulary';
import { CurrentUserPhone } from '@/core/account/session';
import { ALGO_AES, buildValue, FLAG_TO_ENCRYPT_QR } from '@/core/config';
import {
  getUserInfo,
  removeExternalsProducts,
  removeGoodSellProducts,
  removeInternalsProducts,
  removePersonalInfo,
  removeUserInfo,
} from '@/core/data/database';
import { forgetEncKey, getData, LOGIN_PHONE_NUMBER, removeDataFromKey } from '@/core/data/storage';
import { getRequestUniqueID } from '@/core/phone';

/** What a phone number needs to talk to the platform. It is read once, when a call starts, and goes with it. */
export interface Keys {
  phone: string;
  encryptionKey: string;
  signKey: string;
  activationCode: string;
  sessionID: string;
}

/** The keys of the current user; nothing when the number is not activated on this phone. */
export function currentKeys(): Keys | undefined {
  const row = getUserInfo();
  return (
    row && {
      phone: CurrentUserPhone,
      encryptionKey: row.encryption_key,
      signKey: row.sign_key,
      activationCode: row.activation_code,
      sessionID: row.sessionID,
    }
  );
}

const encrypt = (text: string, { encryptionKey, signKey }: Pick<Keys, 'encryptionKey' | 'signKey'>) =>
  AESEncoder.encrypt(text, ALGO_AES, encryptionKey, signKey);
const decrypt = (
  text: string,
  { encryptionKey, signKey }: Pick<Keys, 'encryptionKey' | 'signKey'>,
  request?: string,
) => AESEncoder.decrypt(text, ALGO_AES, encryptionKey, signKey, request);

const withSession = (request: Members, { sessionID }: Keys): Members => ({
  ...request,
  ...(sessionID && { [SESSIONID]: sessionID }),
});

/** A request with what every request tells, in the platform's order. */
const completed = (request: Members, keys: Keys): Members =>
  withSession(
    makeCommanRequestParams({ ...request, [AppVersionCode]: '', [REQUEST_UNIQUE_ID]: getRequestUniqueID() }),
    keys,
  );

export const makeEncryptedData = (request: Members, keys: Keys): string =>
  encrypt(JSON.stringify(completed(request, keys)), keys);

/** Seals a request that tells nothing but its session. */
export const EncryptedData = (request: Members, keys: Keys): string =>
  encrypt(JSON.stringify(withSession(request, keys)), keys);

/** As `makeEncryptedData`, before the phone number is activated here: such a request tells no position. */
export const makeEncryptedDataForSetUser = (request: Members, keys: Keys): string =>
  encrypt(JSON.stringify({ ...completed(request, keys), [LATITUDE]: '0.0', [LONGITUDE]: '0.0' }), keys);

/** Forgets all that this phone keeps for a number, but its points. What belongs to a newer activation stays. */
async function clearLocalUserData({ phone, encryptionKey }: Keys) {
  if ((getUserInfo(phone)?.encryption_key ?? encryptionKey) !== encryptionKey) return;
  removeExternalsProducts(phone);
  removeGoodSellProducts(phone);
  removeInternalsProducts(phone);
  removePersonalInfo(phone);
  removeUserInfo(phone);
  await forgetEncKey(encryptionKey);
  if ((await getData(LOGIN_PHONE_NUMBER)) === phone) await removeDataFromKey(LOGIN_PHONE_NUMBER);
}

interface Decoded {
  /** Whether it is the platform's answer to this request, beyond doubt. */
  isGenuine: boolean;
  members: Members;
}

interface Reading {
  /** The sealed request that it has to answer. */
  request: string;
  keepNulls?: boolean;
}

/**
 * Reads a reply of the sealed road. Anybody in between could have written a plain one: a refusal keeps only its code
 * and its words, which prove nothing, and a success counts as one with a wrong signature.
 */
export async function makeDecryptData(
  data: Members | string,
  keys: Keys,
  reading: Reading,
): Promise<Decoded | undefined> {
  const decoded =
    isObject(data) && !isAccepted(data, PAID)
      ? { isGenuine: false, members: textsOf(data, [RESPONSE_CODE, RESPONSE_DESCRIPTION]) }
      : unsealed(isObject(data) ? '' : data, keys, reading);
  if (decoded && isTerminalGone(decoded.members)) await clearLocalUserData(keys);
  return decoded;
}

function unsealed(data: string, keys: Keys, { request, keepNulls }: Reading): Decoded | undefined {
  const { isGenuine, text } = decrypt(data, keys, request);
  const members = parseJson(text, keepNulls ? undefined : withoutNulls);
  return isObject(members) ? { isGenuine, members } : undefined;
}

/** The same while credentials are being set, when the number has no rows yet that could be lost. */
export const makeDecryptDataForSetUser = makeDecryptData;

// --- QR codes and NFC tags, which every phone of a build can read --------------------------------

export const getEncryptionKey = (): string => keyFromBuild(buildValue('ENCRYPTION_KEY'));
export const getSignKey = (): string => keyFromBuild(buildValue('SIGN_KEY'));
const sharedKeys = () => ({ encryptionKey: getEncryptionKey(), signKey: getSignKey() });

/** Seals what a QR code says, an object, or what a tag says, a text. */
export const EncryptedDataForQR_AND_NFCData = (data: unknown, kind: string): string =>
  encrypt(kind === FLAG_TO_ENCRYPT_QR ? JSON.stringify(data) : String(data), sharedKeys());

/** What a scanned QR code says, or a refusal with code and description. */
export const DecryptQR = (code: string): Members => membersOf(decrypt(code, sharedKeys()).text);

/** What a tag says, or a refusal as JSON. */
export function makeDecryptDataForQR(tag: string): string {
  const { text } = decrypt(tag, sharedKeys());
  const content = parseJson(text, withoutNulls);
  return isObject(content) ? JSON.stringify(content) : text;
}
