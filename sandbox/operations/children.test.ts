import { callAs } from '../../tests/sandbox';
import { limitsOf } from '../accounts/children';
import { createPlatform } from '../platform';

const form = { SubscriberInfo: {}, FileData: {}, IsActive: '1', TerminalType: '002' };
const withPhone = (Phone: string) => ({ ...form, GeneralInfo: { '0': { FirstName: 'Ada', Phone } } });
const MPin = '1357';
const withdrawal = { Amount: '8.35', MPin, Description: '', IsAuthenticationRequired: '0' };

test('only its own parent changes, empties or deletes a child wallet', () => {
  const platform = createPlatform();
  const { moussa, binta, idrissa } = platform.people;
  const [Phone, ChildPhone] = [idrissa.phone, idrissa.phone];
  for (const stranger of [moussa, binta, idrissa]) {
    const call = callAs(platform, stranger);
    const replies = [
      call('SubChildUpdation', { ...withPhone(Phone), ChildPhone }),
      call('SetSubChildThreshold', { ChildPhone, ThresholdInfo: limitsOf('', '', '', '') }),
      call('SetSubChildServiceInfo', { ChildPhone, ServiceInfo: { Ext: {}, Int: {} } }),
      call('GetMoney', { ...withdrawal, Phone }),
      call('SubChildDeletion', { Phone, MPin }),
    ];
    expect(replies.map(({ ResponseCode }) => ResponseCode)).toEqual(Array(5).fill('421'));
  }
});

test('a deleted or renumbered sample stays so after a restart, and its old number is free', () => {
  const platform = createPlatform();
  const call = callAs(platform, platform.people.awa);
  const Phone = '770000013';
  expect(call('SubChildDeletion', { Phone, MPin }).ResponseCode).toBe('442');
  call('GetMoney', { ...withdrawal, Phone });
  call('SubChildDeletion', { Phone, MPin });
  call('SubChildUpdation', { ...withPhone('770000050'), ChildPhone: '770000003' });
  call('SubChildCreation', withPhone('770000003'));

  const restarted = createPlatform({ memory: platform.memory() });
  expect(callAs(restarted, restarted.people.awa)('GetSubChildList')).toMatchObject({
    Phone: ['770000050', '770000003'],
    Balance: ['500.00', '0.00'],
    WalletUniqueID: ['W2770000003', 'W2900000000'],
  });
});
