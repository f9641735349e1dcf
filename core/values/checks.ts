import { printDebugLog } from '@/core/log';

/**
 * Whether a text matches a pattern that the platform sent, such as "/^[0-9]{9}$/i". One without "$", or one that
 * cannot be read, lets every text pass: nobody must get stuck at a field for it.
 */
export function isInputValid(pattern: string, value: string): boolean {
  const [, expression, flags] =
    /^\/(.*\$.*)\/(\w*)$/.exec(pattern) ?? /^\/?(.*\$)\/?(\w*)$/.exec(pattern) ?? [];
  if (expression === undefined) return true;
  try {
    return new RegExp(expression, flags).test(value);
  } catch {
    printDebugLog(`A field has a pattern that cannot be read: ${pattern}`);
    return true;
  }
}

const word = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const emailAddress = new RegExp(
  String.raw`^(${word}(\.${word})*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$`,
  'i',
);

export const istValidEmail = (text: string): boolean => emailAddress.test(text);

const tooEasy = /(.)\1\1|012|123|234|345|456|567|678|789|987|876|765|654|543|432|321|210/;

/** Whether a PIN or password is hard enough to guess. It must not be the other value, such as a date of birth. */
export const isPinMatchedWithPasswordPolicy = (pin: string, other?: string): boolean =>
  pin !== '' && pin !== other && !tooEasy.test(pin);

/** The text with all but its last characters hidden. */
export function getFormattedMasking(text: string, shown: number): string {
  const hidden = Math.max(text.length - shown, 0);
  return '*'.repeat(hidden) + text.slice(hidden);
}
