import { constants, createHash, createPublicKey, privateDecrypt, randomBytes } from 'node:crypto';

import { open, seal } from '../core/wire/cipher.ts';
import { filled, keyOperation, must, type Reply } from './operation.ts';

const newKey = () => randomBytes(16).toString('base64');

export const keyTable = {
  HsmGetEncryptionKey: keyOperation(
    { Phone: filled, ActivationRequestID: filled, ActivationCode: filled },
    ({ Phone, ActivationRequestID, ActivationCode }, { world }) => {
      const terminal = world.terminals[ActivationCode];
      must(terminal?.phone === Phone && terminal.requestID === ActivationRequestID, 'notActivated');
      // The members have travelled in the clear, so whoever asks again may be somebody else.
      must(!terminal.keys, 'notActivated');
      const [EncryptionKey, SignKey] = [newKey(), newKey()];
      terminal.keys = [EncryptionKey, SignKey];
      return { EncryptionKey, SignKey };
    },
  ),
};

/** The public half of the service's key pair: the line with which it greets. */
export function greeting(serviceKey: string) {
  const { n: modulusBytes, e: exponentBytes } = createPublicKey(serviceKey).export({ format: 'jwk' });
  return { modulusBytes, exponentBytes };
}

/** By this an app recognises the service. */
export function fingerprintOf(serviceKey: string): string {
  const { modulusBytes, exponentBytes } = greeting(serviceKey);
  return createHash('sha256').update(`${modulusBytes}.${exponentBytes}`).digest('hex');
}

/**
 * Answers one line. The app has made up the keys of the exchange and wrapped them with the public key; whoever
 * wraps something else gets an answer under keys that nobody knows.
 */
export function answerLine(line: string, serviceKey: string, answer: (request: Reply) => Reply): string {
  const { requestData }: { requestData: string } = JSON.parse(line);
  const [wrapped = '', sealed = ''] = requestData.split('.');
  const padding = constants.RSA_PKCS1_PADDING;
  const sent = privateDecrypt({ key: serviceKey, padding }, Buffer.from(wrapped, 'base64url'));
  const secret = sent.length === 32 ? sent : randomBytes(32);
  const keys = [secret.subarray(0, 16).toString('base64'), secret.subarray(16).toString('base64')] as const;
  const request = open(sealed, ...keys);
  return JSON.stringify({
    requestData: seal(JSON.stringify(answer(request === undefined ? {} : JSON.parse(request))), ...keys),
  });
}
