import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('a child whose parent has unticked every service has no Airtime', async (app) => {
  const { awa, binta } = app.platform.people;
  const { page, press, dismiss } = await app.openHome('kovalta', awa);
  for (const button of ['Menu', 'Child Wallet', /Binta/, 'EDIT', 'Next', 'Next']) await press(button);
  for (const name of ['Top Up', 'Money Transfer']) await page.getByRole('checkbox', { name }).click();
  await press('SUBMIT');
  await press('CONFIRM');
  await dismiss('updated successfully');

  const child = await app.openHome('kovalta', binta);
  await child.see('Shop Vouchers');
  assert.equal(await child.page.getByText('Airtime').count(), 0);
});
