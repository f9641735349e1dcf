import { screen } from '@testing-library/react-native';

import { navigator } from '@/core/navigation';
import { arriveAt, choose, dismiss, openHome, press, type } from '@/tests/app';
import { confirm, givePassword, lastSent, seeRow } from '@/tests/paying';
import { type Platform, startPhone } from '@/tests/platform';
import { callAs, codeSentTo } from '@/tests/sandbox';
import { order, pressTile } from '@/tests/shopping';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.rama);
});

const bookVoucher = '4000000002';
const balance = () => platform.people.rama.balance;

async function enter(code: string) {
  await pressTile('Voucher Redeem');
  await type('Enter Voucher', code);
  await press('SUBMIT');
}

function buyGroceries(): string {
  const { awa } = platform.people;
  callAs(platform, awa)('GoodsVoucherSell', {
    function: undefined,
    ProductCode: 'GROCERIES',
    GoodsSellData: '{"Recipient":"Mum"}',
    Product: '0',
    Category: 'GROCERIES',
    Amount: '40',
    MPin: awa.mpin,
    Email: '',
    ANI: '779999999',
    TxReference: 'Mum',
  });
  return codeSentTo(platform, awa.phone);
}

const sentToBuyer = () => platform.otpOf(platform.people.awa.phone);

test("a voucher is taken once, with the buyer's password, and what goes out is what the form shows", async () => {
  const code = buyGroceries();
  await enter(code);
  await seeRow('Recipient (Sender)', 'Mum');
  expect(JSON.stringify(navigator.getRootState())).not.toContain(code);
  await type('Recipient', 'Mum Diop');
  await choose('Category', 'All Merchant');
  await order();
  await givePassword(() => '000000');
  await screen.findByText('Fail');
  expect(lastSent(platform, 'GoodsVoucherRedeem')).toMatchObject({
    GoodsRedeemData: '{"Recipient":"Mum Diop"}',
    ANI: '779999999',
    Phone: '779999999',
  });
  await press('Close');

  await press('Next');
  await givePassword(sentToBuyer);
  await screen.findByText('Success');
  await press('Close');
  await arriveAt('HomeScreen');
  expect(balance()).toBe('540.00');

  await enter(code);
  await dismiss('This voucher is wrong or has been used.');
});

test('a voucher below the limits of another product is taken at once; a refusal is an alert', async () => {
  await enter(bookVoucher);
  await order({ 'Phone Number': '770000002', MPIN: '0000' });
  await press('CONFIRM');
  await dismiss('The MPIN is wrong.');
  await order();
  await confirm();
  expect(balance()).toBe('503.00');
});

test('a lost answer to either request is no failure', async () => {
  await enter(buyGroceries());
  await order();
  platform.next('GoodsVoucherRedeem', { lost: true });
  await confirm('Pending');
  await press('Close');

  await order();
  platform.next('GoodsVoucherRedeemConfirm', { lost: true });
  await givePassword(sentToBuyer);
  await screen.findByText('Pending');
  expect(balance()).toBe('540.00');
});
