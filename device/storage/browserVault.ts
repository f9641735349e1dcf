import { readBlob, writeBlob } from './browserBlobs';

/*
 * Files of a browser, sealed with AES-GCM. Scripts can use the key but not read it out; in the browser's profile it
 * lies readable beside the files. So this keeps them from a glance, and no more: they are as safe as the profile.
 */
const ivLength = 12;
let key: Promise<CryptoKey> | undefined;

/** The key for as long as the page lives, whatever becomes of the store: a second one would open none of the files. */
const sealingKey = () =>
  (key ??= findKey().catch((error) => {
    key = undefined; // the next to ask tries again
    throw error;
  }));

async function findKey(): Promise<CryptoKey> {
  const kept = await readBlob('key');
  if (kept instanceof CryptoKey) return kept;
  return crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
}

/** Keeps the key beside the files. The browser may have cleared it with them, and they are lost without it. */
async function keepKey() {
  if (!((await readBlob('key')) instanceof CryptoKey)) await writeBlob('key', await sealingKey());
}

/** The content of a file; nothing when there is none. Rejects when it can't be read. */
export async function readSealed(name: string): Promise<Uint8Array | undefined> {
  const file = await readBlob(name);
  if (!(file instanceof Uint8Array)) return undefined;
  const iv = file.slice(0, ivLength);
  const body = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await sealingKey(), file.slice(ivLength));
  return new Uint8Array(body);
}

export async function writeSealed(name: string, content: Uint8Array): Promise<void> {
  const iv = crypto.getRandomValues(new Uint8Array(ivLength));
  const body = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv },
    await sealingKey(),
    new Uint8Array(content),
  );
  const file = new Uint8Array(ivLength + body.byteLength);
  file.set(iv);
  file.set(new Uint8Array(body), ivLength);
  await writeBlob(name, file);
  await keepKey(); // after the file: the store may have been cleared until then
}

export async function removeSealed(name: string): Promise<void> {
  await writeBlob(name, undefined);
}

/** Keeps a file that can't be read under another name, out of the way. */
export async function setAside(name: string): Promise<undefined> {
  await writeBlob(`${name}.unreadable-${Date.now()}`, await readBlob(name));
  await removeSealed(name);
}
