import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('the buttons of a pocket are reached by a finger, by the mouse and by the keyboard', async (app) => {
  const { moussa } = app.platform.people;
  const { page, press, see } = await app.openHome('kovalta', moussa);
  await press('My Pockets');
  const row = (name: string, expanded?: boolean) => page.getByRole('button', { name, expanded });

  async function middleOf(name: string) {
    await row(name).hover();
    const box = await row(name).boundingBox();
    assert.ok(box);
    return box.y + box.height / 2;
  }

  const y = await middleOf('School fees');
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 300, y }] });
  for (const x of [280, 240, 180])
    await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await row('School fees', true).waitFor();

  const lower = await middleOf('Small change');
  await page.mouse.move(300, lower);
  await page.mouse.down();
  await page.mouse.move(180, lower, { steps: 5 });
  await page.mouse.up();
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
