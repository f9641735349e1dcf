import { getRandomValues } from 'expo-crypto';

/** The phone's engine has no source of random bytes of its own, and the ciphers refuse to work without one. */
export function provideRandomness() {
  globalThis.crypto ??= { getRandomValues } as Crypto;
}
