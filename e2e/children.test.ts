import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk(
  'a parent unticks every service and sees the confirmation, and the child has no Airtime',
  async (app) => {
    const { awa, binta } = app.platform.people;
    const { page, press, dismiss } = await app.openHome('kovalta', awa);
    for (const button of ['Menu', 'Child Wallet', /Binta/, 'EDIT', 'Next', 'Next']) await press(button);
    for (const name of ['Top Up', 'Money Transfer']) await page.getByRole('checkbox', { name }).click();

    // The second tap of a double one would hit CONFIRM. Time stands still, for a busy machine would miss the moment.
    const submit = page.getByRole('button', { name: 'SUBMIT' });
    await submit.hover();
    const { x, y, width, height } = (await submit.boundingBox())!;
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    for (let tap = 0; tap < 2; tap++) {
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await page.clock.runFor(200);
    }
    await page.clock.resume();
    await press('Threshold');
    assert.deepEqual(app.platform.received('SubChildUpdation'), []);

    await press('CONFIRM');
    await dismiss('updated successfully');

    const child = await app.openHome('kovalta', binta);
    await child.see('Shop Vouchers');
    assert.equal(await child.page.getByText('Airtime').count(), 0);
  },
);
