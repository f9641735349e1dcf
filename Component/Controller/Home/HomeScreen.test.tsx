import { screen } from '@testing-library/react-native';

import { arriveAt, dismiss, openHome, press } from '@/tests/app';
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
