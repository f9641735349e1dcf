import { randomBytes } from 'node:crypto';

import { bytesToBase64, EncryptData, keyFromBuild, keyToBuild, MD5 } from './encoding';

test('what phones and servers have stored is still found', () => {
  expect(EncryptData('+2217')).toBe('55,49,50,50,43');
  expect(MD5('abc')).toBe('900150983cd24fb0d6963f7d28e17f72');
  expect(MD5('\u0161')).toBe(MD5('a'));
});

test('a key comes back from the build as it went in', () => {
  const key = 'q83vASNFZ4mrze8BI0VniQ==';
  expect(keyToBuild(key)).toMatch(/^[0-9a-f]{192}$/);
  expect(keyFromBuild(keyToBuild(key))).toBe(key);
});

test('a document of any length has one Base64 text, without seams', () => {
  const document = randomBytes(200_001);
  expect(bytesToBase64(document.subarray(1))).toBe(document.subarray(1).toString('base64'));
});
