import assert from 'node:assert/strict';
import { test } from 'node:test';

import { newDisk } from './native/disk.ts';
import { copiesOn } from './native/files.ts';
import { peopleOf, startPlatform } from './native/people.ts';

/* The script that an iPhone runs, once through. What both systems share is tested more closely in Android's. */

const { platform, scriptOf } = await startPlatform();
const { awa, moussa } = platform.people;
const { start, openHome } = peopleOf(platform, await scriptOf('ios', 'kovalta'));

void test('a payment is made after an activation, and its receipt shared', async (context) => {
  const phone = await openHome(context, awa);
  await phone.press('Send');
  await phone.press('Enter Number');
  await phone.type('Enter Number', moussa.phone);
  await phone.type('Enter Amount', '5');
  await phone.type('MPIN', '1357');
  await phone.press('SUBMIT');
  await phone.press('CONFIRM');
  await phone.see('Success');
  await phone.press('Share');
  assert.match(String((await phone.asked('share'))[0]), /^file:\/\/\/cache\//);
});

void test('a form takes a date from the wheels, a photo and a document', async (context) => {
  const disk = newDisk();
  const phone = start(context, disk);
  await phone.press('REGISTER');
  await phone.press('Profile');
  await phone.press('Customer');
  await phone.press('KYC Type');
  await phone.press('Full KYC');
  await phone.press('DOB');
  const shownHour = () => new Date(Number(phone.propsOf('RNDateTimePicker')?.date)).getHours();
  await phone.until(() => shownHour() === 12, 'the wheels at noon, far from another day');
  await phone.turnWheels(new Date(1990, 6, 5));
  await phone.press('OK');
  await phone.see('1990-07-05');

  for (const [source, file] of Object.entries({ Document: 'scan.png', Camera: 'photo.jpg' })) {
    await phone.press(source);
    await phone.see(file);
    await phone.press('Cancel ID Photo');
  }
  await phone.until(() => copiesOn(disk).length === 0, 'the copies to go');
});
