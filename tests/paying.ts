import { fireEvent, screen, within } from '@testing-library/react-native';

import { press, type } from './app';
import type { Platform } from './platform';

/* What a user does from the confirmation of a payment to its receipt. */

/** Confirms, and waits for the receipt. */
export async function confirm(status = 'Success') {
  await press('CONFIRM');
  await screen.findByText(status);
}

/** The form below has buttons of the same names. */
export async function pressInOtpDialog(name: string) {
  let layer = await screen.findByLabelText('Enter OTP');
  while (layer.parent && !within(layer).queryByRole('button', { name })) layer = layer.parent;
  await fireEvent.press(within(layer).getByRole('button', { name }));
}

/** Confirms, and types the one-time password that has been sent by then. */
export async function givePassword(password: () => string) {
  await press('CONFIRM');
  await screen.findByLabelText('Enter OTP');
  await type('Enter OTP', password());
  await pressInOtpDialog('Next');
}

/** What a row of the open confirmation or receipt says. The form below may have a field of the same name. */
export const seeRow = async (label: string, value: string) =>
  expect((await screen.findAllByText(label)).at(-1)?.parent).toHaveTextContent(label + value);

/** The same for several rows. */
export async function seeRows(rows: Readonly<Record<string, string>>) {
  for (const [label, value] of Object.entries(rows)) await seeRow(label, value);
}

const envelope = /^(AppVersionCode|RequestUniqueID|Mac|Latitude|Longitude|RequestLanguage|SessionID)$/;

/** The members that a screen gave its latest request, in their order. */
export const lastSent = (platform: Platform, method: string) =>
  Object.fromEntries(
    Object.entries(platform.received(method).at(-1) ?? {}).filter(([name]) => !envelope.test(name)),
  );
