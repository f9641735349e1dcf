import { createCipheriv, createDecipheriv, createHmac, randomBytes } from 'node:crypto';

import { open, seal } from './cipher';
import { start } from '@/device/window/start';

const encryptionKey = randomBytes(16);
const signKey = randomBytes(16);
const keys = [encryptionKey.toString('base64'), signKey.toString('base64')] as const;
const text = '{"Name":"Aïssatou 🙂","Amount":"12.50"}';

const tagOf = (sealed: Buffer) =>
  createHmac('sha256', signKey).update(sealed).update(Buffer.alloc(8)).digest().subarray(0, 16);

test('seals what another implementation opens, and opens what it seals', () => {
  const sealed = Buffer.from(seal(text, ...keys), 'base64url');
  const decipher = createDecipheriv('aes-128-cbc', encryptionKey, sealed.subarray(0, 16));
  expect(decipher.update(sealed.subarray(16, -16), undefined, 'utf8') + decipher.final('utf8')).toBe(text);
  expect(sealed.subarray(-16)).toEqual(tagOf(sealed.subarray(0, -16)));

  const iv = randomBytes(16);
  const cipher = createCipheriv('aes-128-cbc', encryptionKey, iv);
  const theirs = Buffer.concat([iv, cipher.update(text, 'utf8'), cipher.final()]);
  expect(open(Buffer.concat([theirs, tagOf(theirs)]).toString('base64url'), ...keys)).toBe(text);
});

test('never seals a text the same way twice', () => {
  expect(seal(text, ...keys)).not.toBe(seal(text, ...keys));
});

test('opens nothing that was changed, cut short or sealed by somebody else', () => {
  const sealed = seal(text, ...keys);
  const changed = Array.from(
    sealed,
    (_, place) => sealed.slice(0, place) + (sealed[place] === 'A' ? 'B' : 'A') + sealed.slice(place + 1),
  );
  // The last character of Base64 may hold spare bits that mean nothing.
  const attempts = [...changed.slice(0, -1), sealed.slice(0, 40), '', 'A', 'not sealed', `"${sealed}"`];
  expect(attempts.filter((attempt) => open(attempt, ...keys) !== undefined)).toEqual([]);
  expect(open(sealed, keys[0], randomBytes(16).toString('base64'))).toBeUndefined();
});

test.each(['', 'a'.repeat(20), 'a'.repeat(40), 'a'.repeat(900)])(
  'a reply has the tag of its request as associated data (%#)',
  (asked) => {
    const request = seal(asked, ...keys);
    const reply = Buffer.from(seal(text, ...keys, request), 'base64url');
    const parts = [
      Buffer.from(request, 'base64url').subarray(-16),
      reply.subarray(0, -16),
      Buffer.of(0, 0, 0, 0, 0, 0, 0, 128),
    ];
    const mac = createHmac('sha256', signKey).update(Buffer.concat(parts)).digest();
    expect(reply.subarray(-16)).toEqual(mac.subarray(0, 16));
  },
);

test('seals on a phone too, whose engine has no random bytes of its own', () => {
  const ours = Object.getOwnPropertyDescriptor(globalThis, 'crypto');
  Object.defineProperty(globalThis, 'crypto', { value: undefined, writable: true, configurable: true });
  start('');
  expect(open(seal(text, ...keys), ...keys)).toBe(text);
  if (ours) Object.defineProperty(globalThis, 'crypto', ours);
});
