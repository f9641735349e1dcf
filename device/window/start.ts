import { getRandomValues } from 'expo-crypto';
import type { ComponentType } from 'react';

import { removeLeftovers } from '@/device/picking/pickers';

/** What keeps a browser from showing the app. */
export type Hindrance = 'otherTab' | 'plainHttp';

/** A phone shows the registered app by itself. */
export function start(_name: string, _notice?: ComponentType<{ why: Hindrance }>) {
  // Its engine has no source of random bytes, and the ciphers refuse to work without one.
  globalThis.crypto ??= { getRandomValues } as Crypto;
  removeLeftovers();
}
