import { fireEvent, screen } from '@testing-library/react-native';

import { choose, fillIn, press } from './app';

/* What a user does in the shops. */

export const pressTile = async (service: string) => fireEvent.press(await screen.findByText(service));

export async function openShop(service: string, seller: string) {
  await pressTile(service);
  await choose(/Operator|Category/, seller);
}

export async function pickPlan(price: string) {
  await press('Show Plans');
  await fireEvent.press(await screen.findByText(price));
  await screen.findByDisplayValue(price);
}

/** Types the rest, and asks for the confirmation. */
export async function order(fields: Readonly<Record<string, string>> = {}) {
  await fillIn({ ...fields, MPIN: fields.MPIN ?? '1357' });
  await press(/SUBMIT|Next/);
}
