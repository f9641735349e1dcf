import { act, screen, waitFor } from '@testing-library/react-native';

import { Button } from './Button';
import { type Changing, lookUp, usePlatform } from './platform';
import { outcomeUnknown } from './verdict';
import { screens } from '@/app/screens';
import { setCurrentUserPhone } from '@/core/account/session';
import { update_SessionID } from '@/core/data/database';
import { resetTo } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import type { Reply } from '@/core/wire/replies';
import type { NextAnswer } from '@/sandbox/platform';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  expectNoAlert,
  openHome,
  openRoute,
  press,
  where,
} from '@/tests/app';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
/** What the screen does, how, and what came of each time. */
let verb: 'ask' | 'change';
let work: () => Promise<Reply>;
let how: Changing;
let results: (string | undefined)[];

function PaymentScreen() {
  const verbs = usePlatform();
  const pay = async () => void results.push((await verbs[verb](work, how))?.ResponseCode);
  return <Button label={{ text: 'Pay' }} onPress={pay} />;
}
Object.assign(screens, { Barcode: () => PaymentScreen });

const balance = jest.fn(() => callPlatform(operation('GetBalance')));
const waiting = 'Please Wait. Your Transaction is in Process...';
const unknown = /could not learn/;
const expired = { code: 'C03', description: 'Log in again' };

beforeEach(async () => {
  platform = await startPhone();
  results = [];
  work = balance.mockClear();
  verb = 'change';
  how = { loader: 'money', refusal: 'warning', lost: outcomeUnknown };
  await openHome(platform, platform.people.awa);
  await openRoute('Barcode');
});

const expectResults = (...codes: typeof results) => waitFor(() => expect(results).toEqual(codes));

/** Presses the button, and returns how to let the answer arrive. */
async function paySlowly(answer: NextAnswer = {}) {
  platform.next('GetBalance', answer);
  const arrive = holdNextAnswer();
  await press('Pay');
  await screen.findByText(/^Please Wait/);
  return () => act(async () => arrive());
}

test('a payment on a slow server happens once, however impatient its owner', async () => {
  const arrive = await paySlowly();
  await backWhileWaiting();
  screen.getByText(waiting);
  await press('Pay');
  await arrive();
  await expectResults(undefined, '000');
  expect(balance).toHaveBeenCalledTimes(1);
});

test.each([
  ['a lost answer', () => platform.next('GetBalance', { lost: true }), 'Barcode'],
  ['a plain refusal', () => platform.next('GetBalance', { code: '301', plain: true }), 'Barcode'],
  [
    'a plain end of the session',
    () => platform.next('GetBalance', { ...expired, plain: true }),
    'LoginScreen',
  ],
  [
    'an exception',
    () => (work = () => balance().then(() => Promise.reject(new Error('Disk full')))),
    'Barcode',
  ],
])('%s is not called a failed payment', async (_, happens, route) => {
  happens();
  await press('Pay');
  await dismiss(unknown);
  await expectResults(undefined);
  expect(where()).toBe(route);
});

test('an exception in a question is told as it is, and the next attempt works', async () => {
  verb = 'ask';
  work = () => Promise.reject(new Error('The camera is busy'));
  await press('Pay');
  await dismiss('The camera is busy');
  work = balance;
  await press('Pay');
  await expectResults(undefined, '000');
});

const cover = () => openRoute('MyQRCode');
const logOut = () => act(async () => resetTo('LoginScreen'));
const paid = { code: '000', description: 'Paid' };

test.each([
  ['a success', 'covered', paid, cover, 'Paid', '000'],
  ['a refusal', 'covered', { code: '301' }, cover, /Answer 301/, '301'],
  ['a success', 'gone with its session', paid, logOut, 'Paid', '000'],
  ['a lost answer', 'gone with its session', { lost: true }, logOut, unknown, 'APPGENERAL999'],
])('money is told of after %s, though its screen is %s', async (_, __, answer, move, alert, result) => {
  how = { ...how, refusal: 'return' };
  const arrive = await paySlowly(answer);
  await move();
  await arrive();
  await dismiss(alert);
  await expectResults(result);
});

test.each([
  ['an answer', {}],
  ['a refusal', { code: '301' }],
])('%s to a question neither leads on nor is told once the user has left its screen', async (_, answer) => {
  verb = 'ask';
  const arrive = await paySlowly(answer);
  await cover();
  await arrive();
  await expectResults(undefined);
  await expectNoAlert();
});

test.each([
  ['expired as well', expired, 'before'],
  ['expired as well', expired, 'after'],
  ['lost', { lost: true }, 'after'],
])(
  'once a session has expired, a reply that is %s (%j) and comes %s OK says nothing',
  async (_, answer, when) => {
    platform.next('GetReport', answer);
    const arrive = holdNextAnswer();
    const late = lookUp(() => callPlatform(operation('GetReport', { ReportCode: '11' })));
    platform.next('GetBalance', expired);
    await press('Pay');
    await screen.findByText(/Log in again/);
    if (when === 'before') arrive();
    await press('OK');
    await arriveAt('LoginScreen');
    arrive();
    await late;
    await expectNoAlert();
  },
);

test.each([
  ['somebody else', () => setCurrentUserPhone(platform.people.moussa.phone)],
  ['its user in a new session', () => update_SessionID('newer', platform.people.awa.phone)],
])('the refusal of an old session does not log out %s', async (_, takeOver) => {
  verb = 'ask';
  const arrive = await paySlowly(expired);
  takeOver();
  await arrive();
  await expectResults(undefined);
  await expectNoAlert();
  expect(where()).toBe('Barcode');
});
