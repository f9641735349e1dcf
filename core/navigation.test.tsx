/*
 * Runs the app's real navigator with empty screens and checks which entries are open after a
 * series of moves. Each stub stores its moves under its route's name in one shared record; a step
 * picks a screen from that record and calls one of its moves, and the navigation state is then
 * read back as a list of names. Every test starts from a fresh render that has been reset to home.
 */
import { act, render } from '@testing-library/react-native';

import { type Moves, navigator, useMoves } from './navigation';
import { drawerRoutes, type RouteName, stackRoutes } from './routes';
import { AppNavigator } from '@/app/AppNavigator';
import { whenStoreIsOpen } from '@/core/data/database';

/** The moves of the latest screen of each route. */
const moves: { [Name in RouteName]?: Moves } = {};

// Every route shows a screen that only hands its moves to the test.
jest.mock('@/app/screens', () => ({ screens: {} }));
/**
 * This is the same object that importers of the mocked module receive, so filling it here reaches
 * them too.
 */
const { screens } = jest.requireMock<{ screens: Partial<Record<RouteName, () => () => null>> }>(
  '@/app/screens',
);
for (const name of [...drawerRoutes, ...stackRoutes]) {
  // Made once per name, outside the getter below. A component created inside the getter would be a
  // new type at each call, and React would mount the screen again.
  const Screen = () => {
    // The record outlives the screen. That lets a later step ask on behalf of a screen that has
    // already closed.
    moves[name] = useMoves();
    return null;
  };
  screens[name] = () => Screen;
}

/** The open entries from below to above; a drawer with what it shows. */
const open = () =>
  navigator.getRootState()?.routes.map(({ name, state }) => {
    // An entry without nested state, such as a stack screen, is listed by its name alone.
    const shown = state?.routes[state.index ?? 0]?.name;
    return shown ? `${name}/${shown}` : name;
  });

type Step = [asker: RouteName, how: keyof Moves, route?: RouteName];

async function walk(steps: Step[]) {
  for (const [asker, how, route] of steps) {
    // The cast is needed because the moves differ in their parameters. If the asker was never
    // drawn, move is undefined and the call throws, so a wrong step fails the test.
    const move = moves[asker]?.[how] as (route?: RouteName) => void;
    // Awaiting act lets React draw the result, so the next step finds the moves of a newly opened
    // screen.
    await act(async () => move(route));
  }
  return open();
}

beforeEach(async () => {
  await whenStoreIsOpen(); // home is not drawn before
  await render(<AppNavigator />);
  await walk([['SplashScreen', 'reset', 'DrawerStack']]);
});

// Each row gives a title, the steps and the expected entries. In "closes a whole flow" the stack
// holds three entries with GetMoney at index 1, so leavePast pops 3 - 1 = 2 and only the drawer
// remains.
test.each<[string, Step[], string[]]>([
  [
    'opens a stack route above the side menu',
    [['HomeScreen', 'open', 'MyAccount']],
    ['DrawerStack/HomeScreen', 'MyAccount'],
  ],
  [
    'returns to an entry that is open already',
    [
      ['HomeScreen', 'open', 'SendMoney'],
      ['SendMoney', 'open', 'Topup'],
      ['Topup', 'open', 'SendMoney'],
    ],
    ['DrawerStack/HomeScreen', 'SendMoney'],
  ],
  [
    'switches the side menu for a name that both hold',
    [['HomeScreen', 'open', 'PocketSet']],
    ['DrawerStack/PocketSet'],
  ],
  [
    'opens the same name on the stack when a stack screen asks',
    [
      ['HomeScreen', 'open', 'MyAccount'],
      ['MyAccount', 'open', 'PocketSet'],
    ],
    ['DrawerStack/HomeScreen', 'MyAccount', 'PocketSet'],
  ],
  [
    'shows a route of the side menu to a stack screen',
    [
      ['HomeScreen', 'open', 'MyQRCode'],
      ['MyQRCode', 'open', 'QRCodeAddAmountScreen'],
    ],
    ['DrawerStack/HomeScreen', 'MyQRCode', 'DrawerStack/QRCodeAddAmountScreen'],
  ],
  [
    'goes back from there to the screen that asked',
    [
      ['HomeScreen', 'open', 'MyQRCode'],
      ['MyQRCode', 'open', 'QRCodeAddAmountScreen'],
      ['QRCodeAddAmountScreen', 'leave'],
    ],
    ['DrawerStack/HomeScreen', 'MyQRCode'],
  ],
  [
    'goes back from a route of the side menu to home',
    [
      ['HomeScreen', 'open', 'ReminderList'],
      ['ReminderList', 'open', 'ChangePassword'],
      ['ChangePassword', 'leave'],
    ],
    ['DrawerStack/HomeScreen'],
  ],
  [
    'closes the asking screen only, although the user has moved on',
    [
      ['HomeScreen', 'open', 'SendMoney'],
      ['SendMoney', 'open', 'Topup'],
      ['SendMoney', 'leave'],
    ],
    ['DrawerStack/HomeScreen', 'Topup'],
  ],
  [
    'moves nothing for a screen that has gone',
    [
      ['HomeScreen', 'open', 'SendMoney'],
      ['SendMoney', 'leave'],
      ['SendMoney', 'reset', 'LoginScreen'],
      ['SendMoney', 'leave'],
    ],
    ['DrawerStack/HomeScreen'],
  ],
  [
    'moves nothing for a screen of the side menu that another has taken the place of',
    [
      ['HomeScreen', 'open', 'ReminderList'],
      ['ReminderList', 'open', 'PocketSet'],
      ['ReminderList', 'leave'],
    ],
    ['DrawerStack/PocketSet'],
  ],
  [
    'leaves nobody a session to go back to from the login',
    [['HomeScreen', 'open', 'LoginScreen']],
    ['LoginScreen'],
  ],
  [
    'closes a whole flow',
    [
      ['HomeScreen', 'open', 'GetMoney'],
      ['GetMoney', 'open', 'Topup'],
      ['Topup', 'leavePast', 'GetMoney'],
    ],
    ['DrawerStack/HomeScreen'],
  ],
  [
    'resets to home, whatever the side menu showed',
    [
      ['HomeScreen', 'open', 'ReminderList'],
      ['ReminderList', 'reset', 'DrawerStack'],
    ],
    ['DrawerStack/HomeScreen'],
  ],
  [
    'resets to a screen that the side menu holds as well',
    [['HomeScreen', 'reset', 'SchedulerList']],
    ['SchedulerList'],
  ],
])('%s', async (_, steps, expected) => {
  expect(await walk(steps)).toEqual(expected);
});
