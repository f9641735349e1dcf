import assert from 'node:assert/strict';

import { walk } from './app.ts';
import { middleOf } from './phone.ts';

walk('the buttons of a pocket are reached by a finger, by the mouse and by the keyboard', async (app) => {
  const { moussa } = app.platform.people;
  const { page, press, see, swipe, drag } = await app.openHome('kovalta', moussa);
  await press('My Pockets');
  const row = (name: string, expanded?: boolean) => page.getByRole('button', { name, expanded });

  await swipe(300, 180, (await middleOf(row('School fees'))).y);
  await row('School fees', true).waitFor();

  await drag(300, 180, (await middleOf(row('Small change'))).y);
  await row('Small change', true).waitFor();
  await row('School fees', false).waitFor();

  // The buttons of a closed row are no stop for Tab.
  await row('School fees').focus();
  for (const key of ['Enter', 'Enter', 'Tab', 'Enter', 'Tab', 'Enter']) await page.keyboard.press(key);
  await see('Are you sure');
  await press('YES');
  await row('Small change').waitFor({ state: 'detached' });
  assert.deepEqual(
    moussa.pockets.map(({ PocketName }) => PocketName),
    ['School fees', 'Saving'],
  );
});
