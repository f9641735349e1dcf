import { createCipheriv, createHmac, randomBytes } from 'node:crypto';

import { seal } from '../core/wire/cipher.ts';
import { bytesToBase64 } from '../core/wire/encoding.ts';

const [encryptionKey, signKey] = [randomBytes(16), randomBytes(16)];
const document = randomBytes(4 * 2 ** 20);
const requestWith = (content: string) => JSON.stringify({ FileData: { content } });

/** The way of a 4 MB document from its bytes into a sealed request, by the app's code and by Node's own. */
export const sealings = {
  app: () =>
    seal(requestWith(bytesToBase64(document)), encryptionKey.toString('base64'), signKey.toString('base64')),
  node: () => {
    const iv = randomBytes(16);
    const cipher = createCipheriv('aes-128-cbc', encryptionKey, iv);
    const sealed = Buffer.concat([
      iv,
      cipher.update(requestWith(document.toString('base64'))),
      cipher.final(),
    ]);
    const tag = createHmac('sha256', signKey).update(sealed).digest().subarray(0, 16);
    return Buffer.concat([sealed, tag]).toString('base64url');
  },
};
