import type { ScreenProps } from '../../../core/navigation';
import { QrCard } from '../../../widgets/QrCard';
import { Screen } from '../../../widgets/Screen';
import { WalletOwner } from '../../../widgets/WalletOwner';

/** The code by which others pay the wallet at this phone. */
export const MyQRCode = ({ open }: ScreenProps<'MyQRCode'>) => (
  <Screen title="qrcodeStrings.lbl_qrscreen_Myqrcode">
    <WalletOwner />
    <QrCard
      button={{
        label: 'qrcodeStrings.lbl_qrscreen_add_amount',
        onPress: () => open('QRCodeAddAmountScreen'),
      }}
    />
  </Screen>
);
