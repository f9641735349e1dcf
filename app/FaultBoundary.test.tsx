import { screen } from '@testing-library/react-native';

import { screens } from './screens';
import { arriveAt, openHome, openRoute, press, pressBackKey } from '@/tests/app';
import { startPhone } from '@/tests/platform';

function Faulty(): never {
  throw new Error('Odd data');
}

// React reports what a boundary has caught.
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

test.each([
  ['SettingScreen', pressBackKey, 'HomeScreen'],
  ['HelpLineInfoScreen', () => press('OK'), 'HomeScreen'],
  ['HomeScreen', () => press('OK'), 'LoginScreen'],
] as const)('%s that cannot be drawn says so, and can be left', async (route, leave, below) => {
  jest.spyOn(screens, route).mockReturnValue(Faulty);
  const platform = await startPhone();
  await openHome(platform, platform.people.awa);
  if (route !== 'HomeScreen') await openRoute(route);
  expect(await screen.findByText(/^Something went wrong/)).toBeOnTheScreen();
  await leave();
  await arriveAt(below);
});
