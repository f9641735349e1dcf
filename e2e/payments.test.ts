import assert from 'node:assert/strict';

import { walk } from './app.ts';
import { middleOf } from './phone.ts';

walk('a meter is saved under any name, one of its bills is paid, and it is deleted', async (app) => {
  const { awa } = app.platform.people;
  const { page, press, see, type, choose, drag, pay } = await app.openHome('quorel', awa);
  const name = 'Mum & Dad + 50%';
  async function openSaved() {
    await press('Electricity');
    await choose('Operator', 'Senelec');
    await page.getByRole('tab', { name: 'Saved Meter' }).click();
  }
  async function swipe() {
    await drag(260, 100, (await middleOf(page.getByText(name))).y);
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
  await pay('Updated Amount', 'Next');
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

walk('the pages of the plans turn with a swipe, which buys nothing', async (app) => {
  const { page, press, choose, swipe, drag } = await app.openHome('kovalta', app.platform.people.kine);
  const plan = (place: number) => page.getByRole('button', { name: `Orbia Internet ${place} ` });

  await press('Mobile Internet');
  await choose('Operator', 'Orbia');
  await press('Show Plans');
  await plan(1).hover();
  assert.equal((await page.getByRole('tab', { selected: true }).boundingBox())?.x, 0);
  await swipe(280, 80, 135);
  await plan(2).hover();
  await swipe(80, 280, 135);

  // A mouse lets go over the plan that it has dragged along, and there is no page before the first.
  const { x, y } = await middleOf(plan(1));
  await drag(x, 330, y);
  await plan(1).hover();
  await swipe(280, 80, 135);
  await plan(2).click();
  await page.waitForFunction(() => document.querySelector('input')?.value === '2');
});

walk('points that a transfer has earned are spent on a top-up', async (app) => {
  const { awa, moussa } = app.platform.people;
  const { press, type, choose, pay } = await app.openHome('demo', awa);
  async function payAndSeePoints(points: number) {
    await pay(new RegExp(`^Reward Point Balance${points}$`));
    await press('Close');
  }

  await press('Send');
  await press('Enter Number');
  await type('Enter Number', moussa.phone);
  await type('Enter Amount', '20');
  await payAndSeePoints(40);

  await press('Airtime');
  await choose('Operator', 'Orbia');
  await type('Amount', '10');
  await type('Phone Number', awa.phone);
  await press('Use Reward Points (Optional)');
  await type('Enter Reward Points', '30');
  await payAndSeePoints(10);
});
