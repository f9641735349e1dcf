import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import * as database from '@/core/data/database';
import { navigator } from '@/core/navigation';
import type { Reply } from '@/sandbox/operation';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  fillIn,
  openHome,
  openRoute,
  press,
  pressBackKey,
  see,
  settle,
  type,
  where,
} from '@/tests/app';
import { confirm, lastSent, seeRows } from '@/tests/paying';
import { willPickContact } from '@/tests/phone/contacts';
import { setOnline } from '@/tests/phone/network';
import { copied } from '@/tests/phone/pictures';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';
import { callAs, codeSentTo } from '@/tests/sandbox';
import { AppColors } from '@/widgets/look/palette';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

const balances = () => [platform.people.awa.balance, platform.people.moussa.balance];
const form = { 'Enter Number': '770000002', 'Enter Amount': '10', Reference: 'Rent', MPIN: '1357' };
const unknown = /could not learn whether this went through/;

type Rows = Readonly<Record<string, string>>;
const price = { 'Amount USD': '10', 'Transaction Fees USD': '0.10' };
const paid = 'You paid to Moussa Ba on Mobile Number 770000002 of USD';
const thanks = 'Thank you !!!';

/** A way in which money moves between Awa, who is at the phone, and Moussa. */
interface Way {
  name: string;
  /** Leads to the filled form. */
  open: () => Promise<unknown>;
  /** Without a confirmation, the first press is the last. */
  confirmed?: Rows;
  /** What lies between the confirmation and the last press. */
  consent?: () => Promise<unknown>;
  /** The button that starts the transfer, and the one that sends it. */
  buttons: readonly [first: string, last: string];
  method: string;
  sent: Reply;
  /** Beside the number of the transaction. */
  receipted: Rows;
  sentence: string;
  after: readonly string[];
  /** An expired session is told in the receipt. */
  staysLoggedIn?: boolean;
}

async function submit() {
  await press('SUBMIT');
  await screen.findByRole('button', { name: 'CONFIRM' });
}

const asMoussa = (method: string, members: Reply) =>
  callAs(platform, platform.people.moussa)(method, { Amount: '10', MPin: '1357', ...members });

async function openSending() {
  await press('Send');
  await press('Enter Number');
  await fillIn(form);
}

const ways: Way[] = [
  {
    name: 'sending to a number',
    open: openSending,
    confirmed: { 'Pay To': 'Moussa Ba', 'Mobile Number': '770000002', Reference: 'Rent', ...price },
    buttons: ['SUBMIT', 'CONFIRM'],
    method: 'SendMoney',
    sent: { Phone: '770000002', Amount: '10', Remark: 'Rent' },
    receipted: { 'Pay To': 'Moussa Ba', Reference: 'Rent', ...price, 'Updated Amount USD': '89.90' },
    sentence: `${paid} 10 has been done successfully. ${thanks}`,
    after: ['89.90', '110.00'],
    staysLoggedIn: true,
  },
  {
    name: 'taking with a one-time password',
    async open() {
      await press('Receive');
      await press('GetMoney With OTP');
      await fillIn(form);
    },
    confirmed: { 'Receiving From': 'Moussa Ba', Reference: 'Rent', ...price },
    async consent() {
      await press('CONFIRM');
      await screen.findByLabelText('Enter OTP');
      expect(lastSent(platform, 'GetMoney')).toMatchObject({ Amount: '10', Description: 'Rent' });
      await type('Enter OTP', platform.otpOf('770000002'));
    },
    buttons: ['SUBMIT', 'Next'],
    method: 'GetMoneyConfirm',
    sent: { MPin: '1357' },
    receipted: { 'Received From': 'Moussa Ba', Reference: 'Rent', ...price, 'Updated Amount USD': '109.90' },
    sentence: thanks,
    after: ['109.90', '90.00'],
  },
  {
    name: 'cashing out a code',
    async open() {
      const { Token } = asMoussa('GenerateCashoutToken', {});
      await press('Receive');
      await press('Enter Number');
      await fillIn({ 'Enter Number': '770000002', 'Enter Code': String(Token), MPIN: '1357' });
    },
    confirmed: { 'Receiving From': 'Moussa Ba', ...price, 'Amount USD': '10.00' },
    buttons: ['SUBMIT', 'CONFIRM'],
    method: 'CashOutTokenRedeem',
    sent: { Phone: '770000002' },
    receipted: { 'Received From': 'Moussa Ba', ...price, 'Amount USD': '10.00' },
    sentence: thanks,
    after: ['109.90', '90.00'],
  },
  {
    name: 'taking from a card',
    async open() {
      await openRoute('RequestMoneyDetailsScreen', { isFromNFC: true, serialNumber: '770000002' });
      await fillIn({ 'Enter Amount': '10', Reference: 'Rent', MPIN: '1357', 'Customer MPIN': '1357' });
    },
    confirmed: { 'Receiving From': 'Moussa Ba', Reference: 'Rent', ...price },
    buttons: ['SUBMIT', 'CONFIRM'],
    method: 'NFCCashOut',
    sent: { Phone: '770000002', Amount: '10', Description: 'Rent' },
    receipted: { Reference: 'Rent', 'Transaction Amount USD': '10.00', 'Transaction Fees USD': '0.10' },
    sentence: 'Thank You !!!',
    after: ['109.90', '90.00'],
  },
  {
    name: 'paying a request',
    async open() {
      asMoussa('RequestMoney', { Phone: '770000001', Reference: 'Rent' });
      await press('Notification');
      await press(/Moussa Ba/);
      await type('MPIN', '1357');
    },
    buttons: ['Pay', 'Pay'],
    method: 'RequestMoneyRedeem',
    sent: { IsPay: 1 },
    receipted: {},
    sentence: `${paid} 10.00 has been done successfully. ${thanks}`,
    after: ['90.00', '109.90'],
    staysLoggedIn: true,
  },
];

/** Asks for the price, and leaves its waiting page. Returns how to let it arrive. */
async function submitImpatiently() {
  const arrive = holdNextAnswer();
  await press('SUBMIT');
  await backWhileWaiting();
  return async () => {
    arrive();
    await settle();
  };
}

const confirmedWays = ways.filter(({ confirmed }) => confirmed);

test.each(confirmedWays)(
  '$name names whom and how much, and sends nothing when the confirmation is closed',
  async ({ open, confirmed = {}, method }) => {
    await open();
    await submit();
    await seeRows(confirmed);
    await press('Close');
    await settle();
    expect([platform.received(method), platform.received('GetMoney')]).toEqual([[], []]);
  },
);

test.each(confirmedWays)('$name confirms nothing that was corrected meanwhile', async ({ open }) => {
  await open();
  const arrive = await submitImpatiently();
  await type(/^Enter (Amount|Code)$/, '5');
  await arrive();
  expect(screen.queryByText('CONFIRM')).toBeNull();
});

test('a corrected amount is paid, whatever is still on its way', async () => {
  await openSending();
  const arrive = await submitImpatiently();
  await type('Enter Amount', '5');
  await submit();
  await arrive();
  await seeRows({ 'Amount USD': '5' });
  await confirm();
  expect(balances()).toEqual(['94.95', '105.00']);
});

test('a late price opens its confirmation, but not once another number is being picked', async () => {
  await openSending();
  let arrive = await submitImpatiently();
  await arrive();
  await press('Close');

  willPickContact('770000003', '770000004');
  arrive = await submitImpatiently();
  await press('Contacts');
  await arrive();
  expect(screen.queryByText('CONFIRM')).toBeNull();

  // A phone can take so long to open its contacts that SUBMIT is pressed before.
  arrive = await submitImpatiently();
  await press('770000003');
  await arrive();
  expect(screen.queryByText('CONFIRM')).toBeNull();
});

describe.each(ways)('$name', (way) => {
  const {
    buttons: [first, last],
    method,
    after,
    staysLoggedIn,
  } = way;
  let untouched: string[];
  beforeEach(async () => {
    await way.open();
    if (way.confirmed) await submit();
    await way.consent?.();
    untouched = balances();
  });

  test('moves the money once, in spite of the back key and another press', async () => {
    const route = where();
    const arrive = holdAnswerTo(platform, method);
    await press(last);
    await waitFor(() => expect(platform.received(method)).toHaveLength(1));
    await pressBackKey();
    await press(first);
    arrive();
    await screen.findByText('Success');
    expect(where()).toBe(route);
    expect(lastSent(platform, method)).toMatchObject(way.sent);
    const AccessID = platform.journalOf(platform.people.awa).at(-1)?.AccessID ?? '';
    await seeRows({ 'Transaction ID': AccessID, ...way.receipted });
    await see(way.sentence);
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

  test.each([
    ['lost', { lost: true }],
    ['unreadable', { unreadable: '<html>' }],
  ])('never calls an answer that is %s a failure, and asks for the MPIN again', async (_, trouble) => {
    platform.next(method, trouble);
    await press(last);
    await screen.findByText('Pending');
    await screen.findByText(unknown);
    expect(screen.queryByText(/Fail|failed|Autopay|Updated Amount/)).toBeNull();
    for (const field of screen.getAllByLabelText(/^(Customer )?MPIN$/)) expect(field).toHaveDisplayValue('');
    expect(balances()).toEqual(after);
  });

  const refusal = staysLoggedIn ? 'C03' : '500';
  test(`tells of ${refusal} in the receipt`, async () => {
    platform.next(method, { code: refusal });
    await press(last);
    await screen.findByText(`Answer ${refusal}`);
    expect(screen.getAllByText('Fail')[0]).toHaveStyle({ backgroundColor: AppColors.error_color });
    expect(screen.queryByText('Autopay')).toBeNull();
    expect(screen.queryByText(/^Your Payment/) !== null).toBe(method === 'SendMoney');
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

test("a card holder's MPIN serves one attempt, however that ends", async () => {
  await openRoute('RequestMoneyDetailsScreen', { isFromNFC: true, serialNumber: '770000002' });
  await fillIn({ 'Enter Amount': '500', MPIN: '1357' });
  const attempts = [
    async () => {
      platform.next('GetTransacionWalletDetail', { code: '500' });
      await press('SUBMIT');
      await dismiss(/Answer 500/);
    },
    async () => {
      await press('SUBMIT');
      await press('Close');
    },
    async () => {
      await press('SUBMIT');
      await press('CONFIRM');
      await screen.findByText('The balance is too low.');
      await press('Close');
    },
  ];
  for (const attempt of attempts) {
    await type('Customer MPIN', '1357');
    await attempt();
    expect(await screen.findByLabelText('Customer MPIN')).toHaveDisplayValue('');
    expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('1357');
  }
});

describe('buying a code', () => {
  beforeEach(async () => {
    await press('Send');
    await press('Send Using Code');
    await fillIn({ 'Enter Amount': '10', MPIN: '1357' });
  });

  test('shows one code, which navigation does not keep and another phone can cash out', async () => {
    const arrive = holdAnswerTo(platform, 'GenerateCashoutToken');
    await press('SUBMIT');
    await backWhileWaiting();
    await press('SUBMIT');
    arrive();
    await press('Copy Code');
    await dismiss('Copied to Clipboard!');
    const Token = copied.at(-1) ?? '';
    screen.getByText(Token);
    expect(JSON.stringify(navigator.getRootState())).not.toContain(Token);
    callAs(platform, platform.people.moussa)('CashOutTokenRedeem', {
      Phone: '770000001',
      Token,
      MPin: '1357',
      AccessID: '1357',
    });
    expect(balances()).toEqual(['90.00', '109.90']);
    await pressBackKey();
    await arriveAt('HomeScreen');
  });

  test("is left to the button: the keyboard's Done pays nothing that no confirmation follows", async () => {
    await fireEvent(screen.getByLabelText('MPIN'), 'submitEditing');
    await settle();
    expect(platform.received('GenerateCashoutToken')).toEqual([]);
  });

  test('takes a pasted MPIN without its blanks, no digit too many, and another from whoever comes back', async () => {
    const mpin = screen.getByLabelText('MPIN');
    await type('MPIN', '');
    for (const [text, kept] of [
      ['13579', ''],
      ['13 57', '1357'],
      ['13579', '1357'],
    ] as const) {
      await type('MPIN', text);
      expect(mpin).toHaveDisplayValue(kept);
    }
    await fireEvent(mpin, 'focus');
    await type('MPIN', '1357 '); // a slip
    await type('MPIN', '13579'); // another, taken back before the phone shows the 9 alone
    await type('MPIN', '1357');
    await type('MPIN', '13572');
    expect(mpin).toHaveDisplayValue('2');
    const { onChangeText } = mpin.props;
    await act(async () => ['24', '246', '2468', '24689'].forEach((text) => onChangeText(text))); // on a busy phone
    expect(mpin).toHaveDisplayValue('2468');
  });

  test('costs what the last key says, also when a busy phone reports two at once', async () => {
    const { onChangeText } = screen.getByLabelText('Enter Amount').props;
    await act(async () => ['100', '10'].forEach((text) => onChangeText(text)));
    await press('SUBMIT');
    await arriveAt('SendMoneyCodeDisplayScreen');
    expect(balances()[0]).toBe('90.00');
  });

  test('leaves no MPIN in the form behind the code', async () => {
    await press('SUBMIT');
    await arriveAt('SendMoneyCodeDisplayScreen');
    await press('Back');
    expect(await screen.findByLabelText('MPIN')).toHaveDisplayValue('');
  });

  test('says that nobody knows when the answer is lost, and the code comes by SMS', async () => {
    platform.next('GenerateCashoutToken', { lost: true });
    await press('SUBMIT');
    await dismiss(unknown);
    await waitFor(() => expect(screen.getByLabelText('MPIN')).toHaveDisplayValue(''));
    expect(where()).toBe('SendMoneyWithCode');
    const code = { Phone: '770000001', Token: codeSentTo(platform, '770000001') };
    expect(callAs(platform, platform.people.moussa)('GetCashOutTokenDetails', code).TokenAmount).toBe(
      '10.00',
    );
  });
});

test('a QR code for an amount leaves no MPIN in the form behind it', async () => {
  await press('Receive');
  await press('Generate QR Code');
  await fillIn({ 'Enter Amount': '10', MPIN: '1357' });
  await press('SUBMIT');
  await arriveAt('GetMoneyGeneratedQRCode');
  await press('Back');
  expect(await screen.findByLabelText('MPIN')).toHaveDisplayValue('');
});

test('a request whose answer is lost may have arrived, which only its payer can tell', async () => {
  await press('Receive');
  await press('Request Money');
  await fillIn(form);
  await submit();
  platform.next('RequestMoney', { lost: true });
  await confirm('Pending');
  await see(
    'We could not learn whether your request was sent. Please ask the payer before you send it again.',
  );
  expect(screen.queryByText(/Fail|initiated/)).toBeNull();
  expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('');
});

test('a wrong one-time password moves nothing, and leaves the form filled', async () => {
  await press('Receive');
  await press('GetMoney With OTP');
  await fillIn(form);
  await submit();
  await press('CONFIRM');
  await type('Enter OTP', '123');
  await press('Next');
  await screen.findByText('Fail');
  await press('Close');
  for (const [field, text] of Object.entries(form))
    expect(await screen.findByLabelText(field)).toHaveDisplayValue(text);
  expect(balances()).toEqual(['100.00', '100.00']);
});

test('what goes wrong after the money has left is not told as an error', async () => {
  await openSending();
  await submit();
  const arrive = holdAnswerTo(platform, 'SendMoney');
  await press('CONFIRM');
  await waitFor(() => expect(platform.received('SendMoney')).toHaveLength(1));
  jest.spyOn(database, 'get_ActivationCode').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  arrive();
  await dismiss(unknown);
  expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('');
});
