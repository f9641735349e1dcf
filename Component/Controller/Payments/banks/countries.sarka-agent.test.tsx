import { screen } from '@testing-library/react-native';

import { LANGUAGE, storeLanguage } from '@/core/data/storage';
import { choose, dismiss, openHome } from '@/tests/app';
import { confirm, lastSent } from '@/tests/paying';
import { setOnline } from '@/tests/phone/network';
import { startPhone } from '@/tests/platform';
import { openShop, order } from '@/tests/shopping';

test("APG offers its provider's countries, and asks again when it is chosen again without them", async () => {
  const platform = await startPhone();
  const { mariam } = platform.people;
  await storeLanguage(LANGUAGE, 'en');
  await openHome(platform, { ...mariam, password: mariam.mpin });

  setOnline(false);
  await openShop('To Bank', 'APG');
  await dismiss('No internet connection available');
  setOnline(true);
  platform.next('getListCountry', {
    members: { ResponseCode: '500', ResponseDescription: { message: 'Closed' } },
  });
  await choose('Operator', /APG/);
  await dismiss('Closed');

  await choose('Operator', /APG/);
  await choose('Country', 'Ghana');
  await choose('Operator', /APG/);
  await order({ Amount: '10', MPIN: '135790' });
  await confirm();
  expect(screen.queryByText('Autopay')).toBeNull();
  expect(lastSent(platform, 'Send').WalletData).toBe('{"Country":"GH"}');
});
