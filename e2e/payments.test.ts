import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('a meter is saved under any name, one of its bills is paid, and it is deleted', async (app) => {
  const { awa } = app.platform.people;
  const { page, press, see, type, choose } = await app.openHome('quorel', awa);
  const name = 'Mum & Dad + 50%';
  async function openSaved() {
    await press('Electricity');
    await choose('Operator', 'Senelec');
    await page.getByRole('tab', { name: 'Saved Meter' }).click();
  }
  async function swipe() {
    await page.getByText(name).hover();
    const { x, y } = (await page.getByText(name).boundingBox()) ?? assert.fail();
    await page.mouse.move(x + 200, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 40, y + 5, { steps: 8 });
    await page.mouse.up();
  }

  await openSaved();
  await see('No Bills has been added yet');
  await press('Add');
  await type('Enter Nick Name', name);
  await type('Enter Meter No', '11110001');
  await press('Add');
  await swipe();
  await press('View');
  await choose('Select Bill', 'E-102');
  await type('MPIN', '1357');
  await press('Next');
  await press('CONFIRM');
  await see('Updated Amount');
  await press('Close');
  assert.equal(awa.balance, '69.70');

  await openSaved();
  await swipe();
  await press('View');
  await page.getByRole('combobox', { name: 'Select Bill' }).click();
  await see('E-103');
  assert.deepEqual(await page.getByText(/^E-\d+$/).allInnerTexts(), ['E-101', 'E-103']);
  await press('Cancel');

  await page.getByRole('tab', { name: 'Saved Meter' }).click();
  await swipe();
  await press('Delete');
  await press('YES');
  await see('No Bills has been added yet');
});
