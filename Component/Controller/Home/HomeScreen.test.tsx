import { screen } from '@testing-library/react-native';

import { arriveAt, dismiss, openHome, press, pressBackKey, where } from '@/tests/app';
import { startPhone } from '@/tests/platform';

test('an expired session leads from the balance to the login, and says so once', async () => {
  const platform = await startPhone();
  await openHome(platform, platform.people.awa);
  platform.next('GetBalance', { code: 'C03' });
  await press('CHECK BALANCE');
  await dismiss(/^C03/);
  await arriveAt('LoginScreen');
  expect(screen.queryByText(/C03/)).toBeNull();
});

test('after Log Out, the back key leads nobody into the session that was there', async () => {
  const platform = await startPhone();
  await openHome(platform, platform.people.awa);
  await press('Menu');
  await press(/Log Out/);
  await arriveAt('LoginScreen');
  await pressBackKey();
  expect(where()).toBe('LoginScreen');
});
