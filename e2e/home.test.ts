import assert from 'node:assert/strict';
import { after, test } from 'node:test';

import { startApp } from './app.ts';

void test('somebody sees what they have, and finds home again in the language of their choice', async () => {
  const app = await startApp('kovalta');
  after(() => app.stop());
  const { awa } = app.platform.people;
  const page = await app.openPhone();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const services = async () => {
    await page.getByText('Airtime').waitFor();
    return page.getByText(/^(Airtime|Electricity|My Loans|Shop Vouchers)$/).allInnerTexts();
  };

  await app.activate(page, awa);
  await page.getByLabel('Password', { exact: true }).fill(awa.password ?? '');
  await press('LOGIN');
  const offered = await services();
  assert.equal(offered.length, 4);

  await press('CHECK BALANCE');
  await page.getByText('Total Balance').waitFor();
  const sums = await page.getByText(/^USD/).allInnerTexts();
  assert.deepEqual(sums, ['USD 100.00', 'USD 80.00', 'USD 7.50', 'USD 87.50']);
  await press('Close');

  await press('Menu');
  await press('Language Change');
  await page.getByRole('radio', { name: 'French' }).click();
  await page.getByRole('button', { name: 'FR_CHECK BALANCE' }).waitFor();

  await page.reload();
  await page.getByLabel('FR_Password', { exact: true }).fill(awa.password ?? '');
  await press('FR_LOGIN');
  assert.deepEqual(await services(), offered);
  await page.getByRole('button', { name: 'FR_CHECK BALANCE' }).waitFor();
});
