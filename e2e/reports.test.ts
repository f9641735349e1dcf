import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('Load More leaves the list where it is, so that no row goes by unseen', async (app) => {
  const { page, press } = await app.openHome('kovalta', app.platform.people.awa);
  await press('Menu');
  await press('Transaction History');
  const rows = page.getByRole('listitem');
  await page.getByRole('button', { name: 'Load More...' }).scrollIntoViewIfNeeded();
  const before = await rows.nth(4).boundingBox();

  await press('Load More...');
  await rows.nth(9).waitFor();
  await page.getByText(/^Please Wait/).waitFor({ state: 'detached' });
  await rows.nth(4).evaluate(() => new Promise(requestAnimationFrame));
  assert.deepEqual(await rows.nth(4).boundingBox(), before);
});
