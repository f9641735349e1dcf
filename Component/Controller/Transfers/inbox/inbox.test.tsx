import { screen, waitFor } from '@testing-library/react-native';

import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  expectNoAlert,
  openHome,
  press,
  type,
  waitForAnswer,
} from '@/tests/app';
import { holdAnswerTo, type Platform, startPhone } from '@/tests/platform';
import { callAs } from '@/tests/sandbox';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

const MPin = '1357';
const asAwa = () => callAs(platform, platform.people.awa);
const asMoussa = () => callAs(platform, platform.people.moussa);
const moussaAsks = (Amount: string) =>
  asMoussa()('RequestMoney', { Phone: '770000001', Amount, MPin, Reference: 'Rent' });

function moussaDeclines(Amount: string) {
  const { AccessID } = asAwa()('RequestMoney', { Phone: '770000002', Amount, MPin, Reference: '' });
  asMoussa()('RequestMoneyRedeem', { AccessLogID: AccessID, IsPay: 2, MPin });
}

const amounts = () => screen.getAllByText(/^\d+\.00$/).map(({ children }) => children[0]);

test('waiting requests stand before declined ones, the newest first', async () => {
  moussaDeclines('9');
  ['1', '2', '3'].forEach(moussaAsks);
  const RequestedDateTime = ['2026-01-05 10:00:00', '2026-03-07 09:00:00', '2026-01-05 10:00:00'];
  platform.next('GetRequestMoney', { members: { RequestedDateTime } });
  await press('Notification');
  await screen.findByText('9.00');
  expect(amounts()).toEqual(['2.00', '1.00', '3.00', '9.00']);
  screen.getByText('07-Mar-2026');
});

test('a request cannot be typed over, and declining it moves nothing', async () => {
  moussaAsks('15');
  await press('Notification');
  await press(/Moussa Ba/);
  await screen.findByText('Rent');
  expect(screen.queryByDisplayValue(/./)).toBeNull();
  await type('MPIN', MPin);
  await press('Decline');
  await screen.findByText('Your Request Has Been Declined');
  await press('Close');
  await arriveAt('HomeScreen');
  expect(asMoussa()('GetCloseRequest').Amount).toEqual(['15.00']);
  expect([platform.people.awa.balance, platform.people.moussa.balance]).toEqual(['100.00', '100.00']);
});

test('one press of the back key leaves both lists, and TRY AGAIN asks for both anew', async () => {
  moussaAsks('1');
  moussaDeclines('9');
  const lists = ['GetRequestMoney', 'GetCloseRequest'];
  for (const list of lists) platform.next(list, { code: '500' });
  await press('Notification');
  for (const _ of lists) await dismiss('Answer 500');

  const late = lists.map((list) => holdAnswerTo(platform, list, { lost: true }));
  await press('TRY AGAIN');
  await backWhileWaiting();
  expect(screen.queryByText(/^Please Wait/)).toBeNull();
  await press('TRY AGAIN');
  await waitForAnswer();
  for (const arrive of late) arrive();
  await expectNoAlert();
  expect(amounts()).toEqual(['1.00', '9.00']);
});

test('a request is put away for good before another can be', async () => {
  ['8', '9'].forEach(moussaDeclines);
  await press('Notification');
  const arrive = holdAnswerTo(platform, 'RequestMoneyClose');
  await press('Close 2');
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await dismiss('Request Has Been Closed Successfully.');
  await waitFor(() => expect(amounts()).toHaveLength(1));
  await press('Close 1');
  await dismiss('Request Has Been Closed Successfully.');
  await screen.findByText('No Notification Found');
});

test('a list that cannot be reloaded shows nothing old, and doubles no row', async () => {
  moussaAsks('1');
  ['8', '9'].forEach(moussaDeclines);
  await press('Notification');
  await screen.findByText('9.00');
  const [, , kept] = amounts();
  platform.next('GetRequestMoney', { code: '500' });
  await press('Close 2');
  await dismiss('Request Has Been Closed Successfully.');
  await dismiss('Answer 500');
  expect(amounts()).toEqual([kept]);
});

test('lists that fail are told of in their order, and can be loaded again', async () => {
  moussaAsks('1');
  platform.next('GetRequestMoney', { code: 'C03' });
  platform.next('GetCloseRequest', { code: '500' });
  await press('Notification');
  await dismiss('Answer C03');
  await dismiss('Answer 500');
  expect(screen.queryByText('No Notification Found')).toBeNull();
  await press('TRY AGAIN');
  await screen.findByText('1.00');
});
