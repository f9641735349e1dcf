import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { tellBackKey } from './phone/backKey';
import { type Platform, signIn } from './platform';
import { AppRoot } from '@/app/AppRoot';
import { logIn } from '@/Component/Controller/AccountAccess/login/login';
import { navigator, resetTo } from '@/core/navigation';
import type { ParamsOf, RouteName } from '@/core/routes';
import type { Person } from '@/sandbox/world/people';

/* The whole app on a phone, and what a user does with it. */

/** The route that the user sees. */
export const where = () => navigator.getCurrentRoute()?.name;
export const arriveAt = (route: RouteName) => waitFor(() => expect(where()).toBe(route));

/** Starts the app, up to the login. */
export async function openApp() {
  await render(<AppRoot />);
  await arriveAt('LoginScreen');
}

/** Starts the app with a sample account logged in, at home. */
export async function openHome(platform: Platform, person: Person) {
  await signIn(platform, person);
  await openApp();
  await act(async () => {
    await logIn(person.phone, person.password ?? person.mpin ?? '');
    resetTo('DrawerStack');
  });
  await arriveAt('HomeScreen');
}

/** Opens a route over the one that is shown, as a menu would. */
export async function openRoute<Name extends RouteName>(route: Name, params?: ParamsOf<Name>) {
  await act(async () => navigator.navigate<string>(route, params));
}

type Words = string | RegExp;

/** Moves the phone's clock on. */
export const skip = (milliseconds: number) => jest.advanceTimersByTime(milliseconds);

/** A deliberate press: so long after the last that no button takes the two for one. A hasty tap is `fireEvent`'s. */
export async function press(name: Words) {
  const button = await screen.findByRole('button', { name });
  skip(750);
  await fireEvent.press(button);
}

const pressA = (role: string) => async (name: Words) =>
  fireEvent.press(await screen.findByRole(role, { name }));
export const tick = pressA('checkbox');
export const pick = pressA('radio');
export const pressTab = pressA('tab');
export const pressLink = pressA('link');
/** Opens the list or the picker of a field. */
export const openField = pressA('combobox');

/** Waits for each of these texts. */
export async function see(...texts: Words[]) {
  for (const text of texts) await screen.findAllByText(text);
}

/** Fills a field in one go, as pasting does. What is beyond its length never gets into it. */
export async function type(field: Words, text: string) {
  const input = await screen.findByLabelText(field);
  const { maxLength }: { maxLength?: number } = input.props;
  await fireEvent.changeText(input, text.slice(0, maxLength));
}

/** Types one key after the other, as people do, behind what the field shows by then. */
export async function pressKeys(field: Words, keys: string) {
  for (const key of keys) {
    const { value }: { value?: string } = (await screen.findByLabelText(field)).props;
    await type(field, `${value ?? ''}${key}`);
  }
}

/** Types into several fields, each under its label. */
export async function fillIn(form: Readonly<Record<string, string>>) {
  for (const [field, text] of Object.entries(form)) await type(field, text);
}

export const pressBackKey = () => act(async () => void tellBackKey());

/** Picks an option from the list that a field opens. */
export async function choose(field: Words, option: Words) {
  await openField(field);
  await pick(option);
}

/** Makes several choices, each under its label. */
export async function chooseAll(choices: Readonly<Record<string, string>>) {
  for (const [field, option] of Object.entries(choices)) await choose(field, option);
}

/** Confirms a date such as "2026-03-07" or a time such as "14:05" in the picker that a field opens. */
export async function pickDate(field: Words, text: string) {
  await openField(field);
  await fireEvent.changeText(await screen.findByTestId('date-input'), text);
  await press('OK');
}

/** Enters the one-time password that a number has been sent by the time that it is asked for, or another one. */
export async function enterOtp(platform: Platform, phone: string, code?: string) {
  await screen.findByLabelText('Enter OTP');
  await type('Enter OTP', code ?? platform.otpOf(phone));
  await press('Next');
}

/** Opens a row of a swipe list, and presses one of its buttons. */
export async function pressInRow(row: Words, button: Words) {
  await press(row);
  await press(button);
}

/** Reads an alert, and puts it away. */
export async function dismiss(message: Words) {
  await screen.findByText(message);
  await press('OK');
}

/** For showing that something does not happen: lets the answers that are on their way come, and then their alerts. */
export async function settle() {
  for (const time of [50, 200]) await act(() => new Promise((done) => setTimeout(done, time)));
}

export async function expectNoAlert() {
  await settle();
  expect(screen.queryByRole('button', { name: 'OK' })).toBeNull();
}

/** Waits until the waiting page has gone. */
export const waitForAnswer = () => waitFor(() => expect(screen.queryByText(/^Please Wait/)).toBeNull());

/** Presses the back key while the waiting page is shown. */
export async function backWhileWaiting() {
  let layer = await screen.findByText(/^Please Wait/);
  while (!layer.props.onRequestClose && layer.parent) layer = layer.parent;
  await fireEvent(layer, 'requestClose');
}
