import { screen, waitFor } from '@testing-library/react-native';

import { storedRequests } from '@/sandbox/operations/savings';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  expectNoAlert,
  openHome,
  openRoute,
  press,
  pressBackKey,
  pressInRow,
  waitForAnswer,
  where,
} from '@/tests/app';
import { holdAnswerTo, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.moussa);
});

test.each([
  ['PocketSet', 'GetBalance', undefined, 'C03', 'LoginScreen'],
  ['PocketSet', 'PocketDelete', /Small change/, 'C03', 'PocketSet'],
  ['PocketSet', 'PocketDelete', /Small change/, '105', 'LoginScreen'],
  ['ReminderList', 'RemoveRequest', /Market stall/, '625', 'ReminderList'],
  ['SchedulerList', 'GetRequest', undefined, 'C03', 'SchedulerList'],
  ['SchedulerList', 'GetRequest', undefined, '123456789', 'LoginScreen'],
  ['SchedulerList', 'RemoveRequest', /Rent/, 'C03', 'LoginScreen'],
] as const)('in %s, %s of %s refused with %s ends in %s', async (list, method, row, code, end) => {
  storedRequests(platform.world, platform.people.moussa, '4').push({ Title: 'Rent', Id: 1 });
  platform.next(method, { code });
  await openRoute(list);
  if (row) {
    await pressInRow(row, 'Delete');
    await press('YES');
  }
  await dismiss(new RegExp(`Answer ${code}`));
  await arriveAt(end);
});

test('a list that could not be loaded does not claim to be empty', async () => {
  platform.next('GetRequest', { lost: true });
  await openRoute('SchedulerList');
  await dismiss(/went wrong/i);
  expect(screen.queryByText('No schedule set yet ?')).toBeNull();
});

test('one row is open at a time, and "No" deletes nothing', async () => {
  await openRoute('PocketSet');
  await press(/School fees/);
  await press(/Small change/);
  expect(screen.getAllByRole('button', { name: 'Delete' })).toHaveLength(1);
  await press('Delete');
  await press('No');
  await waitFor(() => expect(screen.queryByRole('button', { expanded: true })).toBeNull());
  expect([where(), platform.received('PocketDelete')]).toEqual(['PocketSet', []]);
});

test('nobody leaves a deletion, so the next one is no second press', async () => {
  const payments = storedRequests(platform.world, platform.people.moussa, '4');
  payments.push({ Title: 'Rent', Id: 1 }, { Title: 'School', Id: 2 });
  await openRoute('SchedulerList');
  const arrive = holdAnswerTo(platform, 'RemoveRequest');
  await pressInRow(/Rent/, 'Delete');
  await press('YES');
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await waitFor(() => expect(screen.queryByText('Rent')).toBeNull());
  await pressInRow(/School/, 'Delete');
  await press('YES');
  await screen.findByText('No schedule set yet ?');
  expect(payments).toEqual([]);
});

test('whoever stops waiting and tries again reads nothing of the first try', async () => {
  platform.next('GetBalance', { lost: true });
  await openRoute('PocketSet');
  await dismiss(/went wrong/);
  const arrive = holdAnswerTo(platform, 'GetBalance', { lost: true });
  await press('TRY AGAIN');
  await backWhileWaiting();
  await press('TRY AGAIN');
  await screen.findByText('Small change');
  arrive();
  await expectNoAlert();
});

test('a list that fails behind another screen says nothing there, and loads again when it shows', async () => {
  const arrive = holdAnswerTo(platform, 'GetBalance', { lost: true });
  await openRoute('PocketSet');
  await backWhileWaiting();
  await press('ADD POCKET');
  arrive();
  await expectNoAlert(); // it would pass for the fate of the new pocket
  await pressBackKey();
  await screen.findByText('Small change');
});

test.each([
  ['a lost answer', 'RemoveRequest', [/could not learn/]],
  ['a reload that fails', 'GetRequest', ['Gone', /went wrong/]],
] as const)('a deletion is not called a failure after %s, nor does its row stay', async (_, lost, alerts) => {
  await openRoute('ReminderList');
  await screen.findByText('Market stall');
  if (lost === 'GetRequest') platform.next('RemoveRequest', { members: { ResponseDescription: 'Gone' } });
  platform.next(lost, { lost: true });
  await pressInRow(/Market stall/, 'Delete');
  await press('YES');
  for (const alert of alerts) await dismiss(alert);
  await waitForAnswer();
  expect(screen.queryByText('Market stall')).toBeNull();
});
