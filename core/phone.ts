import { currentLanguage } from '@/strings';

let lastRequest = 0;

/** The time of a request in milliseconds, moved on where it would repeat: the platform tells requests apart by it. */
export function getRequestUniqueID(): number {
  lastRequest = Math.max(Date.now(), lastRequest + 1);
  return lastRequest;
}

/** The language of a request. The app's languages have no country to cut off. */
export const splitLanguageLocale = currentLanguage;
