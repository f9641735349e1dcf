import { useState } from 'react';
import { View } from 'react-native';

import { MAX_LENGTH_AMOUNT } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { handleinputAmount } from '@/core/values/amounts';
import { isAmount } from '@/forms/transaction/checks';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { styles } from '@/widgets/look/styles';
import { WalletOwner } from '@/widgets/qr/WalletOwner';
import { Screen } from '@/widgets/Screen';

/** Asks for the amount that a payment code is to carry. */
export function QRCodeAddAmountScreen({ open }: ScreenProps<'QRCodeAddAmountScreen'>) {
  const [typed, setTyped] = useState('');

  function submitDetails() {
    const text = typed.trim();
    const amount = handleinputAmount(text);
    const isWhole = amount.length === text.length;
    const isInOrder = passes([
      [text === '', 'getMoneyString.lbl_getMoney_enter_amount'],
      [!isWhole || !isAmount(amount), 'sendmoneyStrings.lbl_sendmoneyscreen_enter_valid_amount'],
    ]);
    if (isInOrder) open('GetMoneyGeneratedQRCode', { flagFrom: 'AddAmountQRCode', amount });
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
        <AppTextField
          title="sendmoneyStrings.lbl_sendmoneyscreen_enter_amount"
          type="decimal-pad"
          maximumLength={MAX_LENGTH_AMOUNT}
          value={typed}
          onChangeText={setTyped}
          onSubmit={submitDetails}
        />
      </View>
    </Screen>
  );
}
