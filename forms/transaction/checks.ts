import { MPINLength, PhoneMinLength } from '@/core/config';
import { compareAmounts } from '@/core/values/amounts';
import { type Check, withLength } from '@/widgets/fields/formChecks';
import { isTooLong } from '@/widgets/fields/phoneNumber';
import type { Label } from '@/widgets/text';

/* The checks of the money fields. Their texts are `sendWords`, `getWords` or a screen's own. */

type Texts<Name extends string> = Readonly<Record<Name, Label>>;

export const isBlank = (text: string): boolean => text.trim() === '';

/** An amount field can hold a lone point, which says as little as nothing. */
export const hasDigit = (text: string): boolean => /\d/.test(text);

/** Digits with at most one point, and more than nothing. A scanned amount can be any text. */
export const isAmount = (text: string): boolean => /^\d*\.?\d*$/.test(text) && compareAmounts(text, 0) > 0;

/** The length of a number that the user can't change, such as a scanned one, is for the platform to judge. */
export const phoneChecks = (
  phone: string,
  texts: Texts<'enterPhone' | 'shortPhone'>,
  isFixed = false,
): Check[] => [
  [isBlank(phone), texts.enterPhone],
  [!isFixed && (phone.trim().length < PhoneMinLength || isTooLong(phone)), texts.shortPhone],
];

export const amountChecks = (amount: string, texts: Texts<'enterAmount' | 'invalidAmount'>): Check[] => [
  [isBlank(amount), texts.enterAmount],
  [!isAmount(amount), texts.invalidAmount],
];

export const mpinChecks = (mpin: string, texts: Texts<'enterMpin' | 'shortMpin'>): Check[] => [
  [mpin === '', texts.enterMpin],
  [mpin.length < MPINLength, withLength(texts.shortMpin, MPINLength)],
];
