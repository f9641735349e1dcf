import assert from 'node:assert/strict';

import { idCard } from '../sandbox/accounts/sampleFiles.ts';
import { answerQuestions, type App, walk } from './app.ts';
import type { Phone } from './phone.ts';

const number = '779000001';
const address = 'Mum & Dad + 50%';

/** Fills a customer's form with Full KYC, up to its last page. */
async function fillForm({ choose, type, pickDate, press, see, attach }: Phone) {
  await choose('Profile', 'Customer');
  await choose('KYC Type', 'Full KYC');
  await type('First Name', 'Nafi');
  await type('Phone Number', number);
  await pickDate('DOB', '1990-07-05');
  await attach('id.png');
  await press('Next');
  await type('Address 1', address);
  await choose('Country', 'Senegal');
  await choose('State', 'Dakar');
  await choose('Map Code', 'Medina');
  await choose('ID Proof Type', 'Passport');
  await press('Next');
  await type('Years in Business', '7');
  await press('Next');
  await see('Verification');
}

async function expectShown({ page, see }: Phone) {
  for (const value of ['Nafi', address, 'Medina', 'Passport']) await see(value);
  const photo = page.getByRole('group', { name: 'ID Photo' }).locator('img');
  const shown = await page.request.get((await photo.getAttribute('src')) ?? '');
  assert.equal((await shown.body()).toString('base64'), idCard());
}

async function activateAndLogIn(app: App, phone: Phone) {
  const { type, press, see } = phone;
  await app.activateNewcomer(phone, number);
  await type('Password', '246813');
  await press('LOGIN');
  await see('Airtime');
}

walk('an agent opens an account for a customer, who can then use it', async (app) => {
  const agent = await app.openHome('kovalta-agent', app.platform.people.omar);
  await agent.press('Customer Onboarding');
  await agent.press('Create');
  await fillForm(agent);
  await agent.press('Finish');
  await agent.dismiss('Customer Created Successfully');

  await agent.press('Customer Onboarding');
  await agent.press('Manage');
  await agent.type('Phone Number', number);
  await agent.press('SUBMIT');
  await expectShown(agent);

  await activateAndLogIn(app, await app.openPhone('kovalta'));
});

walk('a newcomer signs up, logs in, and finds what they typed', async (app) => {
  // Where phones read identity cards, a browser must not seem to.
  const phone = await app.openPhone('demo');
  await phone.press('REGISTER');
  await fillForm(phone);
  await phone.page.getByRole('checkbox', { name: 'I accept the Terms' }).click();
  await phone.press('Next');
  await answerQuestions(phone);
  await app.enterOtp(phone, number);
  await phone.dismiss('Customer Registered Successfully');

  await activateAndLogIn(app, phone);
  await phone.press('Profile');
  await expectShown(phone);
});

walk('an agent corrects the address and the photo of an agent below, and finds both again', async (app) => {
  const { omar, ibra } = app.platform.people;
  const { page, press, see, type, dismiss, attach } = await app.openHome('kovalta-agent', omar);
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
  await page.evaluate(() => Reflect.deleteProperty(window, 'OffscreenCanvas')); // as on an iPhone 7
  await attach('Mum & Dad #2.jpg');
  await press('Next');
  await press('Next');
  await press('Finish');
  await dismiss('Agent Upadated Successfully');
  assert.equal(app.platform.received('ResellerUpdation').length, 1);

  await press('SUBMIT');
  await see('9 Quay Road');
  await seePhoto('Mum & Dad #2.jpg');
});
