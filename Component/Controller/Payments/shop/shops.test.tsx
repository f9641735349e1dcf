/*
 * Drives the payment screens from the home screen to the receipt against a simulated platform, and
 * compares what was sent, shown and charged. The table of sales feeds the common tests: each sale
 * is prepared up to its confirmation, then confirmed, refused, lost or handed to Autopay. Further
 * tests cover the checks of the form, the fee and balance on the receipt, the choice of product
 * and the end of a session. The last table tries the notification fields without any screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { parseNotificationInfo } from './notifications';
import { get_ActivationCode, get_Externalproduct, replaceRows } from '@/core/data/database';
import { reveal } from '@/core/handOver';
import { navigator } from '@/core/navigation';
import type { ParamsOf } from '@/core/routes';
import { faultIn } from '@/forms/fields/fields';
import {
  arriveAt,
  choose,
  dismiss,
  openHome,
  pickDate,
  press,
  pressBackKey,
  pressKeys,
  pressTab,
  type,
  where,
} from '@/tests/app';
import { confirm, lastSent, seeRow } from '@/tests/paying';
import { holdAnswerTo, type Platform, startPhone } from '@/tests/platform';
import { openShop, order, pickPlan, pressTile } from '@/tests/shopping';

let platform: Platform;
/**
 * Gives a test its own platform, so money spent in one test isn't missing in the next. The sums
 * below start from a balance of 100.00.
 */
async function start() {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
}

/**
 * A function, because start() replaces the platform and a stored value would be out of date.
 */
const balance = () => platform.people.awa.balance;
const phone = { 'Phone Number': '770000002' };
const MPin = '1357';
/**
 * Compared as text, so the order of the members counts too. Fields that the test leaves alone go
 * out as well, either empty or, like Use, with a value they had from the start.
 */
const bill =
  '{"MeterNumber":"A1234","Flat":"","Reading":"","BillDate":"2026-03-07","ReadAt":"","Use":"home","Region":"south","Covers":"{}"}';

/**
 * The members of sent stand in the order in which they must go out. Where fee is absent no cost is
 * expected, and where scheduled is absent no Autopay; scheduled lists the keys of the stored
 * record in their order.
 */
const sales = [
  {
    method: 'TopUp',
    prepare: async () => {
      await openShop('Airtime', 'Orbia');
      await order({ Amount: '10', ...phone });
    },
    sent: {
      function: 'TopUp',
      ProductCode: 'ORBIA',
      TxReference: '770000002',
      Amount: '10',
      Email: '',
      ANI: '770000002',
      MPin,
    },
    fee: '0.15',
    after: '89.85',
    scheduled:
      'MethodName function ProductCode ActivationCode Amount TxReference Email ANI ServiceName OperatorName ProductName MPin',
  },
  {
    method: 'BillPay',
    // An e-mail address is given in place of a phone number, so ANI goes out empty. 100 - 20 -
    // 0.50 leaves 79.50.
    prepare: async () => {
      await openShop('Electricity', 'Lumina');
      await pickDate('Date of the Bill', '2026-03-07');
      await choose('Region', 'South');
      await order({ Amount: '20', 'Meter Number': 'A1234', 'E-mail': 'awa@mail.example' });
    },
    sent: {
      function: 'BillPay',
      ProductCode: 'LUMINA',
      BillPayData: bill,
      Amount: '20',
      MPin,
      Email: 'awa@mail.example',
      ANI: '',
    },
    fee: '0.50',
    after: '79.50',
    scheduled:
      'MethodName function ProductCode ActivationCode BillPayData Amount TxReference Email ANI ServiceName OperatorName ProductName MPin',
  },
  {
    method: 'PinSell',
    // The amount comes from the plan and isn't typed: 100 - 5 - 0.05 leaves 94.95.
    prepare: async () => {
      await openShop('Prepaid Codes', 'Zeltel');
      await pickPlan('5');
      await order(phone);
    },
    sent: {
      ProductCode: 'ZELTELPIN',
      VoucherData: '{}',
      Amount: '5',
      MPin,
      Email: '',
      ANI: '770000002',
      Quantity: '1',
      TxReference: '',
    },
    fee: '0.05',
    after: '94.95',
    scheduled:
      'MethodName function ProductCode ActivationCode VoucherData Amount TxReference Email ANI Phone ServiceName OperatorName Quantity ProductName MPin',
  },
  {
    method: 'GoodsVoucherSell',
    // "All" must count as a chosen seller. The stock of goods has no feeOn, so 100 - 7.5 leaves
    // 92.50.
    prepare: async () => {
      await openShop('Shop Vouchers', 'All');
      await order({ Amount: '7.5', ...phone });
    },
    sent: {
      ProductCode: 'GIFT',
      GoodsSellData: '{}',
      Product: '0',
      Category: '',
      Amount: '7.5',
      MPin,
      Email: '',
      ANI: '770000002',
      TxReference: '',
    },
    after: '92.50',
  },
  {
    method: 'Send',
    prepare: async () => {
      await openShop('To Bank', 'Harbour Bank');
      await pressTab('Special Recharge');
      await pickPlan('20');
      await pickDate('Value Date', '2026-03-07');
      await order({ 'Account Number': 'SN01', ...phone });
    },
    sent: {
      function: 'Send',
      ProductCode: 'HARBOURPLAN',
      WalletData: '{"AccountNumber":"SN01","ValueDate":"2026-03-07"}',
      Amount: '20',
      Email: '',
      ANI: '770000002',
      MPin,
      TopupValue: '20',
    },
    fee: '0.20',
    after: '79.80',
  },
];

describe.each(sales)('$method', ({ method, prepare, sent, fee, after, scheduled }) => {
  beforeEach(async () => {
    await start();
    await prepare();
  });

  test('sends what was confirmed and takes the fee that it named, once, in spite of back and another press', async () => {
    if (fee) await seeRow('Cost of Service USD', fee);
    // With the answer held back, the back key and the second press fall in the time when the
    // payment is under way. An answer at once would leave nothing to test.
    const arrive = holdAnswerTo(platform, method);
    await press('CONFIRM');
    await waitFor(() => expect(platform.received(method)).toHaveLength(1));
    await pressBackKey();
    await press(/SUBMIT|Next/);
    arrive();
    await seeRow('Updated Amount USD', after);

    // Lists of entries are compared because toEqual ignores the order of keys in plain objects.
    expect(Object.entries(lastSent(platform, method))).toEqual(
      Object.entries({ MethodName: method, ...sent }),
    );
    // One request and one charge: a second payment would show in either figure.
    expect([platform.received(method).length, balance()]).toEqual([1, after]);
    expect(screen.queryByText('Autopay') !== null).toBe(scheduled !== undefined);
    await press('Close');
    await arriveAt('HomeScreen');
  });

  test('keeps the form after a refusal, and never calls a lost answer a failure', async () => {
    const route = where();
    platform.next(method, { code: '402', description: 'Too little' });
    await confirm('Fail');
    await seeRow('Description', 'Too little');
    await press('Close');
    expect([where(), balance()]).toEqual([route, '100.00']);

    // Nothing is typed again after the refusal, so reaching the confirmation shows that the form
    // kept its values, the MPIN among them.
    await press(/SUBMIT|Next/);
    // The platform takes the money and only its answer is lost, as the balance below shows. The
    // receipt therefore has to say Pending, and the MPIN is emptied.
    platform.next(method, { lost: true });
    await confirm('Pending');
    expect(screen.queryByText(/Fail|Autopay|Updated Amount/)).toBeNull();
    expect(screen.getByLabelText('MPIN', { includeHiddenElements: true })).toHaveDisplayValue('');
    expect(balance()).toBe(after);
  });
});

test.each(sales.filter(({ scheduled }) => scheduled))('$method is handed to Autopay', async (sale) => {
  await start();
  await sale.prepare();
  await confirm();
  await press('Autopay');
  await arriveAt('Scheduler');
  const { params } = navigator.getCurrentRoute() as { params: ParamsOf<'Scheduler'> };
  const record = reveal(params.payment).JsonForTransactionData;
  // Joined keys make the order part of the comparison, which toMatchObject below leaves out.
  expect(Object.keys(record).join(' ')).toBe(sale.scheduled);
  const { Amount, ANI, Email } = sale.sent;
  expect(record).toMatchObject({ Amount, ANI, Email, ActivationCode: get_ActivationCode(), MPin });

  // Going back from Autopay must find the MPIN gone, though the record that was handed over still
  // holds it.
  await pressBackKey();
  expect(await screen.findByLabelText('MPIN')).toHaveDisplayValue('');
});

/**
 * Submits the form as it stands, waits for the message, which may be on the screen more than once,
 * and closes it.
 */
async function refuses(message: string) {
  await press(/SUBMIT|Next/);
  await waitFor(() => expect(screen.getAllByText(message).length).toBeGreaterThan(0));
  await press('OK');
}

describe('a shop', () => {
  beforeEach(start);

  // Each step mends just the fault that was named, so the messages also fix the order of the
  // checks. A lone "." is no amount, and the upper limit itself is allowed: 200.01 is refused, 200
  // passes.
  test('lets nothing go out without a seller, an amount within the limits, a number and the MPIN', async () => {
    await pressTile('Airtime');
    await refuses('Select Operator');
    await choose('Operator', 'Orbia');
    await type('Amount', '.');
    await refuses('Enter Amount');
    await type('Amount', '200.01');
    await refuses('Enter Amount between 1-200');
    await type('Amount', '200');
    await refuses('Enter a valid phone number');
    await type('Phone Number', '+221770000002');
    await refuses('Enter a valid phone number');
    await type('Phone Number', '770000002');
    await refuses('Enter MPIN');
    expect(platform.received('TopUp')).toEqual([]);
  });

  test('sells no plan that is off, no PIN without a plan, and keeps what is typed for one choice only', async () => {
    await openShop('Airtime', 'Zeltel');
    await type('Amount', '1.5');
    // Choosing the same seller again is no new choice, so the 1.5 stays.
    await choose('Operator', /Zeltel/);
    expect(screen.getByLabelText('Amount')).toHaveDisplayValue('1.5');
    await refuses('Enter Amount');
    await pressTab('Special Recharge');
    await type('Phone Number', '770000002');
    await press('Show Plans');
    // The plan of 50 is off and leaves the list open, so 10 can be pressed next. That plan is a
    // new choice, which empties the phone number.
    await fireEvent.press(await screen.findByText('50'));
    await dismiss('Denomination is not active');
    await fireEvent.press(screen.getByText('10'));
    await screen.findByDisplayValue('10');
    expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue('');

    await pressBackKey();
    await openShop('Prepaid Codes', 'Gamora');
    await refuses('Select plans');
  });

  test('pays the amount that the keys say, or none at all, and to the digits of the number', async () => {
    await openShop('Airtime', 'Zeltel');
    await pressKeys('Amount', '0.50');
    expect(screen.getByLabelText('Amount')).toHaveDisplayValue('0.50');
    await refuses('Enter Amount');

    await choose('Operator', 'Orbia');
    expect(screen.getByLabelText('Amount')).toHaveDisplayValue('');
    // A comma serves as the decimal point and the second one is dropped: "12,,50" goes out as
    // 12.50. The blanks in the number go as well.
    await pressKeys('Amount', '12,,50');
    await order({ 'Phone Number': '770 000 002 ' });
    await confirm();
    expect(lastSent(platform, 'TopUp')).toMatchObject({ Amount: '12.50', ANI: '770000002' });
  });

  test('has no form for a biller with plans only', async () => {
    await openShop('Electricity', 'Solara');
    expect(screen.queryByLabelText('MPIN')).toBeNull();
    await refuses('Comming Soon.!!!');
  });

  test('takes "099" for a success, and shows no balance that it was not told', async () => {
    await sales[0]?.prepare();
    platform.next('TopUp', { code: '099' });
    await confirm();
    expect(screen.queryByText(/Updated Amount/)).toBeNull();
  });

  // A fee in the reply counts only if the order had one, the payment was accepted and the text has
  // a digit. So 2 becomes 2.00, an empty fee or a refusal leaves 0.15, and the voucher shows none.
  test.each([
    ['TopUp', { TransactionFee: 2 }, 'Success', '2.00'],
    ['TopUp', { TransactionFee: '' }, 'Success', '0.15'],
    ['TopUp', { TransactionFee: '0', ResponseCode: '402' }, 'Fail', '0.15'],
    ['GoodsVoucherSell', { TransactionFee: '2' }, 'Success', undefined],
  ])('receipts the fee that was charged, where it names one: %s %j', async (method, members, status, fee) => {
    await sales.find((sale) => sale.method === method)?.prepare();
    platform.next(method, { members });
    await confirm(status);
    if (fee) await seeRow('Cost of Service USD', fee);
    expect(screen.queryByText(/Cost of Service/) !== null).toBe(fee !== undefined);
  });

  // EARLIER stands before ORBIA in the same user's rows and must lose to it; FOREIGN is stored
  // under another number and must not be found.
  test("sells the last of an operator's flexi products, and none of another user of the phone", async () => {
    const orbia = get_Externalproduct().filter(({ productCode }) => productCode === 'ORBIA');
    const like = (code: string) => orbia.map((row) => ({ ...row, productID: code, productCode: code }));
    replaceRows('external_products', '770000001', [...like('EARLIER'), ...orbia]);
    replaceRows('external_products', '770000002', like('FOREIGN'));
    await sales[0]?.prepare();
    await confirm();
    expect(lastSent(platform, 'TopUp').ProductCode).toBe('ORBIA');
  });

  test('leads to the login without a receipt when the session has ended', async () => {
    await sales[0]?.prepare();
    platform.next('TopUp', { code: 'C03' });
    await press('CONFIRM');
    await dismiss(/Answer C03/);
    await arriveAt('LoginScreen');
    expect(screen.queryByText('Transaction Status')).toBeNull();
  });
});

/**
 * One limit is a number and the other a text, since both forms have to be understood.
 */
const limits = { MinLength: 8, MaxLength: '12' };
test.each([
  ['Phone', { ...limits, Required: 'required' }, '  ', false],
  ['Phone', limits, '', true],
  ['Phone', limits, '  ', false],
  ['Phone', limits, '1234567', false],
  ['Phone', limits, ' 12345678 ', true],
  ['Phone', limits, '1234567890123', false],
  ['Phone', {}, '1', true],
  ['Email', limits, 'a@b.cd', true],
  ['Email', {}, 'a@b.cd ', false],
])(
  'a notification field without words of its own still refuses: %s %j %j',
  (kind, Validation, typed, passes) => {
    const fields = parseNotificationInfo(
      JSON.stringify({ [kind]: { Title: 'To', Validation, ResponseDescription: '' } }),
    );
    // The text is given under both keys, and only the field that was parsed reads its own.
    expect(faultIn(fields, { ANI: typed, Email: typed })).toBe(passes ? undefined : 'Invalid Input To');
  },
);
