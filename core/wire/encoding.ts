import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

export const textToBytes = (text: string) => new TextEncoder().encode(text);
export const bytesToText = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

/** So many bytes fit into one call, and their Base64 ends without padding. */
const slice = 3 * 2048;

/** Requests may carry documents, and a text that grows byte by byte takes seconds. */
export function bytesToBase64(bytes: Uint8Array): string {
  const slices: string[] = [];
  for (let start = 0; start < bytes.length; start += slice)
    slices.push(btoa(Reflect.apply(String.fromCharCode, undefined, bytes.subarray(start, start + slice))));
  return slices.join('');
}

/** Base64 that needs no escaping in an address or a form. */
export const bytesToBase64Url = (bytes: Uint8Array): string =>
  bytesToBase64(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

/** Reads both alphabets of Base64. Throws when the text is neither. */
export function base64ToBytes(text: string) {
  const characters = atob(text.replaceAll('-', '+').replaceAll('_', '/'));
  // Replies may carry pictures, and a loop reads them many times faster than Uint8Array.from.
  const bytes = new Uint8Array(characters.length);
  for (let index = 0; index < bytes.length; index++) bytes[index] = characters.charCodeAt(index);
  return bytes;
}

export const String2Bytes = (text: string): number[] =>
  Array.from({ length: text.length }, (_, index) => text.charCodeAt(index));
export const Byte2String = (codes: readonly number[]): string =>
  codes.map((code) => String.fromCharCode(code)).join('');

export const reverse = (text: string): string => Byte2String(String2Bytes(text).reverse());
export const reverseByte = (list: readonly number[]): string => [...list].reverse().join(',');

export const Hex2Byte = (text: string): number[] =>
  (text.match(/.{8}/g) ?? []).map((digits) => Number.parseInt(digits, 16));
export const Byte2Hex = (numbers: readonly number[]): string =>
  numbers.map((number) => number.toString(16).padStart(8, '0')).join('');

/** The form in which a phone number marks its owner's rows in the database. It hides nothing. */
export const EncryptData = (phone: string): string => String2Bytes(reverse(phone)).join(',');
export const DecryptData = (codes: readonly number[]): string => reverse(Byte2String(codes));

/** The digest of a text, one byte for each character. It names documents and cards, and protects nothing. */
export const MD5 = (text: string): string => bytesToHex(md5(Uint8Array.from(String2Bytes(text))));

/** A key of QR codes and NFC tags, from the form in which the build holds it. */
export const keyFromBuild = (configured: string): string => Byte2String(Hex2Byte(reverse(configured)));
export const keyToBuild = (key: string): string => reverse(Byte2Hex(String2Bytes(key)));
