import { render, screen } from '@testing-library/react-native';

import { SettingScreen } from './SettingScreen';
import { AppNavigator } from '@/app/AppNavigator';
import { get_PersonalInfo, getExternalProductMenu, update_ProfilePicture } from '@/core/data/database';
import { refresh } from '@/core/data/dataSync';
import { backWhileWaiting, dismiss, expectNoAlert, press } from '@/tests/app';
import { setOnline } from '@/tests/phone/network';
import { holdAnswerTo, type Platform, signIn, startPhone } from '@/tests/platform';
import { SystemAlerts } from '@/widgets/dialogs/alerts';
import { ScreenLoader } from '@/widgets/dialogs/loading';

jest.mock('@/app/screens', () => ({ screens: {} }));
jest.requireMock('@/app/screens').screens.SplashScreen = () => SettingScreen;

let platform: Platform;
const stored = () => [get_PersonalInfo()[0], getExternalProductMenu()] as const;

beforeEach(async () => {
  platform = await startPhone();
  await signIn(platform, platform.people.awa);
  await refresh('personal');
  await refresh('external');
  update_ProfilePicture('picture');
  await render(
    <>
      <AppNavigator />
      <ScreenLoader />
      <SystemAlerts />
    </>,
  );
});

test.each([
  ['there is no connection', () => setOnline(false), /internet/i],
  ['the platform refuses', () => refuse({ code: '999', description: 'Not now' }), 'Not now'],
  ['the answer gets lost', () => refuse({ lost: true }), /went wrong/i],
])('nothing is lost when %s', async (_, fail, alert) => {
  const before = stored();
  expect(before).toMatchObject([{ profile_pic: 'picture' }, expect.arrayContaining([expect.anything()])]);
  for (const part of ['Personal Info Update', 'External Products Update']) {
    fail();
    await press(new RegExp(part));
    await press('Yes');
    await screen.findByText(alert);
    await press('OK');
  }
  expect(stored()).toEqual(before);
});

function refuse(answer: Parameters<Platform['next']>[1]) {
  platform.next('GetSubscriberPersonalInfo', answer);
  platform.next('GetProductDetails', answer);
}

test('whoever stops waiting for one part can have another fetched', async () => {
  const arrive = holdAnswerTo(platform, 'GetSubscriberPersonalInfo');
  await press(/Personal Info Update/);
  await press('Yes');
  await backWhileWaiting();
  await press(/External Products Update/);
  await press('Yes');
  await dismiss('External Product Updated Successful');
  arrive();
  await expectNoAlert();
});

test('fresh information takes the place of the old, and the picture stays', async () => {
  platform.people.awa.general.City = 'Port Belle';
  await press(/Personal Info Update/);
  await press('Yes');
  await screen.findByText('Personal Info Updated Successful');
  expect(get_PersonalInfo()).toMatchObject([
    { GeneralInfo: expect.stringContaining('Port Belle'), profile_pic: 'picture' },
  ]);
});
