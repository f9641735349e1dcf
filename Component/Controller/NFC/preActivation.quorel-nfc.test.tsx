import { act } from '@testing-library/react-native';

import { resetTo } from '@/core/navigation';
import { findTag, sampleTags } from '@/sandbox/world/tags';
import { arriveAt, dismiss, expectNoAlert, openApp, press } from '@/tests/app';
import { isReaderFree, setReader, tap } from '@/tests/phone/tags';
import { type Platform, signIn, startPhone } from '@/tests/platform';

const [first, second] = sampleTags.available;
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await setReader('on');
  await signIn(platform, platform.people.yacine);
  await openApp();
});

const openScreen = () => act(async () => resetTo('NFCPreActivation'));
const stageOf = (id: string) => findTag(platform.world, id)?.stage;

async function expectToActivate(id: string) {
  await tap(id);
  await dismiss('Card Activated Successfully');
  expect(stageOf(id)).toBe('3');
  expect(findTag(platform.world, id)?.message).toHaveLength(114);
}

test('tags are activated in turn, and each trouble between them gives one alert', async () => {
  await openScreen();
  await expectToActivate(first);
  for (const [id, alert, isTakenAwayEarly] of [
    [first, 'NFC Tag is already activated'],
    [sampleTags.registered, 'NFC Tag is not in available stage'],
    [sampleTags.awasCard, 'NFC Tag is not in available stage'],
    [sampleTags.locked, 'Tag is not writable.'],
    [second, 'Tag was lost.', true],
  ] as const) {
    const before = structuredClone(findTag(platform.world, id));
    await tap(id, { isTakenAwayEarly });
    await dismiss(alert);
    await expectNoAlert();
    expect(findTag(platform.world, id)).toEqual(before);
  }
  await expectToActivate(second);
});

test.each([
  ['GetCurrentStage', { unreadable: '' }, /Something went wrong/],
  ['ChangeStage', { code: '301' }, /^301/],
])('after trouble with %s the same tag can be tried again', async (operation, trouble, alert) => {
  await openScreen();
  platform.next(operation, trouble);
  await tap(first);
  await dismiss(alert);
  expect(stageOf(first)).toBe('2');
  await expectToActivate(first);
});

test('NFC that is off is told once, and reading goes on when it is back', async () => {
  await openScreen();
  await expectToActivate(first);
  await setReader('off');
  await dismiss('NFC is not enabled');
  await expectNoAlert();
  await setReader('on');
  await expectToActivate(second);
});

test.each([
  ['off', 'NFC is not enabled'],
  ['absent', 'NFC not supported in your device'],
  ['broken', /Something went wrong/],
] as const)('a reader that is %s leaves Log Out within reach', async (condition, alert) => {
  await setReader(condition);
  await openScreen();
  await dismiss(alert);
  await expectNoAlert();
  await press('Log Out');
  await arriveAt('LoginScreen');
  await setReader('on');
  await expectNoAlert();
  expect(isReaderFree()).toBe(true);
});

test('an expired session leads to the login, and ends the reading', async () => {
  await openScreen();
  platform.next('GetCurrentStage', { code: 'C03' });
  await tap(first);
  await dismiss(/^C03/);
  await arriveAt('LoginScreen');
  await expectNoAlert();
  expect(isReaderFree()).toBe(true);
});
