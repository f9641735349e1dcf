import { fireEvent, screen, within } from '@testing-library/react-native';

import { choose, fillIn, pass, press } from './app';
import { willPick } from './phone/pickers';
import type { PickedFile } from '@/device/pickerTypes';

/* What a user does in the form of a new account. */

/** Makes several choices, each under its label. */
export async function chooseAll(choices: Readonly<Record<string, string>>) {
  for (const [field, option] of Object.entries(choices)) await choose(field, option);
}

export async function attach(field: string, file: PickedFile) {
  willPick(file);
  const sources = within(await screen.findByLabelText(field));
  await fireEvent.press(sources.getByRole('button', { name: /Gallery/ }));
  await screen.findByRole('button', { name: `Cancel ${field}` });
}

/** The button of the page, not the arrow of the same name. */
export const pageBack = () => fireEvent.press(screen.getByText('Back'));

/** Presses a button that was pressed a moment ago, which takes a burst of taps for one. */
export async function pressAgain(name: string) {
  await pass(700);
  await press(name);
}

/** What every form with KYC requires on its second page. */
export const chooseWhereAndWho = () =>
  chooseAll({ Country: 'Senegal', State: 'Dakar', 'Map Code': 'Medina', 'ID Proof Type': 'Passport' });

export async function answerQuestions() {
  await chooseAll({
    'Select Question Number 1': 'What is your favourite dish?',
    'Select Question Number 2': 'What was your first job?',
  });
  await fillIn({ 'Answer of Question Number 1': 'rice', 'Answer of Question Number 2': 'fishing' });
  await press('Next');
}

export const agreeToTerms = async () =>
  fireEvent.press(await screen.findByRole('checkbox', { name: /^I accept the Terms/ }));
