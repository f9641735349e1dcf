import { bytesToHex, hexToBytes, randomBytes } from '@noble/hashes/utils.js';

export interface PublicKey {
  modulus: Uint8Array;
  exponent: Uint8Array;
}

const numberOf = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes)}`);

function power(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * base) % modulus;
    base = (base * base) % modulus;
  }
  return result;
}

/** Random bytes of which none is zero. */
function nonZeroBytes(length: number): Uint8Array {
  const bytes = randomBytes(length);
  const zero = bytes.indexOf(0);
  if (zero < 0) return bytes;
  bytes.set(nonZeroBytes(length - zero), zero);
  return bytes;
}

/** RSA encryption with PKCS#1 v1.5 padding. */
export function rsaEncrypt({ modulus, exponent }: PublicKey, message: Uint8Array): Uint8Array {
  const size = modulus.length - modulus.findIndex((byte) => byte !== 0); // some write a sign in front
  if (message.length > size - 11) throw new Error('The message is too long for the key');
  const block = new Uint8Array(size);
  block[1] = 2;
  block.set(nonZeroBytes(size - message.length - 3), 2);
  block.set(message, size - message.length);
  const sealed = power(numberOf(block), numberOf(exponent), numberOf(modulus));
  return hexToBytes(sealed.toString(16).padStart(size * 2, '0'));
}
