import { randomInt } from 'node:crypto';

/** A new password, token or code. It never begins with 0. */
export const randomDigits = (count: number): string => String(randomInt(10 ** (count - 1), 10 ** count));
