import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('a new tag is prepared on one phone, issued on a second, and paid to from a third', async (app) => {
  const { yacine, ibra, awa, moussa } = app.platform.people;
  const newTag = /^04B/;

  const preparer = await app.openHome('quorel-nfc', yacine);
  await preparer.press('New tag');
  await preparer.press(newTag);
  await preparer.dismiss('Card Activated Successfully');
  await preparer.page.getByRole('switch', { name: 'NFC' }).uncheck();
  await preparer.dismiss('NFC is not enabled');
  await preparer.press('Log Out');
  await preparer.see('LOGIN');

  const agent = await app.openHome('kovalta-agent', ibra);
  await agent.press('CardIssue');
  await agent.press(newTag);
  await agent.type('Customer Phone Number', moussa.phone);
  await agent.press('SUBMIT');
  await app.enterOtp(agent, moussa.phone);
  await agent.type('Customer MPIN', '1357');
  await agent.press('SUBMIT');
  await agent.press(newTag);
  await agent.dismiss('Tag Issued Successfully');

  const payer = await app.openHome('kovalta', awa);
  await payer.press('Send');
  await payer.press('Send using NFC tag');
  await payer.press(newTag);
  await payer.type('Enter Amount', '15');
  await payer.pay();
  await payer.press('Close');
  await payer.see('Send using NFC tag');
  assert.deepEqual([awa.balance, moussa.balance], ['84.85', '115.00']);
});
