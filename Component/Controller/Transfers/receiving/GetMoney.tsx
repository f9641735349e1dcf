import { StyleSheet, View } from 'react-native';

import { CardButton, ScanHub } from '@/Component/Controller/Transfers/ScanHub';
import { conditionForQuorelDeployment } from '@/core/config';
import { getInternalProductMenu } from '@/core/data/database';
import { accessType, AccessTypeEnum, InternalTransactionMenuEnm } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import { getWords } from '@/forms/transaction/words';
import { Button } from '@/widgets/Button';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';

const title = 'getMoneyString.lbl_getMoney_header';
const withOtp = 'getMoneyString.lbl_GetMoney_With_OTP';
const go_back_key = 'GetMoney';
const card = {
  label: 'getMoneyString.lbl_getMoney_or_tap_card',
  internalTransactionMenu: InternalTransactionMenuEnm.ReceiveMoney,
} as const;

const { subscriber, coc, merchant, bank, reseller } = AccessTypeEnum;
const requesters: readonly AccessTypeEnum[] = [subscriber, coc, merchant, bank, reseller];
const showRequestmoney = () => requesters.includes(accessType()) && getInternalProductMenu().length > 0;

/** All the ways to get money. The Quorel editions have two of them. */
export function GetMoney({ open }: ScreenProps<'GetMoney'>) {
  const request = {
    label: 'getMoneyString.lbl_getMoney_request_money',
    onPress: () => open('RequestMoneyDetailsScreen', { isFromRequestMoneyScreen: true, go_back_key }),
  } as const;

  if (conditionForQuorelDeployment()) {
    return (
      <Screen title={title}>
        <View style={[shared.containerWidth, styles.choices]}>
          <Button {...request} />
          <CardButton header={title} {...card} />
        </View>
      </Screen>
    );
  }
  return (
    <ScanHub
      title={title}
      entry={{ label: getWords.enterPhone, onPress: () => open('GetMoneyWithCodeScreen') }}
      card={{ ...card, or: 'getMoneyString.lbl_getMoney_or' }}
      scanTitle={{ text: 'Scan QR Code' }}
      onWallet={(wallet) => open('RequestMoneyDetailsScreen', { ...wallet, isscan: true, go_back_key })}
      links={[
        showRequestmoney() && request,
        { label: 'getMoneyString.lbl_getMoney_generate_qrcode', onPress: () => open('GetMoneyDetailsForQR') },
        { label: withOtp, onPress: () => open('GetMoneyWithOTPScreen', { title: withOtp, go_back_key }) },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  choices: { marginTop: 24 },
});
