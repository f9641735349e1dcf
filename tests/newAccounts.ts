import { fireEvent, screen, within } from '@testing-library/react-native';

import { chooseAll, fillIn, press, tick } from './app';
import { willPick } from './phone/pickers';
import type { PickedFile } from '@/device/picking/pickerTypes';

/* What a user does in the form of a new account. */

export async function attach(field: string, file: PickedFile) {
  willPick(file);
  const sources = within(await screen.findByLabelText(field));
  await fireEvent.press(sources.getByRole('button', { name: /Gallery/ }));
  await screen.findByRole('button', { name: `Cancel ${field}` });
}

/** What every form with KYC requires on its second page. */
export const chooseWhereAndWho = () =>
  chooseAll({ Country: 'Senegal', State: 'Dakar', 'Map Code': 'Medina', 'ID Proof Type': 'Passport' });

/** Answers the platform's questions 4 and 5 with "blue", and sends the form. */
export async function answerQuestions(button = 'Next') {
  await chooseAll({
    'Select Question Number 1': 'What is your favourite dish?',
    'Select Question Number 2': 'What was your first job?',
  });
  await fillIn({ 'Answer of Question Number 1': 'blue', 'Answer of Question Number 2': 'blue' });
  await press(button);
}

export const agreeToTerms = () => tick(/^I accept the Terms/);
