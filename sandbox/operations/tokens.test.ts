/*
 * Plays one payout against a fresh platform: money is sent to a number without a wallet, an agent
 * begins the payout with the token from the SMS, and the same agent confirms it with the
 * receiver's one-time password. Wrong callers and repeats are tried in between, and the platform's
 * total must end where it began.
 */
import { callAs, codeSentTo } from '../../tests/sandbox';
import { createPlatform } from '../platform';

test('a token reaches its number by SMS, and pays the agent who began the payout, once', () => {
  const platform = createPlatform();
  const { awa, ibra, cheikh } = platform.people;
  const [asAwa, asIbra, asCheikh] = [callAs(platform, awa), callAs(platform, ibra), callAs(platform, cheikh)];
  const before = platform.total();
  const Phone = '779999999';
  asAwa('SendMoney', { Phone, Amount: '10', MPin: '1357', Remark: '' });

  const service = { Service: '17', ServiceType: '' };
  const token = { Phone, Token: codeSentTo(platform, Phone), ...service };
  const receiver = { ReceiverName: 'Sira Ba', ReceiverIDType: 'Passport', ReceiverIDNumber: '4471' };
  const renewal = { ...token, ...receiver, TransactionID: '' };
  expect(asAwa('GetTokenDetails', token).ResponseCode).toBe('432');
  // Without MPin this asks for a new password, which needs a payout that was begun before.
  expect(asCheikh('TokenRedeem', renewal).ResponseCode).toBe('431');

  const { AccessID } = asCheikh('TokenRedeem', { ...renewal, ReceiverIDType: 1, MPin: '1357' });
  const consent = { OTP: platform.otpOf(Phone), TransactionID: AccessID, ...receiver, ...service };
  // Ibra did not begin this payout, and Cheikh's second try finds the entry gone.
  const codes = [asIbra, asCheikh, asCheikh].map((call) => call('TokenRedeemConfirm', consent).ResponseCode);
  expect(codes).toEqual(['431', '000', '431']);
  expect(asCheikh('GetTokenDetails', token).ResponseCode).toBe('430');
  expect(platform.journalOf(cheikh)).toMatchObject([{ direction: 'CR', amount: '10.00', fee: '0.10' }]);
  expect(platform.total()).toBe(before);
});
