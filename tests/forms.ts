import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { press } from './app';

/* What a user does with the pages of a form. */

/** Goes on until the page with this field is shown. */
export async function turnTo(field: string) {
  await screen.findByRole('button', { name: /^(Next|Finish)$/ });
  while (!screen.queryByLabelText(field)) await turnPage();
}

/** Passes the pages that are left, and sends the form. */
export async function finish() {
  await screen.findByRole('button', { name: /^(Next|Finish)$/ });
  while (!screen.queryByRole('button', { name: 'Finish' })) await turnPage();
  await press('Finish');
}

async function turnPage() {
  // An alert would say what has kept the page.
  expect(screen.queryByRole('button', { name: 'OK' })).toBeNull();
  await press('Next');
}

/** The button of the page, not the arrow of the same name. */
export const pageBack = () => fireEvent.press(screen.getByText('Back'));

/** Opens the editor of the account that is shown, as soon as its fields are known. */
export async function edit() {
  await screen.findByRole('button', { name: 'EDIT', disabled: false });
  await press('EDIT');
}

/** Waits until a list field shows an option. */
export const seeChosen = (field: string, text: string) =>
  waitFor(() =>
    expect(screen.getByRole('combobox', { name: field }).props.accessibilityValue).toMatchObject({ text }),
  );
