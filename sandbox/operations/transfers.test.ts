/*
 * Drives the transfer operations as several signed-in people and compares codes and balances. Each
 * test gets its own platform from start, so nothing carries over from one to the next. Refused and
 * repeated calls are mixed in with good ones, and the closing balances show that they moved
 * nothing.
 */
import { callAs } from '../../tests/sandbox';
import { createPlatform } from '../platform';
import { unclaimed } from '../world/unclaimed';

const MPin = '1357';

function start() {
  const platform = createPlatform();
  const { awa, moussa, ibra } = platform.people;
  const before = platform.total();
  return {
    platform,
    asAwa: callAs(platform, awa),
    asMoussa: callAs(platform, moussa),
    asIbra: callAs(platform, ibra),
    // Reading the balances also checks that the platform's total is unchanged, so money can
    // neither appear nor vanish in a test that calls this.
    balances: () => {
      expect(platform.total()).toBe(before);
      return [awa.balance, moussa.balance];
    },
  };
}

test('sending costs the fee that the check named; a number without a wallet has its money held', () => {
  const { platform, asAwa, asIbra, balances } = start();
  const toMoussa = { Phone: '770000002', Amount: '15', MPin };
  expect(asAwa('GetTransacionWalletDetail', toMoussa)).toMatchObject({ FromSurcharge: '0.15' });
  expect(asAwa('SendMoney', { ...toMoussa, Remark: '', MPin: '0000' }).ResponseCode).toBe('205');
  // Awa starts with 100.00 and pays 15.00 and the fee of 0.15, which leaves 84.85. The refused
  // call above took nothing.
  expect(asAwa('SendMoney', { ...toMoussa, Remark: '' }).Balance).toBe('84.85');

  const toNobody = { ...toMoussa, Phone: '779999999' };
  const customer = { SenderPhone: '778888888', SenderIDType: '1', SenderName: 'Ali', SenderIDNumber: 'X1' };
  expect(asIbra('GetTransacionWalletDetail', toNobody).WalletType).toBe('UNREGISTERED');
  // SenderPhone marks this as a transfer for a customer. Ibra pays for it, so the balances of Awa
  // and Moussa below show the first transfer alone.
  asIbra('SendMoney', { ...toNobody, ...customer, Service: 6, ServiceType: '' });
  expect(unclaimed(platform.world).at(-1)).toMatchObject({ phone: '779999999', amount: '15.00' });
  expect(balances()).toEqual(['84.85', '115.00']);
});

test('a code is cashed once, with the number of its buyer', () => {
  const { asAwa, asMoussa, balances } = start();
  const { Token } = asAwa('GenerateCashoutToken', { Amount: '10', MPin });
  const redeem = (Phone: string) =>
    asMoussa('CashOutTokenRedeem', { Phone, Token, MPin, AccessID: MPin }).ResponseCode;
  // The first number is not the buyer's. The second cashes the code and removes it, so the third
  // try fails like a wrong code.
  expect(['770000004', '770000001', '770000001'].map(redeem)).toEqual(['411', '000', '411']);
  // Awa paid no fee for the code; Moussa, who cashed it, gets 10.00 less 0.10.
  expect(balances()).toEqual(['90.00', '109.90']);
});

test("money is taken once, with the payer's one-time password", () => {
  const { platform, asAwa, asIbra, balances } = start();
  const { AccessID } = asAwa('GetMoney', {
    Phone: '770000002',
    Amount: '10',
    MPin,
    Description: '',
    Type: 'G',
  });
  const right = { TransactionID: AccessID, OTP: platform.otpOf('770000002'), MPin };
  // A wrong password uses nothing up: the same request succeeds two calls later with the right
  // one.
  expect(asAwa('GetMoneyConfirm', { ...right, OTP: '1' }).ResponseCode).toBe('203');
  expect(asIbra('GetMoneyConfirm', right).ResponseCode).toBe('412');
  expect(asAwa('GetMoneyConfirm', right).Balance).toBe('109.90');
  expect(asAwa('GetMoneyConfirm', right).ResponseCode).toBe('412');
  // Awa started this, so the fee of 0.10 comes off what she receives, while Moussa pays exactly
  // 10.00.
  expect(balances()).toEqual(['109.90', '90.00']);
});

test('a request is answered once, by its payer; a declined one stays with the asker until it is closed', () => {
  const { asAwa, asMoussa, asIbra, balances } = start();
  const ask = () =>
    asAwa('RequestMoney', { Phone: '770000002', Amount: '10', MPin, Reference: 'Lunch' }).AccessID;
  const [first, second] = [ask(), ask()];
  expect(asMoussa('GetRequestMoney')).toMatchObject({
    AccessLogID: [first, second],
    Name: ['Awa Diop', 'Awa Diop'],
  });

  const pay = { AccessLogID: first, IsPay: 1, MPin };
  const payers = [asIbra, asMoussa, asMoussa];
  // Ibra is not the payer; Moussa pays once, and the request is no longer open for his second try.
  expect(payers.map((call) => call('RequestMoneyRedeem', pay).ResponseCode)).toEqual(['412', '000', '412']);
  asMoussa('RequestMoneyRedeem', { AccessLogID: second, IsPay: 2, MPin });
  expect(balances()).toEqual(['109.90', '90.00']);

  // The asker sees the declined request under the payer's number. The paid one does not appear
  // here.
  expect(asAwa('GetCloseRequest')).toMatchObject({ AccessLogID: [second], Phone: ['770000002'] });
  asAwa('RequestMoneyClose', { AccessLogID: second });
  expect([asAwa('GetCloseRequest').Phone, asMoussa('GetRequestMoney').Phone]).toEqual([[], []]);
});
