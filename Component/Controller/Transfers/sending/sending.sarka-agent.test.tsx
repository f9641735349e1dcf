import { InternalTransactionMenuEnm } from '@/core/enums';
import { sendWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { dismiss, fillIn, openHome, openRoute, press } from '@/tests/app';
import { startPhone } from '@/tests/platform';

test('a French user pays no number without a wallet when the platform says so in English', async () => {
  const platform = await startPhone();
  await openHome(platform, platform.people.mariam);
  await openRoute('SendMoneyDetailsScreen', {
    internalTransactionMenu: InternalTransactionMenuEnm.SendMoneyReg,
  });
  await fillIn({
    [strings(sendWords.enterPhone)]: '779999999',
    [strings(sendWords.enterAmount)]: '10',
    [strings(sendWords.mpin)]: '135790',
  });
  platform.next('GetTransacionWalletDetail', { members: { WalletType: 'UNREGISTERED' } });
  await press(strings('globalStrings.btn_global_submit'));
  await dismiss("Le portefeuille n'est pas enregistré");
  expect(platform.received('SendMoney')).toEqual([]);
});
