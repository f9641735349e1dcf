import { getRandomValues } from 'expo-crypto';
import type { ComponentType } from 'react';

/** A phone shows the registered app by itself. */
export function start(_name: string, _otherTabNotice?: ComponentType) {
  // Its engine has no source of random bytes, and the ciphers refuse to work without one.
  globalThis.crypto ??= { getRandomValues } as Crypto;
}
