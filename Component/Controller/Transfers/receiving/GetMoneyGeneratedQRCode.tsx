import type { ScreenProps } from '@/core/navigation';
import { QrCard } from '@/widgets/qr/QrCard';
import { WalletOwner } from '@/widgets/qr/WalletOwner';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    /** `flagFrom` says that the amount was added to the user's own code. */
    GetMoneyGeneratedQRCode: { amount: string; flagFrom?: 'AddAmountQRCode' };
  }
}

/** The code by which others pay one amount to the wallet at this phone. */
export function GetMoneyGeneratedQRCode({ params, goHome }: ScreenProps<'GetMoneyGeneratedQRCode'>) {
  const isAdded = params.flagFrom === 'AddAmountQRCode';
  return (
    <Screen
      title={
        isAdded ? 'qrcodeStrings.lbl_qrscreen_dynamic_qrcode' : 'getMoneyString.lbl_getMoney_generate_qrcode'
      }
      onBackKey={goHome}
    >
      <WalletOwner />
      <QrCard
        amount={params.amount}
        button={isAdded ? { label: 'globalStrings.lbl_global_Cancel', onPress: goHome } : undefined}
      />
    </Screen>
  );
}
