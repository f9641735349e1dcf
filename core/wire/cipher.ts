import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, equalBytes, randomBytes } from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';

import { base64ToBytes, bytesToBase64Url, bytesToText, textToBytes } from './encoding.ts';

/*
 * Every sealed text of the platform, in requests, replies, QR codes and NFC tags: initialisation vector,
 * AES-128-CBC of the text, and a tag that proves who sealed it (A128CBC-HS256 of RFC 7518).
 * Keys are 16 bytes each, written in Base64.
 *
 * A reply is sealed and opened with the sealed request that it answers. That request's tag is its associated data, so
 * it passes for the reply to no other.
 */
const ivLength = 16;
const tagLength = 16;

/** Whether a text is 16 bytes in Base64. */
export const isKey = (text: string): boolean => /^[\w+/-]{22}(==)?$/.test(text);

function tagOf(sealed: Uint8Array, signKey: string, request: string) {
  const associated = lastBytes(request, tagLength);
  const bits = new Uint8Array(8);
  new DataView(bits.buffer).setUint32(4, associated.length * 8);
  const mac = hmac.create(sha256, base64ToBytes(signKey));
  return mac.update(associated).update(sealed).update(bits).digest().subarray(0, tagLength);
}

/** A request may carry pictures, so only its end is decoded, from a place where a group of four letters begins. */
const lastBytes = (text: string, count: number) =>
  base64ToBytes(text.slice(Math.max(0, Math.floor(text.length / 4) - count) * 4)).subarray(-count);

export function seal(text: string, encryptionKey: string, signKey: string, request = ''): string {
  const iv = randomBytes(ivLength);
  const sealed = concatBytes(iv, cbc(base64ToBytes(encryptionKey), iv).encrypt(textToBytes(text)));
  return bytesToBase64Url(concatBytes(sealed, tagOf(sealed, signKey, request)));
}

/** The text, or nothing when it was not sealed with these keys or has been changed since. */
export function open(text: string, encryptionKey: string, signKey: string, request = ''): string | undefined {
  const bytes = bytesOf(text);
  if (bytes.length < 2 * ivLength + tagLength) return undefined;
  const sealed = bytes.subarray(0, -tagLength);
  // The tag comes first: what fails it is never decrypted, so its padding tells nobody anything.
  if (!equalBytes(tagOf(sealed, signKey, request), bytes.subarray(-tagLength))) return undefined;
  return bytesToText(
    cbc(base64ToBytes(encryptionKey), sealed.subarray(0, ivLength)).decrypt(sealed.subarray(ivLength)),
  );
}

const bytesOf = (text: string) =>
  /^[\w-]+$/.test(text) && text.length % 4 !== 1 ? base64ToBytes(text) : new Uint8Array();
