import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { checkUserinfoPhoneNum } from '@/core/data/database';
import { loansOf } from '@/sandbox/operations/loans';
import type { Person } from '@/sandbox/world/people';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  openHome,
  openRoute,
  pick,
  press,
  pressBackKey,
  see,
  tick,
  type,
  waitForAnswer,
  where,
} from '@/tests/app';
import { seeRow } from '@/tests/paying';
import { setOnline } from '@/tests/phone/network';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
});

const AMOUNT = 'Request Loan Amount (USD)';
const offline = 'No internet connection available';

/** Moussa's wallet, and the debt of each of his loans. */
function books() {
  const { moussa } = platform.people;
  return [moussa.balance, ...loansOf(platform.world, moussa).map(({ debt }) => debt)];
}

async function openLoans(person: Person, before?: () => void) {
  await openHome(platform, person);
  before?.();
  await openRoute('MyLoanHome');
  await waitForAnswer();
}

async function fillInLoan(amount: string) {
  await press('REQUEST LOAN');
  await type(AMOUNT, amount);
  await pick('1 Week');
  await tick(/I accept/);
  await type('MPIN', '1357');
}

async function fillInRepayment(loan: RegExp, part?: string) {
  await press(loan);
  await press('Repay Loan');
  if (part) {
    await pick('Partial Payment');
    await type('Amount To Be Paid', part);
  }
  await type('MPIN', '1357');
}

async function closeReceipt() {
  const loads = platform.received('LoanHistory').length;
  await press('Close');
  await arriveAt('MyLoanHome');
  await waitForAnswer();
  expect(platform.received('LoanHistory')).toHaveLength(loads + 1);
}

test('a loan is taken, and paid back in two parts', async () => {
  const { awa } = platform.people;
  const money = platform.total();
  await openLoans(awa);
  await see('500.00 (100.00 %)', 'No Loans created yet');

  await fillInLoan('100.50');
  await press('Submit');
  await see('Loan 1', '10.05', '3.01', '113.56');
  await press('CONFIRM');
  await see('Success', /You took a loan on Mobile Number 770000001 of \(USD\) 113.56/);
  await closeReceipt();
  await see('113.56 (22.71 %)');
  expect(awa.balance).toBe('200.50');

  for (const [part, sentence, left] of [
    ['13.56', /partial amount .* USD 13.56/, 'Remaining: 100.00'],
    [undefined, /full amount .* USD 100.00/, 'Remaining: 0.00'],
  ] as const) {
    await fillInRepayment(/USD 100.50 taken on/, part);
    await press('Submit');
    await press('CONFIRM');
    await see(sentence);
    await closeReceipt();
    await see(left);
  }
  expect([awa.balance, platform.total()]).toEqual(['86.94', money]);
  const [request = {}] = platform.received('ApplyForCredit');
  expect(request).toMatchObject({ BillPayData: '{"period":"7"}', TopupValue: '100.50' });
  expect(Object.keys(request).slice(0, 4)).toEqual([
    'LoginID',
    'LoginPassword',
    'BillPayData',
    'OperatorRequestID',
  ]);
});

test('what is wrong with a request is named, and only the provider judges the amount', async () => {
  await openLoans(platform.people.awa);
  await press('REQUEST LOAN');
  const steps: [() => Promise<unknown>, string | RegExp][] = [
    [() => type(AMOUNT, '-abc'), 'Enter Request Loan Amount'],
    [() => type(AMOUNT, '0.5'), 'Loan Amount Not Valid'],
    [() => type(AMOUNT, '600'), 'Select Loan Duration'],
    [() => pick('3 Month'), 'Max Loan Duration 31 days'],
    [() => pick('1 Month'), 'Please accept Terms and Condition'],
    [() => tick(/I accept/), 'Enter MPIN'],
    [() => type('MPIN', '135'), /minimum of 4 Digit/],
  ];
  for (const [step, alert] of steps) {
    await step();
    await press('Submit');
    await screen.findByRole('button', { name: 'OK' });
    await see(alert);
    await press('OK');
  }
  expect(platform.received('ValidateUserMPIN')).toEqual([]);

  await type('MPIN', '1357');
  await press('Submit');
  await press('CONFIRM');
  await see('Fail', 'This is more than you may borrow.');
  await closeReceipt();
});

test('a partial payment needs an amount above zero', async () => {
  await openLoans(platform.people.moussa);
  await fillInRepayment(/USD 75.00/, '-0');
  await press('Submit');
  await dismiss('Enter Amount To Be Paid');
  expect(screen.queryByText('CONFIRM')).toBeNull();
});

test('a repaid loan has no days left, and nothing less than nothing remains of it', async () => {
  await openLoans(platform.people.moussa);
  expect(await screen.findByText(/Days Left/)).toHaveTextContent('-5 Days Left');
  await fillInRepayment(/USD 50.00/, '10');
  await press('Submit');
  await seeRow('Remaining Loan Amount (USD)', '0.00');
});

describe('the loan home', () => {
  test('opened offline, fetches the terms when a loan is asked for', async () => {
    await openLoans(platform.people.awa, () => setOnline(false));
    await see('Warning');
    await dismiss(offline);
    expect(screen.queryByText('No Loans created yet')).toBeNull();
    setOnline(true);
    platform.next('CheckCredit', { members: { ProviderResponse: 'Try later' } });
    await press('REQUEST LOAN');
    await dismiss(/^Sorry/);
    expect(where()).toBe('MyLoanHome');
    await press('REQUEST LOAN');
    await see('Available Loan Amount 500.00');
  });

  test('shows no figures without the history, and a new loan takes its number from that', async () => {
    await openLoans(platform.people.moussa, () => platform.next('LoanHistory', { code: '500' }));
    await dismiss('Answer 500');
    expect(screen.queryByText(/0\.00|%/)).toBeNull();
    await fillInLoan('10');
    await press('Submit');
    await see('Loan 3');
  });

  test('shows dashes for what the provider garbled, and no chart of nothing', async () => {
    const loans = [{ loanAmount: 5, debtAmount: 'n/a', creditTime: 'yesterday', creditPeriod: 7 }];
    const members = { ProviderResponse: JSON.stringify({ code: '200', loans }) };
    await openLoans(platform.people.kine, () => platform.next('LoanHistory', { members }));
    await see('USD 5.00 taken on –', 'Paid: –', 'Remaining: –', '– Days Left');
    expect(screen.getAllByText('0.00')).toHaveLength(3);
    expect(screen.queryByTestId('doughnut', { includeHiddenElements: true })).toBeNull();
    await fillInRepayment(/USD 5.00/);
    await press('Submit');
    await dismiss('Enter Amount To Be Paid');
  });
});

describe.each([
  { method: 'ApplyForCredit', prepare: () => fillInLoan('10'), after: ['110.00', '0.00', '60.00', '12.20'] },
  {
    method: 'ApplyCredit',
    prepare: () => fillInRepayment(/USD 75.00/, '10'),
    after: ['90.00', '0.00', '50.00'],
  },
])('$method', ({ method, prepare, after }) => {
  const untouched = ['100.00', '0.00', '60.00'];

  beforeEach(async () => {
    await openLoans(platform.people.moussa);
    await prepare();
    await press('Submit');
  });

  test('moves money once, and nobody leaves the waiting page of either call', async () => {
    const route = where();
    let arrive = holdNextAnswer();
    const confirm = await screen.findByRole('button', { name: 'CONFIRM' });
    await fireEvent.press(confirm);
    await fireEvent.press(confirm);
    for (const call of ['ValidateUserMPIN', method]) {
      await waitFor(() => expect(platform.received(call)).toHaveLength(1));
      await backWhileWaiting();
      await pressBackKey();
      await press('Submit');
      await see(/^Please Wait/);
      expect(screen.queryByText('CONFIRM')).toBeNull();
      const release = arrive;
      if (call !== method) arrive = holdNextAnswer();
      release();
    }
    await see('Success');
    expect([where(), books()]).toEqual([route, after]);
  });

  test.each([
    ['is wrong', () => (platform.people.moussa.mpin = '2468'), '205 The MPIN is wrong.'],
    ['is not sent', () => setOnline(false), `APPGENERAL999 ${offline}`],
    [
      'gets no answer',
      () => platform.next('ValidateUserMPIN', { lost: true }),
      /APPGENERAL999 Something went wrong/,
    ],
    ['is answered "099"', () => platform.next('ValidateUserMPIN', { code: '099' }), /Answer 099/],
  ])('keeps the form and tells the provider nothing when the MPIN %s', async (_, trouble, alert) => {
    trouble();
    await press('CONFIRM');
    await dismiss(alert);
    expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('1357');
    expect([platform.received(method), books()]).toEqual([[], untouched]);
  });

  test('never calls a lost answer a failure, and shows what became of it', async () => {
    const sent = jest.spyOn(globalThis, 'fetch');
    platform.next(method, { lost: true });
    await press('CONFIRM');
    await see('Pending', '10.00', /could not learn whether this went through/);
    expect(screen.queryByText(/Fail|successfully|Remaining Loan|Description/)).toBeNull();
    // The sandbox would carry a repeated one out once, and a provider may not.
    const requests = sent.mock.calls.filter((call) => JSON.stringify(call).includes(`type=${method}&`));
    expect(requests).toHaveLength(1);
    await closeReceipt();
    await see(`Remaining: ${after.at(-1)}`);
    expect(books()).toEqual(after);
  });

  test.each([
    ['000', 400],
    ['099', '400'],
  ])('believes neither half of a reply %j in which the provider says %j', async (ResponseCode, code) => {
    const ProviderResponse = JSON.stringify({ code, message: 'Insufficient funds', totalPayment: 77.5 });
    platform.next(method, { members: { ResponseCode, ProviderResponse } });
    await press('CONFIRM');
    await see('Pending', 'Insufficient funds', /could not learn whether this went through/);
    expect(screen.queryByText(/Success|successfully|Remaining Loan|77.50/)).toBeNull();
  });

  test.each([
    ['the network stays away after a lost answer', { lost: true }, 'Pending', offline],
    ['the loans cannot be listed after a success', {}, 'Success', 'Answer 500'],
  ])('shows no old debts, nor that there are none, when %s', async (_, answer, status, alert) => {
    platform.next(method, answer);
    await press('CONFIRM');
    await see(status);
    platform.next('LoanHistory', { code: '500' });
    setOnline(alert !== offline);
    await press('Close');
    await dismiss(alert);
    expect(where()).toBe('MyLoanHome');
    expect(screen.queryByText(/Remaining|%|No Loans/)).toBeNull();
  });

  test('takes "099" for a success, and invents no figures', async () => {
    platform.next(method, { members: { ResponseCode: '099', ProviderResponse: '{"totalPayment":"soon"}' } });
    await press('CONFIRM');
    await see('Success');
    expect(screen.queryByText(/NaN|^0.00$|Interest Fee|You took/)).toBeNull();
    expect(books()).toEqual(after);
  });

  test.each([
    ['ValidateUserMPIN', 'C03'],
    [method, '105'],
  ])('leads to the login and wipes nothing when %s says %s', async (call, code) => {
    platform.next(call, { code });
    await press('CONFIRM');
    await dismiss(new RegExp(`Answer ${code}`));
    await arriveAt('LoginScreen');
    expect([checkUserinfoPhoneNum('770000002'), books()]).toEqual([true, untouched]);
  });
});
