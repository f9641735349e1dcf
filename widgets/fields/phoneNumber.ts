import { PhoneMaxLength } from '@/core/config';

/** What a phone number field keeps of a text, which may be pasted with blanks. */
export const phoneNumberIn = (text: string) => text.replace(/\D/g, '').slice(0, PhoneMaxLength);
