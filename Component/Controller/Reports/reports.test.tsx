import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { toggleSideMenu } from '@/core/navigation';
import { addDays, DAY, writeDate } from '@/core/values/dates';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  dismiss,
  openField,
  openHome,
  openRoute,
  pickDate,
  press,
  pressLink,
  settle,
  type,
  waitForAnswer,
} from '@/tests/app';
import { setOnline } from '@/tests/phone/network';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';
import { callAs } from '@/tests/sandbox';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
});

const daysAgo = (days: number) => writeDate(addDays(new Date(), -days), DAY);
const conditions = () =>
  platform
    .received('GetReport')
    .filter(({ ReportCode }) => ReportCode !== '11')
    .map(({ Condition }) => Condition);

const amounts = () => screen.queryAllByLabelText(/^(Debit|Credit) /).map(({ props }) => props['aria-label']);
const showsRows = (count: number) => waitFor(() => expect(amounts()).toHaveLength(count));
const rest = () => ['Load More...', 'No Transaction'].filter((text) => screen.queryByText(text));

async function openHistory() {
  await openHome(platform, platform.people.awa);
  await press('Menu');
  await press(/Transaction History/);
  await showsRows(5);
  await waitForAnswer();
}

async function loadMore() {
  await waitForAnswer();
  await press('Load More...');
  await waitForAnswer();
}

test('the history has the newest on top, and pages under its filter until a page is short', async () => {
  const { awa, moussa } = platform.people;
  const { AccessID } = callAs(platform, moussa)('SendMoney', {
    Phone: awa.phone,
    Amount: '7',
    MPin: '1357',
    Remark: '',
  });
  await openHistory();
  expect(screen.getAllByText(/^Transaction ID/)[0]).toHaveTextContent(`Transaction ID: ${String(AccessID)}`);
  expect(amounts()[0]).toBe('Credit USD 7');
  expect(screen.getByText(/^Status/).parent).toHaveTextContent(/USD 200.*Status: Fail$/);

  await choose('Service', 'Airtime');
  await waitForAnswer();
  await press('Out');
  await loadMore();
  // Not "Cash In", which has the same id as the airtime.
  expect(screen.getAllByText('Zeltel Airtime')).toHaveLength(6);
  expect(rest()).toEqual([]);
  expect(conditions().at(-1)).toEqual({
    RecordCount: '5',
    StartPosition: 5,
    Out: '1',
    ServiceID: '1',
    ServiceType: '1',
  });
  expect(platform.received('GetReport').at(-1)).not.toHaveProperty('function');
});

test('a failure shows neither old rows nor "No Transaction", and the same choice tries again', async () => {
  await openHistory();
  setOnline(false);
  await choose('Period', 'Last 30 Day');
  await dismiss(/internet/i);
  expect([amounts(), rest()]).toEqual([[], []]);

  setOnline(true);
  await choose('Period', /Last 30 Day/);
  await showsRows(5);
  platform.next('GetReport', { code: '500', description: 'Busy' });
  await loadMore();
  await dismiss('Busy');
  expect([amounts().length, rest()]).toEqual([5, ['Load More...']]);

  platform.next('GetReport', { code: 'C03' });
  await loadMore();
  await dismiss(/C03/);
  await arriveAt('LoginScreen');
});

test('a page stays that came while an earlier request for it failed', async () => {
  await openHistory();
  const fail = holdAnswerTo(platform, 'GetReport', { code: '500' });
  await press('Load More...');
  await backWhileWaiting();
  const arrive = holdAnswerTo(platform, 'GetReport');
  await press('Load More...');
  fail();
  await settle();
  arrive();
  await showsRows(10);
  expect(rest()).toEqual(['Load More...']);
});

test.each([
  ['the history', 'TransactionHistory', 'From', 'To'],
  ['the passbook', 'ViewPassbook', 'Start Date', 'End Date'],
] as const)('%s never tries days again that have been changed', async (_, route, first, last) => {
  await openHome(platform, platform.people.awa);
  await openRoute(route);
  if (route === 'TransactionHistory') await choose('Period', 'Custom Range');
  await pickDate(first, daysAgo(8));
  platform.next('GetReport', { code: '500', description: 'Busy' });
  await pickDate(last, daysAgo(0));
  await dismiss('Busy');
  screen.getByText('TRY AGAIN');
  await pickDate(first, daysAgo(1));
  expect(screen.queryByText('TRY AGAIN')).toBeNull();

  const fail = holdAnswerTo(platform, 'GetReport', { code: '500' });
  await pickDate(last, daysAgo(0));
  await backWhileWaiting();
  await pickDate(first, daysAgo(2));
  fail();
  await settle();
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});

test('the recent transactions, which have no filter to press again, can be tried again', async () => {
  await openHome(platform, platform.people.awa);
  setOnline(false);
  await openRoute('TransactionHistory', { isHomeScreen: true });
  await dismiss(/internet/i);
  setOnline(true);
  await press('TRY AGAIN');
  await showsRows(5);
  expect(rest()).toEqual(['Load More...']);
});

test.each([
  ['another direction', () => press('Out'), 5],
  ['a custom range', () => choose('Period', 'Custom Range'), 0],
])('a late answer never appears under %s', async (_, chooseAgain, rows) => {
  await openHistory();
  const arrive = holdNextAnswer();
  await press('In');
  await waitFor(() => expect(conditions()).toHaveLength(2));
  await backWhileWaiting();
  await chooseAgain();
  await showsRows(rows);
  arrive();
  await settle();
  expect(amounts()).toEqual(Array(rows).fill(expect.stringMatching(/^Debit/)));
});

test('a second tap while the first is answered loses no rows', async () => {
  await openHistory();
  const arrive = holdNextAnswer();
  const button = screen.getByRole('button', { name: 'In' });
  await fireEvent.press(button);
  await fireEvent.press(button);
  arrive();
  await showsRows(5);
  expect(conditions()).toHaveLength(2);
});

test('a custom range sends nothing until it has its end day', async () => {
  await openHistory();
  await choose('Period', 'Custom Range');
  await openField('To');
  await dismiss('Please Select Start Date');
  await pickDate('From', daysAgo(5));
  await press('Out');
  expect([conditions().length, rest()]).toEqual([1, ['No Transaction']]);

  await pickDate('To', daysAgo(1));
  await showsRows(4);
  expect(conditions()[1]).toMatchObject({ Out: '1', EndTime: `${daysAgo(1)} 23:59:59` });

  await choose('Period', 'Today');
  await showsRows(1);
  await choose('Period', 'Custom Range');
  await showsRows(4);
  expect(conditions()[3]).toEqual(conditions()[1]);
});

test('the side menu opens the whole history over the recent transactions', async () => {
  await openHome(platform, platform.people.moussa);
  await pressLink('Recent Transactions');
  await screen.findByText('No Transaction');
  expect(screen.queryByText('View Passbook')).toBeNull();
  await act(async () => toggleSideMenu());
  await press(/Transaction History/);
  await screen.findByText('View Passbook');
});

test("the passbook's Load More goes on with the period of its rows, until a page is empty", async () => {
  await openHome(platform, platform.people.awa);
  await openRoute('ViewPassbook');
  await pickDate('Start Date', daysAgo(8));
  await pickDate('End Date', daysAgo(0));
  await showsRows(5);
  await pickDate('Start Date', daysAgo(1));
  await loadMore();
  expect([amounts().length, rest()]).toEqual([6, ['Load More...']]);
  await loadMore();
  expect([amounts().length, rest()]).toEqual([6, []]);
  expect(amounts().at(-1)).toBe('Credit USD 12.5');

  await pickDate('End Date', daysAgo(0));
  await showsRows(3);
  expect(amounts()).toEqual(['Debit USD 0.1', 'Debit USD 10', 'Debit USD 10']);
  expect(screen.getAllByText(/^Closing Balance/)[0]).toHaveTextContent('Closing Balance 100');
});

test("a parent reads a child wallet's passbook", async () => {
  const { awa, binta } = platform.people;
  callAs(platform, binta)('SendMoney', { Phone: '770000002', Amount: '3', MPin: '1357', Remark: '' });
  await openHome(platform, awa);
  await openRoute('ChildWalletViewPassbook', { selectedChildWalletPhone: binta.phone });
  await pickDate('From Date', daysAgo(0));
  await pickDate('To Date', daysAgo(0));
  await screen.findByText('To: 770000002');
  await loadMore();
  expect(platform.received('GetReport').at(-1)).toMatchObject({ ReportCode: '4', Phone: binta.phone });
});

test('a statement is checked in order, keeps its form when refused, and leads back to the history', async () => {
  await openHistory();
  await loadMore();
  await press('Email Account Statement');
  const steps: [() => Promise<unknown>, string][] = [
    [async () => {}, 'Enter Email'],
    ...[' awa@example.com', 'a..b@example.com', 'awa@mail.test', `a@${'a'.repeat(100_000)}!`].map(
      (email): [() => Promise<unknown>, string] => [
        () => type('Registered Email ID', email),
        'Enter Valid Email',
      ],
    ),
    [() => type('Registered Email ID', 'a.w-a@mail.example.org'), 'Enter Current Password'],
    [() => type('MPIN', '135'), 'Current Password Must be minimum of 4 Digit'],
    [() => type('MPIN', '1350'), 'Select Start Date'],
    [() => pickDate('From Date', '2026-03-01'), 'Select End Date'],
    [() => pickDate('To Date', '2026-03-31'), 'The MPIN is wrong.'],
    [() => type('MPIN', '1357'), 'This is not the e-mail address of your account.'],
  ];
  for (const [fill, alert] of steps) {
    await fill();
    await fireEvent(screen.getByLabelText('MPIN'), 'submitEditing');
    await dismiss(alert);
  }
  await type('Registered Email ID', 'awa@example.com');
  const arrive = holdNextAnswer();
  await press('SEND MAIL');
  await backWhileWaiting();
  screen.getByText(/^Please Wait/); // or corrected dates would pass for those that are sent
  arrive();
  await dismiss('Statement Send Successfully');
  await arriveAt('TransactionHistory');
  expect(amounts()).toHaveLength(10);
  expect(platform.messagesTo('awa@example.com')).toEqual([
    'Your account statement from 2026-03-01 to 2026-03-31',
  ]);
});
