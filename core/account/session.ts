import type { AppUserTypeEnum } from '@/core/enums';

/*
 * What the whole app shares about the person at the phone. Importers always see the current value;
 * only the setters change it.
 */

/** The phone number whose keys, products and profile are in use; empty when nobody is known. */
export let CurrentUserPhone = '';
export const setCurrentUserPhone = (phone: string) => void (CurrentUserPhone = phone);
/** An answer that is still on its way is for somebody else from now on. */
export const forgetCurrentUser = () => setCurrentUserPhone('');

export let AppUserType: AppUserTypeEnum = 0;
export const setAppUserType = (type: AppUserTypeEnum) => void (AppUserType = type);

/** The last known position in degrees; "0.0" until the phone has reported one. */
export let LATTITUDE_: number | string = '0.0';
export let LONGITUDE_: number | string = '0.0';
export function setPosition(position: { latitude: number; longitude: number }) {
  LATTITUDE_ = position.latitude;
  LONGITUDE_ = position.longitude;
}

/** The time from one login screen to the next. A request remembers its visit, for the reply may come after it. */
export let visit = { isOver: false };
export function beginVisit() {
  visit.isOver = true;
  visit = { isOver: false };
}
