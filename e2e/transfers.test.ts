import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { after } from 'node:test';

import sharp from 'sharp';

import { loansOf } from '../sandbox/operations/loans.ts';
import { walk } from './app.ts';

walk(
  'a request appears under the bell of another phone, and is paid once however often Pay is tapped',
  async (app) => {
    const { awa, moussa } = app.platform.people;
    const asker = await app.openHome('kovalta', awa);
    await asker.press('Receive');
    await asker.press('Request Money');
    await asker.type('Enter Number', moussa.phone);
    await asker.type('Enter Amount', '15');
    await asker.type('Reference', 'Lunch');
    await asker.pay('has been initiated');

    const payer = await app.openHome('kovalta', moussa);
    await payer.press('Notification');
    await payer.press(/Awa Diop/);
    await payer.type('MPIN', '1357');
    await payer.page.getByRole('button', { name: 'Pay', exact: true }).click({ clickCount: 3 });
    await payer.see('Success');
    await payer.press('Close');
    await payer.press('Notification');
    await payer.see('No Notification Found');
    assert.equal(app.platform.received('RequestMoneyRedeem').length, 1);
    assert.deepEqual([awa.balance, moussa.balance], ['114.85', '85.00']);
  },
);

walk(
  'money moves once on either road, though the browser asks again for an answer that is lost',
  async (app) => {
    const { platform } = app;
    const { awa, moussa } = platform.people;
    const { page, press, type, pay } = await app.openHome('kovalta', awa);

    await press('My Loans');
    await press('REQUEST LOAN');
    await type('Request Loan Amount (USD)', '100.50');
    await page.getByRole('radio', { name: '1 Week' }).click();
    await page.getByRole('checkbox').click();
    platform.next('ApplyForCredit', { lost: true });
    await pay('Pending', 'Submit');
    assert.deepEqual([loansOf(platform.world, awa).length, awa.balance], [1, '200.50']);
    await press('Close');
    await press('Back');

    await press('Send');
    await press('Enter Number');
    await page.locator('input:focus').fill(moussa.phone);
    // A key that is refused leaves the caret where it is.
    for (const key of ['0', 'ArrowLeft', 'x', '1']) await page.getByLabel('Enter Amount').press(key);
    platform.next('SendMoney', { lost: true });
    await pay('Pending');
    assert.equal(moussa.balance, '110.00');
  },
);

walk('typed key by key, an amount keeps its size, and a pasted number its end', async (app) => {
  const { moussa, awa } = app.platform.people;
  const { page, press, touch, type, pay, dismiss } = await app.openHome('kovalta', awa);
  await page.evaluate(() =>
    Object.defineProperty(navigator, 'contacts', { value: { select: async () => [] } }),
  );
  await press('Receive');
  await press('Request Money');
  await page.getByRole('textbox', { name: 'Enter Number' }).click();
  await page.keyboard.insertText(`${moussa.phone}0000`);
  const amount = page.getByRole('textbox', { name: 'Enter Amount' });
  await amount.click();
  await page.keyboard.type('1,250..7');
  const { x, y } = (await amount.boundingBox()) ?? assert.fail();
  await touch(x + 20, y + 22); // the lower edge of its title
  await page.waitForTimeout(200);
  await page.keyboard.type('5');
  await press('Contacts');
  await page.keyboard.type('9'); // whoever has looked for a number means no more digits for the amount
  await type('Reference', 'Rent');
  // Whatever had the focus, the MPIN is typed where it is shown and hidden.
  await press('Show MPIN');
  await page.keyboard.type('13');
  await press('Hide MPIN');
  await page.keyboard.type('57');
  const mpin = page.getByLabel('MPIN', { exact: true });
  assert.equal(await mpin.inputValue(), '1357');
  // As anything else, the browser would offer to keep it as a password.
  assert.equal(await mpin.getAttribute('autocomplete'), 'one-time-code');
  await press('SUBMIT');
  await dismiss('Enter Valid Number');

  await type('Enter Number', moussa.phone);
  await pay('has been initiated');
  const [request] = app.platform.received('RequestMoney');
  assert.deepEqual([request?.Phone, request?.Amount], [moussa.phone, '1250.75']);
});

const folder = mkdtempSync(path.join(tmpdir(), 'camera-'));
const camera = path.join(folder, 'code.mjpeg');
after(() => rmSync(folder, { recursive: true }));

walk(
  'a saved QR code for an amount is read by the camera of another phone, and paid',
  async (app) => {
    const { awa, moussa } = app.platform.people;
    const seller = await app.openHome('kovalta', moussa, { deviceScaleFactor: 2 });
    await seller.press('My QR Code');
    await seller.press('Add Amount');
    await seller.type('Enter Amount', '50');
    await seller.press('Generate QR Code');
    await seller.see('USD 50');
    const download = seller.page.waitForEvent('download');
    await seller.press('Share');
    await sharp(await (await download).path())
      .resize(640, 480, { fit: 'contain', background: 'white' })
      .flatten({ background: 'white' })
      .jpeg()
      .toFile(camera);

    const buyer = await app.openHome('kovalta', awa);
    await buyer.press('Send');
    await buyer.pay();
    assert.deepEqual([awa.balance, moussa.balance], ['49.50', '150.00']);
  },
  { camera },
);
