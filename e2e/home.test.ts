import assert from 'node:assert/strict';

import { logIn, walk } from './app.ts';

walk('somebody sees what they have, and finds home again in the language of their choice', async (app) => {
  const { awa } = app.platform.people;
  const phone = await app.openHome('kovalta', awa);
  const { page, press, see } = phone;
  const services = async () => {
    await see('Airtime');
    return page.getByText(/^(Airtime|Electricity|My Loans|Shop Vouchers)$/).allInnerTexts();
  };

  const offered = await services();
  assert.equal(offered.length, 4);

  await press('CHECK BALANCE');
  await see('Total Balance');
  const sums = await page.getByText(/^USD/).allInnerTexts();
  assert.deepEqual(sums, ['USD 100.00', 'USD 80.00', 'USD 7.50', 'USD 87.50']);
  await press('Close');

  await press('Menu');
  await press('Language Change');
  await page.getByRole('radio', { name: 'French' }).click();
  await see('FR_CHECK BALANCE');

  await page.reload();
  await see('FR_LOGIN');
  await logIn(phone, awa);
  assert.deepEqual(await services(), offered);
  await see('FR_CHECK BALANCE');
});

walk('a second tap or Enter picks no option unread', async (app) => {
  const { page, press, see, atOnce } = await app.openHome('kovalta-coc', app.platform.people.astou);
  await press('Agent');
  await see('Manage');
  await page.waitForTimeout(600);
  await page.keyboard.press('Enter');
  const create = page.getByRole('button', { name: 'Create' });
  const { x, y } = (await create.boundingBox())!;
  await create.click({ trial: true });

  await atOnce(async () => {
    await page.touchscreen.tap(x + 40, y + 20);
    await see('Child');
    await page.touchscreen.tap(x + 40, y + 20);
  });
  await press('Child');
  await see('SUBMIT');
});

walk('the name of an agent is shown as it is, and runs nothing', async (app) => {
  const name = '<img src=x onerror="document.title=`ran`">';
  app.platform.people.omar.general.FirstName = name;
  const { page, press, see } = await app.openHome('kovalta', app.platform.people.awa, {
    geolocation: { latitude: 14.6928, longitude: -17.4467 },
    permissions: ['geolocation'],
  });
  await press(/Locator/);
  await see(name);
  assert.equal(await page.locator('img[src=x]').count(), 0);
});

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
