import { screen } from '@testing-library/react-native';

import { InternalTransactionMenuEnm } from '@/core/enums';
import { conceal } from '@/core/handOver';
import { operation } from '@/core/wire/calls';
import { storedRequests } from '@/sandbox/operations/savings';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  fillIn,
  openHome,
  openRoute,
  pick,
  pickDate,
  press,
  pressBackKey,
  pressInRow,
  tick,
  type,
  where,
} from '@/tests/app';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.moussa);
});

const stored = (kind: '3' | '4') => storedRequests(platform.world, platform.people.moussa, kind);
const chosenDays = () => screen.queryAllByRole('checkbox', { name: /day$|^All$/, checked: true }).length;

async function pickPeriod(start: string, end: string) {
  await pickDate('Start Date', start);
  await pickDate('End Date', end);
  await pickDate('Select Time', '08:30');
}

test('a weekly reminder is stored with the days that are shown', async () => {
  await openRoute('ReminderList');
  await screen.findByText('Market stall');
  await press('ADD REMINDER');
  await fillIn({
    'Reminder Name': 'Water',
    'Reminder Description': 'Bill',
    'Enter Email ID': 'm@mail.example',
  });
  await pick('Weekly');
  await tick('All');
  expect(chosenDays()).toBe(8);
  await tick('Friday');
  expect(chosenDays()).toBe(6);
  await tick('Friday');
  await tick('All');
  await tick('Sunday');
  await tick('Monday');
  await pick('Weekly');
  screen.getByRole('radio', { name: 'Daily', checked: true });
  await pick('Weekly');
  await pickPeriod('2099-03-03', '2099-03-17');
  await press('ADD REMINDER');

  await screen.findByText('Weekly - Email');
  screen.getByText(/From : 03-Mar-2099\sTo : 17-Mar-2099/);
  expect(stored('3')[1]?.ScheduleData).toEqual({ 0: '2', 1: '1' });
});

test('a reminder that began in the past keeps its dates when it is renamed', async () => {
  const [before] = stored('3');
  await openRoute('ReminderList');
  await pressInRow(/Market stall/, 'Edit');
  await type('Reminder Name', 'Stall');
  await press('Update');
  await screen.findByText('Stall');
  expect(stored('3')).toEqual([{ ...before, Title: 'Stall' }]);

  await pressInRow(/Stall/, 'Delete');
  await press('YES');
  await screen.findByText('No reminder set yet ?');
});

test('nobody leaves an update, so the next one builds on it', async () => {
  await openRoute('ReminderList');
  await pressInRow(/Market stall/, 'Edit');
  await type('Reminder Name', 'Stall');
  const arrive = holdNextAnswer();
  await press('Update');
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await pressInRow(/Stall/, 'Edit');
  await type('Reminder Description', 'Rent');
  await press('Update');
  await screen.findByText('Rent');
  expect(stored('3')).toMatchObject([{ Title: 'Stall', Description: 'Rent' }]);
});

test('a reminder is told of when its list cannot be loaded', async () => {
  await openRoute('ReminderList');
  await pressInRow(/Market stall/, 'Edit');
  await type('Reminder Name', 'Stall');
  platform.next('UpdateRequest', { members: { ResponseDescription: 'Stored' } });
  platform.next('GetRequest', { lost: true });
  await press('Update');
  await dismiss('Stored');
  await dismiss(/went wrong/);
  expect(screen.queryByText('Market stall')).toBeNull();
});

async function fillInSchedule() {
  await fillIn({ 'Schedule Name': 'Rent', 'Schedule Description': 'For the room' });
  await pick('Monthly');
  await tick('15');
  await pickPeriod('2020-01-01', '2099-12-31');
}

test('a transfer is scheduled from its receipt, once, and back leads home', async () => {
  await openRoute('SendMoney');
  await openRoute('SendMoneyDetailsScreen', {
    internalTransactionMenu: InternalTransactionMenuEnm.SendMoneyReg,
    go_back_key: 'SendMoney',
  });
  await fillIn({ 'Enter Number': '770000001', 'Enter Amount': '10', MPIN: '1357' });
  for (const button of ['SUBMIT', 'CONFIRM', 'Autopay']) await press(button);
  await fillInSchedule();

  const arrive = holdNextAnswer();
  await press('ADD SCHEDULE');
  await backWhileWaiting();
  screen.getByText('Please Wait...');
  await press('ADD SCHEDULE');
  arrive();

  await screen.findByText('770000001- SendMoney');
  expect(stored('4')).toMatchObject([
    {
      Email: '',
      ScheduleData: { 0: '15' },
      TransactionData: { Phone: '770000001', Amount: '10', MPin: '1357' },
    },
  ]);
  await pressBackKey();
  await arriveAt('HomeScreen');
});

test.each([
  ['the answer is lost', 'AddRequest', [/could not learn whether the schedule was stored/]],
  ['only its list is', 'GetRequest', ['Stored', /went wrong/]],
] as const)('a bill is stored whole and once, and shown, when %s', async (_, lost, alerts) => {
  const bill = operation('BillPay', {
    BillPayData: JSON.stringify({ Meter: '4711' }),
    Amount: '5',
    TxReference: '4711',
    ServiceName: 'Electricity',
    OperatorName: 'Orbia',
    MPin: '1357',
  });
  await openRoute('Scheduler', {
    payment: conceal({
      JsonForTransactionData: bill,
      service: 'Electricity',
      operatorName: 'Orbia',
      mobileNumber: '',
    }),
  });
  await screen.findByText('Operator Name');
  await fillInSchedule();
  platform.next('AddRequest', { members: { ResponseDescription: 'Stored' } });
  platform.next(lost, { lost: true });
  await press('ADD SCHEDULE');
  for (const alert of alerts) await dismiss(alert);
  if (lost === 'GetRequest') await press('TRY AGAIN');
  await screen.findByText('4711- Electricity- Orbia');
  expect(where()).toBe('SchedulerList');
  expect(stored('4').map(({ TransactionData }) => TransactionData)).toEqual([bill]);
});
