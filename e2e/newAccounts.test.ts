import assert from 'node:assert/strict';

import { idCard } from '../sandbox/accounts/sampleFiles.ts';
import { type App, walk } from './app.ts';
import type { Phone } from './phone.ts';

const number = '779000001';
const address = 'Mum & Dad + 50%';

/** Fills a customer's form with Full KYC, up to its last page. */
async function fillForm({ page, choose, type, pickDate, press, see }: Phone) {
  await choose('Profile', 'Customer');
  await choose('KYC Type', 'Full KYC');
  await type('First Name', 'Nafi');
  await type('Phone Number', number);
  await pickDate('DOB', '1990-07-05');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(/Gallery/)]);
  await chooser.setFiles({ name: 'id.png', mimeType: 'image/png', buffer: Buffer.from(idCard(), 'base64') });
  await see('id.png');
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

async function answerQuestions({ choose, type, press }: Phone) {
  for (const [place, question] of ['favourite dish', 'first job'].entries()) {
    await choose(`Select Question Number ${place + 1}`, question);
    await type(`Answer of Question Number ${place + 1}`, 'blue');
  }
  await press('Next');
}

async function enterOtp({ platform }: App, { see, type, press }: Phone) {
  await see('Enter OTP');
  await type('Enter OTP', platform.otpOf(number));
  await press('Next');
}

async function activateAndLogIn(app: App, phone: Phone) {
  const { type, press, see } = phone;
  await press('ACTIVATE');
  await type('Enter Registered Mobile Number', number);
  await press('Next');
  await enterOtp(app, phone);
  await answerQuestions(phone);
  for (const field of ['Enter Login Password', 'Enter Confirm Login Password']) await type(field, '246813');
  for (const field of ['Enter MPIN', 'Enter Confirm MPIN']) await type(field, '4826');
  await press('Next');
  await press('OK');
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
  const phone = await app.openPhone('kovalta');
  await phone.press('REGISTER');
  await fillForm(phone);
  await phone.page.getByRole('checkbox', { name: 'I accept the Terms' }).click();
  await phone.press('Next');
  await answerQuestions(phone);
  await enterOtp(app, phone);
  await phone.dismiss('Customer Registered Successfully');

  await activateAndLogIn(app, phone);
  await phone.press('Profile');
  await expectShown(phone);
});
