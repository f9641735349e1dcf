import { printDebugLog } from '@/core/log';
import { keyValue } from '@/device/storage/keyValue';
import { readSecret, removeSecret, writeSecret } from '@/device/storage/secrets';

export const LOGIN_PHONE_NUMBER = 'LoginPhoneNumber';
export const SESSION_ID = 'SessionID';
export const LANGUAGE = 'Language';
export const LanguageChange = 'isLanguageChange';
export const APP_LAUNCH = 'AppLaunch';
export const LOCALE = 'Locale';
export const ENCRYPTION_KEY = 'EncryptionKey';
export const SIGN_KEY = 'SignKey';
export const ACTIVATION_CODE = 'ActivationCode';

/** Keeps a text as it is. A full or broken store costs the user a remembered value, never the screen. */
export async function storeDataInAsyncStorage(key: string, value: string): Promise<void> {
  try {
    await keyValue.setItem(key, value);
  } catch (error) {
    printDebugLog(`Could not store ${key}: ${String(error)}`);
  }
}

/** Keeps a value as JSON text. */
export const storeLanguage = (key: string, value: unknown) =>
  storeDataInAsyncStorage(key, JSON.stringify(value));

/** The text under a key: null when there is none, the empty text when the store fails. */
export async function retrieveDataInAsyncStorage(key: string): Promise<string | null> {
  try {
    return await keyValue.getItem(key);
  } catch (error) {
    printDebugLog(`Could not read ${key}: ${String(error)}`);
    return '';
  }
}

/**
 * The value under a key. Only a quoted text is read as JSON: phone numbers are kept as they are, and one that
 * begins with 0 or "+" is no JSON number.
 */
export async function getData(key: string): Promise<string | null> {
  const text = await retrieveDataInAsyncStorage(key);
  return text?.startsWith('"') ? unquoted(text) : text;
}

function unquoted(text: string): string {
  try {
    return String(JSON.parse(text));
  } catch {
    return text;
  }
}

export const retrieveLanguage = getData;

export async function removeDataFromKey(key: string): Promise<boolean> {
  try {
    await keyValue.removeItem(key);
    return true;
  } catch {
    return false;
  }
}

/** The phone's encrypted store, for the few values that must not lie open. */
export const setSensitiveData = writeSecret;
export const getSensitiveData = readSecret;

/** In that store: the encryption key of whoever was activated last. */
export const ENC_KEY = 'Enc Key';

/** Removes it, unless it is another user's by now. */
export async function forgetEncKey(key: string): Promise<void> {
  try {
    if ((await readSecret(ENC_KEY)) === key) await removeSecret(ENC_KEY);
  } catch (error) {
    printDebugLog(`Could not remove ${ENC_KEY}: ${String(error)}`);
  }
}
