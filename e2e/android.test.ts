import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { test } from 'node:test';

import { findTag, sampleTags } from '../sandbox/world/tags.ts';
import { buildText } from '../scripts/build.ts';
import { root, runQuietly } from '../scripts/prepare.mjs';
import { newDisk } from './native/disk.ts';
import { copiesOn } from './native/files.ts';
import { logIn, peopleOf, sendPassword, startPlatform } from './native/people.ts';

/* The script that an Android phone runs, with the phone's half of `device/`. Only the native side is stood in for. */

const { platform, scriptOf } = await startPlatform();
const script = await scriptOf('android', 'kovalta');
const quorelScript = await scriptOf('android', 'quorel-nfc', { ONE_SIGNAL_APP_ID: 'an id' });
const { start, openHome, activate } = peopleOf(platform, script);
const { awa, moussa, yacine } = platform.people;

void test("the script holds no other edition's pictures, and no CSS parser", () => {
  const editions = script.files.flatMap((file) => /Resources\/Images\/(\w+)\//.exec(file)?.[1] ?? []);
  assert.deepEqual(new Set(editions), new Set(['Kovalta_Roadmap']));
  assert.ok(!script.files.some((file) => file.includes('/css-tree/')));
});

void test('only a Quorel edition carries its push service, and starts it', async (context) => {
  assert.ok(!script.linked.includes('react-native-onesignal'));
  assert.deepEqual(await start(context, newDisk(), quorelScript).asked('push'), ['an id']);
});

void test('a push is taken by one service, in each edition by its own', async () => {
  const library = path.join(root, 'node_modules/expo-notifications/android/src/main/AndroidManifest.xml');
  const [, service] = /<service\s+android:name="(.*?)"/.exec(readFileSync(library, 'utf8')) ?? [];
  const removal = `"expo.modules.notifications${service}","tools:node":"remove"`;
  for (const [build, isRemoved] of Object.entries({ quorel: true, kovalta: false })) {
    const words = ['config', '--type', 'introspect', '--json'];
    const project = runQuietly('expo', words, { EXPO_PUBLIC_BUILD: await buildText(build) });
    assert.equal(project.includes(removal), isRemoved, build);
  }
});

void test('the login waits for no other screen', async (context) => {
  const phone = start(context);
  await phone.see('LOGIN');
  const routeTable = readFileSync(path.join(root, 'app/screens.ts'), 'utf8');
  const screens = phone.evaluated
    .filter((file) => file.startsWith('Component/') && routeTable.includes(`'@/${file.replace('.tsx', '')}'`))
    .map((file) => path.basename(file));
  assert.deepEqual(screens, ['SplashScreen.tsx', 'LoginScreen.tsx']);
});

void test('an activation outlives a restart, but not the loss of the database key', async (context) => {
  const disk = newDisk();
  let phone = start(context, disk);
  async function restartAndLogIn() {
    phone.kill();
    phone = start(context, disk);
    await logIn(phone, awa);
  }

  await activate(phone, awa);
  await restartAndLogIn();
  await phone.press('CHECK BALANCE');
  await phone.see('USD 87.50');
  assert.match(disk.databases.get('kovalta.db')?.key ?? '', /x'[\da-f]{64}'/);

  disk.secrets.clear(); // as after a backup has been brought back
  await restartAndLogIn();
  await phone.see('User is not Activated. Would you like to Activate?');
});

const lostKeys = new Map<string, string>();
lostKeys.get = () => {
  throw new Error('Could not decrypt the value');
};

for (const [why, fault, told] of [
  ['was built without the cipher', { hasCipher: false }, 'Something went wrong, Please Try Again.'],
  [
    "lost the key of the phone's store",
    { secrets: lostKeys },
    "The app can't open its data. If this happens again, clear the app's data in the phone's settings, and activate it anew.",
  ],
] as const) {
  void test(`an app that ${why} keeps nothing, and says so`, async (context) => {
    const disk = { ...newDisk(), ...fault };
    const phone = start(context, disk);
    await phone.type('Registered Mobile Number', awa.phone);
    await sendPassword(phone, awa);
    await phone.see(told);
    assert.equal(disk.databases.size, 0);
  });
}

void test("a QR code is shared as a picture in the app's own cache", async (context) => {
  const phone = await openHome(context, awa);
  await phone.press('My QR Code');
  await phone.press('Share');
  assert.match(String((await phone.asked('share'))[0]), /^file:\/\/\/cache\//);
});

for (const reaction of ['once', 'refuse', 'dismiss'] as const) {
  void test(`agents are sought around whoever answered "${reaction}" before, and the back key leads home`, async (context) => {
    const disk = newDisk();
    const { dialogs, reactions } = disk.permissions;
    reactions.push(reaction);
    let phone = start(context, disk);
    await activate(phone, awa);
    phone.kill();
    disk.permissions.endOnce();
    phone = start(context, disk);
    await logIn(phone, awa);
    await phone.see('CHECK BALANCE');
    assert.deepEqual(dialogs, ['location']);

    await phone.press('Agent Locator');
    await phone.see('Omar Sow');
    assert.deepEqual(dialogs, ['location', 'location']);
    assert.match(JSON.stringify(phone.propsOf('RNMapsMarker')), /"latitude":14\.[67]/);
    phone.pressBackKey();
    await phone.see('CHECK BALANCE');
  });
}

void test('the scanner asks again after a tap beside its dialog, and gives a reason after a refusal', async (context) => {
  const disk = newDisk();
  const phone = await openHome(context, awa, script, disk);
  disk.permissions.reactions.push('dismiss', 'refuse', 'allow');
  for (const _ of ['dismissed', 'refused']) {
    await phone.press('Send');
    await phone.see('The camera is not available. Allow its use, or read the code from a picture.');
    phone.pressBackKey();
  }
  await phone.press('Send');
  await phone.see('Permission to use camera');
  await phone.press('OK');
  await phone.until(() => phone.propsOf('ViewManagerAdapter_ExpoCamera') !== undefined, 'the camera');
});

void test('the scanner reads a picture, a contact is paid, and a code is copied', async (context) => {
  const phone = await openHome(context, platform.people.moussa);
  async function submit() {
    await phone.type('Enter Amount', '5');
    await phone.type('MPIN', '1357');
    await phone.press('SUBMIT');
  }

  await phone.press('Send');
  await phone.see('Send using NFC tag');
  await phone.press('Read a code from a picture');
  await phone.see('Invalid QR Code');
  await phone.press('OK');

  await phone.press('Enter Number');
  await phone.press('Contacts');
  await phone.seeKeyboard(undefined);
  await phone.see('770000004');
  await submit();
  await phone.press('CONFIRM');
  await phone.see('Success');
  await phone.press('Close');

  await phone.press('Send');
  await phone.press('Send Using Code');
  await submit();
  await phone.press('Copy Code');
  assert.match(String((await phone.asked('copy'))[0]), /^\d{8}$/);
});

void test('the keyboard goes under a dialog, and comes for the one-time password', async (context) => {
  const phone = await openHome(context, awa);
  await phone.press('Receive');
  await phone.press('GetMoney With OTP');
  await phone.type('Enter Number', moussa.phone);
  await phone.type('Enter Amount', '5');
  await phone.press('Show MPIN');
  await phone.seeKeyboard('MPIN');
  await phone.press('Hide MPIN');
  await phone.type('MPIN', '1357');
  const areSelected = () => phone.propsOf('AndroidTextInput')?.selectTextOnFocus === true;
  await phone.until(areSelected, 'dots that whoever comes back types anew');
  await phone.press('SUBMIT');
  await phone.seeKeyboard(undefined);
  await phone.press('CONFIRM');
  await phone.seeKeyboard('Enter OTP');
});

void test('a picture that was searched for a code leaves no copy, and the user keeps their own', async (context) => {
  const disk = newDisk();
  const phone = await openHome(context, awa, script, disk);
  await phone.press('Send');
  for (const { uri, isBroken = false, isLeft = false } of [
    { uri: 'file:///cache/2.png' },
    { uri: 'file:///cache/3.png', isBroken: true },
    { uri: 'content://media/4', isLeft: true },
  ]) {
    disk.inGallery = { uri, isBroken };
    await phone.press('Read a code from a picture');
    if (!isBroken) await phone.press('OK');
    await phone.until(() => disk.picked.get(uri) === isLeft, `what becomes of ${uri}`);
  }
});

void test('whoever refuses the camera is told what to do, for the profile picture and for a document', async (context) => {
  const disk = newDisk();
  const phone = await openHome(context, awa, script, disk);
  await phone.press('Profile');
  await phone.see('Awa');
  await phone.press('EDIT');
  disk.permissions.reactions.push('refuse', 'refuse');
  for (const button of ['Select Profile Picture', 'Cancel ID Photo']) {
    await phone.press(button);
    await phone.press('Camera');
    await phone.see(
      "The app may not use the camera. Allow it in the phone's settings, or choose a picture from the gallery.",
    );
    await phone.press('OK');
  }
});

void test('a form takes a file, a photo and a date, and reads an identity card', async (context) => {
  const disk = newDisk();
  disk.picked.set('file:///cache/ImagePicker', true); // as after the app was ended under an open camera
  const phone = start(context, disk, await scriptOf('android', 'demo'));
  async function choose(field: string, option: string) {
    await phone.press(field);
    await phone.press(option);
  }
  await phone.press('REGISTER');
  await choose('Profile', 'Customer');
  await choose('KYC Type', 'Full KYC');
  await phone.press('DOB');
  await phone.see('1962-07-05');
  const [dialog] = (await phone.asked('date')) as [{ value: number }];
  // Near midnight, a zone whose clocks have changed since would make it another day.
  assert.equal(new Date(dialog.value).getHours(), 12);

  for (const [source, file] of Object.entries({
    Document: 'scan.png',
    Camera: 'photo.jpg',
    Gallery: 'card.png',
  })) {
    await phone.press(source);
    await phone.see(file);
    await phone.press('Cancel ID Photo');
  }
  await phone.see('1988-02-03');
  await phone.until(() => copiesOn(disk).length === 0, 'the copies to go');
});

void test('a packaged page is shown, and a link in it opens the dialler', async (context) => {
  const phone = await openHome(context, awa);
  await phone.press('Change MPIN');
  await phone.press('MPIN Policy');
  await phone.see('Password Policy');
  await phone.followLink('https://wallet.example/help');
  assert.deepEqual(await phone.asked('load'), [true, 1]);
  await phone.followLink('tel:770000001');
  assert.deepEqual(await phone.asked('open'), ['tel:770000001']);
  assert.deepEqual(await phone.asked('load'), [false, 1]);
});

void test('a card is read, also after a wait that was given up', async (context) => {
  const phone = await openHome(context, moussa);
  await phone.press('Send');
  await phone.press('Send using NFC tag');
  await phone.see('Please Tap Card Here...');
  phone.pressBackKey();
  await phone.press('Send using NFC tag');
  await phone.holdUp(findTag(platform.world, sampleTags.awasCard));
  await phone.see('Enter Amount');
});

void test('tags are written in turn, past a bank card, a tag that fails and NFC that was off', async (context) => {
  const phone = await openHome(context, yacine, quorelScript);
  async function dismiss(alert: string) {
    await phone.see(alert);
    await phone.press('OK');
  }
  async function activateTag(id: string) {
    const tag = { id, message: [] };
    await phone.holdUp(tag);
    await dismiss('Card Activated Successfully');
    assert.equal(tag.message.length, 114);
  }

  await activateTag(sampleTags.available[0]);
  await phone.holdUp();
  await dismiss('Something went wrong, Please Try Again.');
  await phone.holdUp({ id: sampleTags.locked, message: [], fails: 'java.io.IOException' });
  await dismiss('Something went wrong, Please Try Again.');
  phone.turnNfc(false);
  await dismiss('NFC is not enabled');
  phone.turnNfc(true);
  await activateTag(sampleTags.available[1]);
});
