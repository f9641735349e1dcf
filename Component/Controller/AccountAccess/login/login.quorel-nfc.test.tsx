import { Platform } from 'react-native';

import { logIn } from './login';
import { arriveAt, dismiss, openApp, press, type, where } from '@/tests/app';
import { signIn, startPhone } from '@/tests/platform';

/** An agent whose right to prepare tags is in the phone's copy of the profile, about to log in again. */
async function comeBack() {
  const platform = await startPhone();
  const { yacine } = platform.people;
  await signIn(platform, yacine);
  await logIn(yacine.phone, '135790');
  await openApp();
  await type(/Mobile Number/, yacine.phone);
  await type('Password', '135790');
  jest.replaceProperty(Platform, 'OS', 'android');
  return platform;
}

test('an agent with the right goes on to the tags', async () => {
  await comeBack();
  await press(/^login$/i);
  await arriveAt('NFCPreActivation');
});

test.each([{}, { lost: true }, { code: '301' }])(
  'a withdrawn right holds, whatever becomes of the profile: %j',
  async (answer) => {
    const platform = await comeBack();
    platform.people.yacine.profile = '11';
    platform.next('GetResellerPersonalInfo', answer);
    await press(/^login$/i);
    await dismiss(/insufficient rights/);
    expect(where()).toBe('LoginScreen');
  },
);
