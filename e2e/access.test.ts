import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { logIn, walk } from './app.ts';
import { middleOf } from './phone.ts';

const number = '0770000005';

walk('somebody activates a new phone, and uses the wallet from then on', async (app) => {
  const phone = await app.openPhone('kovalta');
  const { page, press, see, dismiss, atOnce } = phone;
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

  const logInWith = async (secret: string) => {
    const remembered = page.getByLabel('Registered Mobile Number');
    await remembered.waitFor();
    assert.equal(await remembered.inputValue(), '******0005');
    await page.getByLabel('Password', { exact: true }).click();
    await page.keyboard.type(secret);
    await page.keyboard.press('ArrowLeft'); // as after a correction
    await page.keyboard.press('Enter');
  };
  await logInWith('135790');
  await dismiss('The password is wrong.');
  await page.locator('[aria-label=Password]:focus').waitFor();
  await page.keyboard.type('246813'); // in place of the other
  await press('LOGIN');
  await see('Airtime');

  await page.reload();
  app.platform.next('GetProductDetails', { lost: true }); // the phone has all of it
  await logInWith('246813');
  await see('Airtime');
});

/** What a browser does with its store while the user looks for the one-time password. */
const troubles = {
  closed: (page: Page) => page.evaluate(() => dispatchEvent(new Event('close-store'))),
  // The key of what is written next goes as well.
  emptied: async (page: Page) => {
    const browser = await page.context().newCDPSession(page);
    const { origin } = new URL(page.url());
    await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });
  },
};

walk('an activation outlives a store that the browser has closed or emptied meanwhile', async (app) => {
  const { awa } = app.platform.people;
  for (const happens of Object.values(troubles)) {
    const phone = await app.openPhone('kovalta');
    const { page, see } = phone;
    await page.addInitScript(() => {
      Reflect.deleteProperty(AbortSignal, 'timeout'); // as on an iPhone 7
      const open = indexedDB.open.bind(indexedDB);
      indexedDB.open = (...words) => {
        const request = open(...words);
        addEventListener('close-store', () => request.result.close());
        return request;
      };
    });
    await page.reload();
    await see('LOGIN');
    await page.getByRole('textbox').first().fill(awa.phone);
    await happens(page);
    await app.activate(phone, awa);
    await page.reload();
    await logIn(phone, awa);
    await see('Airtime');
  }
});
