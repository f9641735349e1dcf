import assert from 'node:assert/strict';

import { idCard } from '../sandbox/accounts/sampleFiles.ts';
import { walk } from './app.ts';

walk('an agent corrects the address and the photo of an agent below, and finds both again', async (app) => {
  const { omar, ibra } = app.platform.people;
  const { page, press, see, type, dismiss } = await app.openHome('kovalta-agent', omar);
  /** Waits until the picture of a document has come from the platform. */
  async function seePhoto(name: string) {
    await see(name);
    await page
      .getByRole('group', { name: 'ID Photo' })
      .locator('img[src*="/AgentDocs/"]')
      .waitFor({ state: 'attached' });
  }

  await press('Agent');
  await press('Manage');
  await type('Phone Number', ibra.phone);
  await press('SUBMIT');
  for (const name of ['Corner Shop', 'Passport', 'Medina', 'Old Town']) await see(name);
  await seePhoto('id-card.png');

  await press('EDIT');
  await press('Next');
  await type('Address 1', '9 Quay Road');
  await press('Cancel ID Photo');
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), press('Gallery')]);
  await picker.setFiles({
    name: 'Mum & Dad #2.png',
    mimeType: 'image/png',
    buffer: Buffer.from(idCard(), 'base64'),
  });
  await see('Mum & Dad #2.png');
  await press('Next');
  await press('Next');
  await press('Finish');
  await dismiss('Agent Upadated Successfully');
  assert.equal(app.platform.received('ResellerUpdation').length, 1);

  await press('SUBMIT');
  await see('9 Quay Road');
  await seePhoto('Mum & Dad #2.png');
});
