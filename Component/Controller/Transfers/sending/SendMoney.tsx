import { ScanHub } from '@/Component/Controller/Transfers/ScanHub';
import type { WalletParams } from '@/Component/Controller/Transfers/walletForm';
import { getInternalServices } from '@/core/data/database';
import { InternalTransactionMenuEnm } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import { sendWords } from '@/forms/transaction/words';

const { SendMoneyReg, SendMoneyNonReg } = InternalTransactionMenuEnm;

const servicesForNonRegistered = ['S-S2NR', 'S-A2NR', 'S-O2NR'];

/** All the ways to send money. */
export function SendMoney({ open }: ScreenProps<'SendMoney'>) {
  const send = (params: WalletParams) =>
    open('SendMoneyDetailsScreen', {
      internalTransactionMenu: SendMoneyReg,
      go_back_key: 'SendMoney',
      ...params,
    });
  return (
    <ScanHub
      title="sendmoneyStrings.lbl_sendmoneyscreen_header"
      entry={{ label: sendWords.enterPhone, onPress: () => send({ isTyped: true }) }}
      card={{
        label: 'sendmoneyStrings.lbl_sendmoneyscreen_or_tap_card',
        internalTransactionMenu: InternalTransactionMenuEnm.SendMoney,
        or: 'sendmoneyStrings.lbl_sendmoneyscreen_or',
      }}
      scanTitle="sendmoneyStrings.lbl_sendmoneyscreen_scan_qr_code"
      onWallet={(wallet) => send({ ...wallet, isscan: true })}
      links={[
        getInternalServices(servicesForNonRegistered).length > 0 && {
          label: 'sendmoneyStrings.lbl_sendmoneyscreen_send_to_non_register',
          onPress: () => send({ internalTransactionMenu: SendMoneyNonReg }),
        },
        {
          label: 'sendmoneyStrings.lbl_sendmoneyscreen_send_using_code',
          onPress: () => open('SendMoneyWithCode'),
        },
      ]}
    />
  );
}
