/*
 * Tries one top-up three times against a simulated phone: with more points than there are, with a
 * refused MPIN, and with success. It reads the points left and the money left at the end.
 */
import { add_LoyaltyPoints, getLoyaltyPoints, update_LoyaltyPoints } from '@/core/data/database';
import { dismiss, openHome, press } from '@/tests/app';
import { confirm, seeRow } from '@/tests/paying';
import { startPhone } from '@/tests/platform';
import { openShop, order } from '@/tests/shopping';

test('a top-up spends points only when it succeeds, and no more than there are', async () => {
  const platform = await startPhone();
  const { awa } = platform.people;
  await openHome(platform, awa);
  if (getLoyaltyPoints().length === 0) add_LoyaltyPoints(awa.phone, 0);
  update_LoyaltyPoints(100);

  await openShop('Airtime', 'Orbia');
  await press('Use Reward Points (Optional)');
  await order({ Amount: '10', 'Phone Number': awa.phone, 'Enter Reward Points': '150' });
  await dismiss('Your Reward point balance is Low');

  await order({ 'Enter Reward Points': '30', MPIN: '0000' });
  await confirm('Fail');
  await press('Close');
  // No fields are named here, so the 30 points must have outlived the refusal.
  await order();
  await confirm();
  // 100 - 30 = 70: the refused attempt took nothing.
  await seeRow('Reward Point Balance', '70');
  expect(awa.balance).toBe('89.85');
});
