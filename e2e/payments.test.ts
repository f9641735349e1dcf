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

walk('the pages of the plans turn with a swipe, which buys nothing', async (app) => {
  const { page, press, choose } = await app.openHome('kovalta', app.platform.people.kine);
  const screen = await page.context().newCDPSession(page);
  const plan = (place: number) => page.getByRole('button', { name: `Orbia Internet ${place} ` });
  async function swipe(from: number, to: number) {
    for (const [step, type] of (['touchStart', 'touchMove', 'touchMove', 'touchMove'] as const).entries()) {
      const touchPoints = [{ x: from + ((to - from) * step) / 3, y: 135 }];
      await screen.send('Input.dispatchTouchEvent', { type, touchPoints });
    }
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  await press('Mobile Internet');
  await choose('Operator', 'Orbia');
  await press('Show Plans');
  await plan(1).hover();
  await swipe(280, 80);
  await plan(2).hover();
  await swipe(80, 280);

  // A mouse lets go over the plan that it has dragged along, and there is no page before the first.
  await plan(1).hover();
  await page.mouse.down();
  await page.mouse.move(330, 135, { steps: 8 });
  await page.mouse.up();
  await plan(1).hover();
  await swipe(280, 80);
  await plan(2).click();
  await page.waitForFunction(() => document.querySelector('input')?.value === '2');
});

walk('points that a transfer has earned are spent on a top-up', async (app) => {
  const { awa, moussa } = app.platform.people;
  const { press, see, type, choose } = await app.openHome('demo', awa);
  async function payAndSeePoints(points: number) {
    await type('MPIN', '1357');
    await press('SUBMIT');
    await press('CONFIRM');
    await see(new RegExp(`^Reward Point Balance${points}$`));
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
