import assert from 'node:assert/strict';

import { walk } from './app.ts';
import { middleOf } from './phone.ts';

const number = '0770000005';

walk('somebody activates a new phone, and uses the wallet from then on', async (app) => {
  const phone = await app.openPhone('kovalta');
  const { page, press, type, see, dismiss, atOnce } = phone;
  const [ok, password] = [
    page.getByRole('button', { name: 'OK' }),
    page.getByLabel('Password', { exact: true }),
  ];

  // The second tap would hit the button of the message that the first one opens.
  const { x, y } = await middleOf(page.getByRole('button', { name: 'LOGIN' }));
  await atOnce(async () => {
    await page.touchscreen.tap(x, y);
    await ok.waitFor();
    await page.clock.runFor(200);
    await page.touchscreen.tap(x, y);
  });
  await press('OK');

  // Nor does Enter answer it, however soon or late: first the shield holds the key, then the card has the focus.
  await password.click();
  for (const pause of [100, 200, 600, 600, 600]) {
    await page.keyboard.press('Enter');
    await ok.waitFor();
    await page.waitForTimeout(pause);
    assert.equal(await ok.count(), 1);
  }

  // An Enter too many doesn't send the form under it.
  await ok.click({ trial: true });
  await atOnce(async () => {
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await ok.waitFor({ state: 'detached' });
    await password.press('Enter');
    await page.waitForTimeout(300);
    assert.equal(await ok.count(), 0);
  });

  await app.activateNewcomer(phone, number);

  const logIn = async (secret: string) => {
    const remembered = page.getByLabel('Registered Mobile Number');
    await remembered.waitFor();
    assert.equal(await remembered.inputValue(), '******0005');
    await type('Password', secret);
    await press('LOGIN');
  };
  await logIn('135790');
  await dismiss('The password is wrong.');
  await logIn('246813');
  await see('Airtime');

  await page.reload();
  app.platform.next('GetProductDetails', { lost: true }); // the phone has all of it
  await logIn('246813');
  await see('Airtime');
});
