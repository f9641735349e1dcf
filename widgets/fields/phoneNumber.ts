import type { Check } from './formChecks';
import { PhoneMaxLength } from '@/core/config';
import type { Label } from '@/widgets/text';

/** What a phone number field keeps of a text, which may be pasted with blanks. */
export const phoneNumberIn = (text: string) => text.replace(/\D/g, '');

/** Such a number is refused, never cut: what is left of it is somebody else's. */
export const isTooLong = (phone: string) => phone.trim().length > PhoneMaxLength;

/** For a screen that has one text for a missing number and a wrong one. */
export const numberCheck = (phone: string, text: Label): Check => [phone === '' || isTooLong(phone), text];
