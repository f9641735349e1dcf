import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { Button } from './Button';
import { lookUp, useOperation } from './useOperation';
import { AppNavigator } from '@/core/app/AppNavigator';
import { navigator } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import type { Reply } from '@/core/wire/replies';
import { type Platform, signIn, startPhone } from '@/tests/platform';
import { SystemAlerts } from '@/widgets/dialogs/alerts';
import { ScreenLoader } from '@/widgets/dialogs/loading';

jest.mock('@/core/app/screens', () => ({ screens: {} }));
const { screens } = jest.requireMock<{ screens: Record<string, () => ComponentType> }>('@/core/app/screens');

let platform: Platform;
/** What the screen's operation does, and what came of each one. */
let work: () => Promise<Reply>;
let results: (string | undefined)[];

function PaymentScreen() {
  const run = useOperation();
  const pay = async () => {
    const reply = await run(work, { money: true, refusal: 'warning' });
    results.push(reply?.ResponseCode);
  };
  return <Button label={{ text: 'Pay' }} onPress={pay} />;
}
screens.SplashScreen = () => PaymentScreen;

const balance = jest.fn(() => callPlatform(operation('GetBalance')));
const where = () => navigator.getCurrentRoute()?.name;
const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

beforeEach(async () => {
  platform = await startPhone();
  await signIn(platform, platform.people.awa ?? { phone: '' });
  results = [];
  work = balance.mockClear();
  await render(
    <>
      <AppNavigator />
      <ScreenLoader />
      <SystemAlerts />
    </>,
  );
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a payment on a slow server happens once, however impatient its owner', async () => {
  platform.next('GetBalance', { late: 900 });
  await press('Pay');
  await pass(750); // the button would take another tap by now
  await fireEvent(screen.getByText('Please Wait. Your Transaction is in Process...'), 'requestClose'); // the back key
  screen.getByText('Please Wait. Your Transaction is in Process...');
  await press('Pay');
  await pass(400);
  expect([balance.mock.calls.length, results]).toEqual([1, [undefined, '000']]);
});

test('a lost answer is not called a failure', async () => {
  platform.next('GetBalance', { lost: true });
  await press('Pay');
  await pass(300);
  screen.getByText(/transaction history/);
  await press('OK');
  expect(results).toEqual([undefined]);
});

test('two calls that find the session expired give one alert, and then the login', async () => {
  for (const name of ['GetBalance', 'GetReport'])
    platform.next(name, { code: 'C03', description: 'Log in again' });
  work = async () => {
    void lookUp(() => callPlatform(operation('GetReport', { ReportCode: '11' })));
    return balance();
  };
  await press('Pay');
  await pass(300);
  await press('OK');
  expect([screen.queryByText(/Log in again/), where()]).toEqual([null, 'LoginScreen']);
});

test('an exception is told, and the next attempt works', async () => {
  work = () => Promise.reject(new Error('The camera is busy'));
  await press('Pay');
  await pass(300);
  screen.getByText('The camera is busy');
  await press('OK');
  work = balance;
  await pass(700);
  await press('Pay');
  await pass(300);
  expect(results).toEqual([undefined, '000']);
});

test('a screen that the user has left does not go on when its answer comes', async () => {
  platform.next('GetBalance', { late: 300 });
  await press('Pay');
  await act(() => navigator.reset({ index: 0, routes: [{ name: 'SendMoney' }] }));
  await pass(500);
  expect([balance.mock.calls.length, results]).toEqual([1, [undefined]]);
});
