import { useState } from 'react';
import { View } from 'react-native';

import type { ScreenProps } from '@/core/navigation';
import { amountChecks } from '@/forms/transaction/checks';
import { AmountField } from '@/forms/transaction/fields';
import { sendWords } from '@/forms/transaction/words';
import { passes } from '@/widgets/fields/formChecks';
import { styles } from '@/widgets/look/styles';
import { WalletOwner } from '@/widgets/qr/WalletOwner';
import { Screen } from '@/widgets/Screen';

/** Asks for the amount that a payment code is to carry. */
export function QRCodeAddAmountScreen({ open }: ScreenProps<'QRCodeAddAmountScreen'>) {
  const [amount, setAmount] = useState('');

  function submitDetails() {
    if (passes(amountChecks(amount, sendWords)))
      open('GetMoneyGeneratedQRCode', { flagFrom: 'AddAmountQRCode', amount });
  }

  return (
    <Screen
      title="qrcodeStrings.lbl_qrscreen_dynamic_qrcode"
      bar="beforeLogin"
      button="getMoneyString.lbl_getMoney_generate_qrcode"
      onButton={submitDetails}
    >
      <WalletOwner />
      <View style={styles.containerWidth}>
        <AmountField
          title={sendWords.enterAmount}
          value={amount}
          onChangeText={setAmount}
          onSubmit={submitDetails}
        />
      </View>
    </Screen>
  );
}
