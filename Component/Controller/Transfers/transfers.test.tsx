import { screen, waitFor } from '@testing-library/react-native';

import { InternalTransactionMenuEnm } from '@/core/enums';
import {
  arriveAt,
  dismiss,
  fillIn,
  openHome,
  openRoute,
  pass,
  press,
  pressBackKey,
  type,
  where,
} from '@/tests/app';
import { setOnline } from '@/tests/phone/network';
import { type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  setOnline(true);
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

const balances = () => [platform.people.awa.balance, platform.people.moussa.balance];
const untouched = ['100.00', '100.00'];
const form = { 'Enter Number': '770000002', 'Enter Amount': '10', Reference: 'Rent', MPIN: '1357' };
const unknown = /could not learn whether this went through/;

/** A way in which money moves between Awa, who is at the phone, and Moussa. */
interface Way {
  name: string;
  /** Leads up to the last press. */
  prepare: () => Promise<unknown>;
  /** The button that starts the transfer, and the one that sends it. */
  buttons: readonly [first: string, last: string];
  method: string;
  after: readonly string[];
  /** An expired session is told in the receipt. */
  staysLoggedIn?: boolean;
}

async function submit(fields: Record<string, string> = form) {
  await fillIn(fields);
  await press('SUBMIT');
  await screen.findByRole('button', { name: 'CONFIRM' });
}

const ways: Way[] = [
  {
    name: 'sending to a number',
    async prepare() {
      await openRoute('SendMoney');
      await openRoute('SendMoneyDetailsScreen', {
        internalTransactionMenu: InternalTransactionMenuEnm.SendMoneyReg,
        go_back_key: 'SendMoney',
      });
      await submit();
    },
    buttons: ['SUBMIT', 'CONFIRM'],
    method: 'SendMoney',
    after: ['89.90', '110.00'],
    staysLoggedIn: true,
  },
  {
    name: 'taking with a one-time password',
    async prepare() {
      await openRoute('GetMoney');
      await openRoute('GetMoneyWithOTPScreen', {
        title: 'getMoneyString.lbl_GetMoney_With_OTP',
        go_back_key: 'GetMoney',
      });
      await submit();
      await press('CONFIRM');
      await screen.findByLabelText('Enter OTP');
      await type('Enter OTP', platform.otpOf('770000002'));
    },
    buttons: ['SUBMIT', 'Next'],
    method: 'GetMoneyConfirm',
    after: ['109.90', '90.00'],
  },
];

describe.each(ways)('$name', ({ prepare, buttons: [first, last], method, after, staysLoggedIn }) => {
  beforeEach(prepare);

  test('moves the money once, in spite of the back key and another press', async () => {
    const route = where();
    platform.next(method, { late: 1500 });
    await press(last);
    await waitFor(() => expect(platform.received(method)).toHaveLength(1));
    await pressBackKey();
    await pass(750); // a button takes no second press before that
    await press(first);
    await screen.findByText('Success');
    expect(where()).toBe(route);
    await press('Close');
    await arriveAt('HomeScreen');
    expect(platform.received(method)).toHaveLength(1);
    expect(balances()).toEqual(after);
  });

  test('says "Fail" and why when the request never left', async () => {
    setOnline(false);
    await press(last);
    await screen.findAllByText('Fail');
    await screen.findByText('No internet connection available');
    expect(balances()).toEqual(untouched);
  });

  test('never calls a lost answer a failure, and asks for the MPIN again', async () => {
    platform.next(method, { lost: true });
    await press(last);
    await screen.findByText('Pending');
    await screen.findByText(unknown);
    expect(screen.queryByText(/Fail|failed|Autopay|Updated Amount/)).toBeNull();
    expect(screen.getByLabelText('MPIN', { includeHiddenElements: true })).toHaveDisplayValue('');
    expect(balances()).toEqual(after);
  });

  const ending = staysLoggedIn ? '105' : 'C03';
  test(`leads to the login after ${ending}`, async () => {
    platform.next(method, { code: ending });
    await press(last);
    await dismiss(new RegExp(`Answer ${ending}`));
    await arriveAt('LoginScreen');
    expect(balances()).toEqual(untouched);
  });
});
