import { readSealed, removeSealed, writeSealed } from './browserVault';

export const writeSecret = (key: string, value: string): Promise<void> =>
  writeSealed(`secret ${key}`, new TextEncoder().encode(value));

export async function readSecret(key: string): Promise<string | null> {
  const bytes = await readSealed(`secret ${key}`);
  return bytes ? new TextDecoder().decode(bytes) : null;
}

export const removeSecret = (key: string): Promise<void> => removeSealed(`secret ${key}`);
