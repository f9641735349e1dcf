import { screen, waitFor } from '@testing-library/react-native';

import * as database from '@/core/data/database';
import { InternalTransactionMenuEnm } from '@/core/enums';
import { type Concealed, reveal } from '@/core/handOver';
import { navigator } from '@/core/navigation';
import type { SchedulerHandOffParams } from '@/forms/transaction/scheduling';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  fillIn,
  openHome,
  openRoute,
  press,
  settle,
  type,
} from '@/tests/app';
import { confirm } from '@/tests/paying';
import { allowContacts, willPickContact } from '@/tests/phone/contacts';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});
afterEach(() => allowContacts(true));

const { SendMoneyReg, SendMoneyNonReg } = InternalTransactionMenuEnm;
const openForm = (internalTransactionMenu: InternalTransactionMenuEnm = SendMoneyReg) =>
  openRoute('SendMoneyDetailsScreen', { internalTransactionMenu });
const form = { 'Enter Number': '770000002', 'Enter Amount': '10.75', MPIN: '1357' };

async function pay() {
  await press('SUBMIT');
  await confirm();
}

test('the form for people without a wallet pays their number, once it has a name', async () => {
  await openForm(SendMoneyNonReg);
  await fillIn({ ...form, 'Enter Number': '779999999' });
  await press('SUBMIT');
  await dismiss('Enter Receiver Name');
  await type('Receiver Name', 'Nafi');
  await pay();
  expect(platform.people.awa.balance).toBe('89.14');
});

test('autopay after a card payment pays the card, and navigation holds no MPIN', async () => {
  await openRoute('SendMoneyDetailsScreen', { isFromNFC: true, serialNumber: '770000002' });
  await fillIn({ 'Enter Amount': '10', MPIN: '1357' });
  await pay();
  await press('Autopay');
  await arriveAt('Scheduler');
  const params = navigator.getCurrentRoute()?.params as { payment: Concealed<SchedulerHandOffParams> };
  expect(reveal(params.payment).JsonForTransactionData).toMatchObject({
    Phone: '770000002',
    TxReference: '770000002',
    MPin: '1357',
  });
  expect(JSON.stringify(params)).not.toContain('1357');
});

test('a number goes without its blanks and marks; a cancelled or forbidden pick of a contact keeps it', async () => {
  await openForm();
  await type('Enter Number', '770 000 003 ');
  await screen.findByDisplayValue('770000003');
  willPickContact('+77 (000) 00-02');
  await press('Contacts');
  await screen.findByDisplayValue('770000002');
  willPickContact();
  await press('Contacts');
  allowContacts(false);
  await press('Contacts');
  await dismiss(/You denied Read contacts/);
  expect(screen.getByLabelText('Enter Number')).toHaveDisplayValue('770000002');
});

test.each([
  ['pasted', (number: string) => type('Enter Number', number)],
  [
    'taken from a contact',
    async (number: string) => {
      willPickContact(number);
      await press('Contacts');
    },
  ],
])('a number that is too long is %s whole, and refused', async (_, enter) => {
  await openForm(SendMoneyNonReg);
  await fillIn({ ...form, 'Receiver Name': 'Nafi' });
  await enter('00221779876543');
  await screen.findByDisplayValue('00221779876543');
  await press('SUBMIT');
  await dismiss('Enter Valid Number');
  expect(platform.received('GetTransacionWalletDetail')).toEqual([]);
});

test.each(['00221770000002', '7702'])('a scanned %s is for the platform to judge', async (WalletID) => {
  await openRoute('SendMoneyDetailsScreen', { WalletID, isscan: true });
  await fillIn({ 'Enter Amount': '10', MPIN: '1357' });
  await press('SUBMIT');
  await waitFor(() =>
    expect(platform.received('GetTransacionWalletDetail')).toMatchObject([{ Phone: WalletID }]),
  );
});

const points = () => database.getLoyaltyPoints()[0]?.loyaltypoints;

describe('with 50 reward points', () => {
  const offer = 'Use Reward Points (Optional)';
  beforeEach(async () => {
    database.add_LoyaltyPoints('770000001', 50);
    await openForm();
    await fillIn(form);
    await press(offer);
  });

  test.each([
    ['.', 'Enter Reward Points'],
    ['51', 'Your Reward point balance is Low'],
  ])('"%s" cannot be spent', async (typed, refusal) => {
    await type('Enter Reward Points', typed);
    await press('SUBMIT');
    await dismiss(refusal);
    expect(platform.received('GetTransacionWalletDetail')).toEqual([]);
  });

  test('all can be spent, and the payment earns twice its amount', async () => {
    await type('Enter Reward Points', '50');
    await pay();
    expect(points()).toBe(21);
  });

  test('the receipt comes even if they cannot be stored', async () => {
    jest.spyOn(database, 'update_LoyaltyPoints').mockImplementationOnce(() => {
      throw new Error('The disk is full');
    });
    await type('Enter Reward Points', '10');
    await pay();
    expect(points()).toBe(50);
  });

  test('none are spent once their fields are closed, however late the price comes', async () => {
    await type('Enter Reward Points', '50');
    const arrive = holdNextAnswer();
    await press('SUBMIT');
    await backWhileWaiting();
    await press(offer);
    arrive();
    await settle();
    expect(screen.queryByText('CONFIRM')).toBeNull();
    await pay();
    expect(points()).toBe(71);
  });
});
