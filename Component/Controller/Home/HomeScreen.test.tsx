import { fireEvent, render, screen } from '@testing-library/react-native';

import { AppRoot } from '../../../core/app/AppRoot';
import { signIn, startPhone } from '../../../tests/platform';
import { HomeScreen } from './HomeScreen';

jest.mock('../../../core/app/screens', () => ({ screens: {} }));
Object.assign(jest.requireMock('../../../core/app/screens').screens, { SplashScreen: () => HomeScreen });

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

test('an expired session leads from the balance to the login, and says so once', async () => {
  const platform = await startPhone();
  await signIn(platform, platform.people.awa);
  await render(<AppRoot />);
  platform.next('GetBalance', { code: 'C03' });
  await press('CHECK BALANCE');
  await screen.findByText(/^C03/);
  await press('OK');
  await screen.findByRole('header', { name: 'LoginScreen' });
  expect(screen.queryByText(/C03/)).toBeNull();
});
