import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';

import { open, seal } from './cipher';
import { base64ToBytes, bytesToBase64, bytesToBase64Url, textToBytes } from './encoding';
import { membersOf, textOf } from './replies';
import { type PublicKey, rsaEncrypt } from './rsa';
import { buildValue, HOST } from '@/core/config';
import { printDebugLog } from '@/core/log';
import { talkToKeyService } from '@/device/connection/keyService';

/*
 * The two modules that seal messages and fetch a user's keys. They have no names and texts of their own: the
 * app hands them over at start.
 */
const given = {
  responseCode: '',
  responseDescription: '',
  methodName: '',
  requestData: '',
  exponentBytes: '',
  modulusBytes: '',
  connectionFailureCode: '',
  clientKeyFailed: '',
  serverKeyFailed: '',
  connectionFailed: '',
  signatureMismatch: '',
  invalidQRCode: '',
};
const setter = (name: keyof typeof given) => (value: string) => void (given[name] = value);

const failure = (code: string, text: string) =>
  JSON.stringify({ [given.responseCode]: code, [given.responseDescription]: text });

const mismatchCode = '100';

export const AESEncoder = {
  setStrResponseCode: setter('responseCode'),
  setStrResponseDescription: setter('responseDescription'),
  setStrClientServerSignatureMistmatched: setter('signatureMismatch'),
  setInvalidQRCode: setter('invalidQRCode'),

  encrypt: (text: string, _algorithm: string, encryptionKey: string, signKey: string): string =>
    seal(text, encryptionKey, signKey),

  /** The text that was sealed with these keys, or else a failure as JSON. A QR code or a tag answers no request. */
  decrypt(
    text: string,
    _algorithm: string,
    encryptionKey: string,
    signKey: string,
    request?: string,
  ): Decrypted {
    const opened = open(text, encryptionKey, signKey, request);
    return opened === undefined
      ? {
          isGenuine: false,
          text: failure(mismatchCode, request ? given.signatureMismatch : given.invalidQRCode),
        }
      : { isGenuine: true, text: opened };
  },
};

interface Decrypted {
  isGenuine: boolean;
  text: string;
}

const exchangeTimeout = 15_000;

export const TCPConnection = {
  setStrResponseCode: setter('responseCode'),
  setStrMethodName: setter('methodName'),
  setStrRequestData: setter('requestData'),
  setStrResponseDescription: setter('responseDescription'),
  setStrExponentBytes: setter('exponentBytes'),
  setStrModulusBytes: setter('modulusBytes'),
  setStrTCPFailCode: setter('connectionFailureCode'),
  setStrClientKeyFail: setter('clientKeyFailed'),
  setStrServerKeyFail: setter('serverKeyFailed'),
  setStrConnectionFail: setter('connectionFailed'),

  /** Sends a request under fresh keys that only the key service can read. Answers in JSON, failures too. */
  async sendSocketRequest(host: string, port: number, _algorithm: string, request: string, method: string) {
    const fail = (text: string) => failure(given.connectionFailureCode, text);
    const secret = freshSecret();
    if (!secret) return fail(given.clientKeyFailed);

    const keys = [bytesToBase64(secret.subarray(0, 16)), bytesToBase64(secret.subarray(16))] as const;
    const ask = (greeting: string) => {
      const server = readServerKey(greeting);
      if (!server) return undefined;
      const sealedKeys = bytesToBase64Url(rsaEncrypt(server, secret));
      return JSON.stringify({
        [given.methodName]: method,
        [given.requestData]: `${sealedKeys}.${seal(request, ...keys)}`,
      });
    };
    try {
      const line = await talkToKeyService({ host, port, bridge: `${HOST}/keyservice` }, ask, exchangeTimeout);
      const answer = membersOf(line)[given.requestData];
      return open(textOf(answer), ...keys) ?? fail(given.serverKeyFailed);
    } catch {
      return fail(given.connectionFailed);
    }
  },
};

function freshSecret(): Uint8Array | undefined {
  try {
    return randomBytes(32);
  } catch {
    return undefined;
  }
}

/** The public key of the key service; nothing when the greeting is not that of the service this build knows. */
function readServerKey(greeting: string): PublicKey | undefined {
  const members = membersOf(greeting);
  const modulus = textOf(members[given.modulusBytes]);
  const exponent = textOf(members[given.exponentBytes]);
  const fingerprint = bytesToHex(sha256(textToBytes(`${modulus}.${exponent}`)));
  const expected = buildValue('KEY_SERVICE_FINGERPRINT');
  if (fingerprint !== expected) {
    printDebugLog(`The key service has the fingerprint ${fingerprint}, and the build expects ${expected}.`);
    return undefined;
  }
  return { modulus: base64ToBytes(modulus), exponent: base64ToBytes(exponent) };
}
