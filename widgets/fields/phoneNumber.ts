import { PhoneMaxLength } from '@/core/config';

/** What a phone number field keeps of a text, which may be pasted with blanks. */
export const phoneNumberIn = (text: string) => text.replace(/\D/g, '');

/** Such a number is refused, never cut: what is left of it is somebody else's. */
export const isTooLong = (phone: string) => phone.trim().length > PhoneMaxLength;
