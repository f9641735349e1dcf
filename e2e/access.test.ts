import assert from 'node:assert/strict';

import { walk } from './app.ts';

const phone = '0770000005';

walk('somebody activates a new phone, and uses the wallet from then on', async (app) => {
  const { page, press, type, choose, see, dismiss } = await app.openPhone('kovalta');
  const answer = async (number: number, question: string) => {
    await choose(`Select Question Number ${number}`, question);
    await type(`Answer of Question Number ${number}`, 'blue');
  };

  // The second tap would hit the button of the message that the first one opens.
  const { x, y, width, height } = (await page.getByRole('button', { name: 'LOGIN' }).boundingBox())!;
  for (const pause of [200, 600]) {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.waitForTimeout(pause);
  }
  await press('OK');

  // Nor does Enter answer it, however soon or late: first the shield holds the key, then the card has the focus.
  await page.waitForTimeout(500);
  await page.getByLabel('Password', { exact: true }).focus();
  for (const pause of [100, 200, 600, 600, 600]) {
    await page.keyboard.press('Enter');
    await page.waitForTimeout(pause);
    assert.equal(await page.getByRole('button', { name: 'OK' }).count(), 1);
  }

  // An Enter too many doesn't send the form under it. Time stands still, for a busy machine would miss the moment.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'OK' }).waitFor({ state: 'detached' });
  await page.getByLabel('Password', { exact: true }).press('Enter');
  await page.waitForTimeout(300);
  assert.equal(await page.getByRole('button', { name: 'OK' }).count(), 0);
  await page.clock.resume();

  await press('ACTIVATE');
  await type('Enter Registered Mobile Number', phone);
  await press('Next');
  await see('Enter OTP');
  await type('Enter OTP', app.platform.otpOf(phone));
  await press('Next');
  await answer(1, 'What is your favourite dish?');
  await answer(2, 'What was your first job?');
  await press('Next');
  await type('Enter Login Password', '246813');
  await type('Enter Confirm Login Password', '246813');
  await type('Enter MPIN', '4826');
  await type('Enter Confirm MPIN', '4826');
  await press('Next');
  await press('OK');

  const logIn = async (password: string) => {
    const number = page.getByLabel('Registered Mobile Number');
    await number.waitFor();
    assert.equal(await number.inputValue(), '******0005');
    await type('Password', password);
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
