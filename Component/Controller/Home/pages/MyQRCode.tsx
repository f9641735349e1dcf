import type { ScreenProps } from '@/core/navigation';
import { QrCard } from '@/widgets/qr/QrCard';
import { WalletOwner } from '@/widgets/qr/WalletOwner';
import { Screen } from '@/widgets/Screen';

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
