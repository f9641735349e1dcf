import { generateKeyPairSync, randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { keyToBuild } from '../core/wire/encoding.ts';
import { fingerprintOf } from './keyService.ts';

export type Keys = {
  /** The private key of the key service, as PEM. */
  readonly service: string;
  /** The pair that seals QR codes and NFC tags. */
  readonly encryption: string;
  readonly sign: string;
};

export const makeKeys = (): Keys => ({
  service: generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  }).privateKey,
  encryption: randomBytes(16).toString('base64'),
  sign: randomBytes(16).toString('base64'),
});

/** The keys of this checkout, which are made at the first call. */
export function loadKeys(folder: string): Keys {
  const file = path.join(folder, 'keys.json');
  if (!existsSync(file)) {
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, JSON.stringify(makeKeys()), { mode: 0o600 });
  }
  return JSON.parse(readFileSync(file, 'utf8'));
}

/** What a build must hold to work with the platform of this checkout. */
export function localBuildValues(folder: string) {
  const keys = loadKeys(folder);
  return {
    KEY_SERVICE_FINGERPRINT: fingerprintOf(keys.service),
    ENCRYPTION_KEY: keyToBuild(keys.encryption),
    SIGN_KEY: keyToBuild(keys.sign),
  };
}
