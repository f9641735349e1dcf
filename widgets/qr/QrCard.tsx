import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';

import { GetEncryptedQRData } from './walletQr';
import { priceOf } from '@/core/values/amounts';
import { ZxingView } from '@/device/scanning/ZxingView';
import { strings } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { tell } from '@/widgets/dialogs/alerts';
import { getOnlyImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { ofWidth } from '@/widgets/look/sizes';
import { saveImahePhotos, shareScreenshot } from '@/widgets/receipts/sharing';
import type { Label } from '@/widgets/text';

interface Props {
  /** What is to be paid. It stands over the middle of the code, where the edition's icon would be. */
  amount?: string;
  /** The button before Share. It saves the code as a picture unless something else is said. */
  button?: { label: Label; onPress: () => void };
  shareLabel?: Label;
}

/** The QR code of the wallet at this phone, to be scanned, shared or saved. Not every account has one. */
export function QrCard({ amount, button, shareLabel = 'qrcodeStrings.lbl_qrscreen_share' }: Props) {
  const picture = useRef<ComponentRef<typeof View>>(null);
  const [code, setCode] = useState<string>();
  useEffect(() => {
    Promise.resolve(amount)
      .then(GetEncryptedQRData)
      .then(setCode, (error) => tell(String(error)));
  }, [amount]);
  if (!code) return null;
  const price = amount && priceOf(amount);
  const download = {
    label: 'SendMoneyCodeDisplayScreenStrings.lbl_SendMoneyCodeDisplayScreenStrings_download',
    onPress: () => void saveImahePhotos(picture),
  } as const;
  return (
    <View style={styles.card}>
      <View
        ref={picture}
        collapsable={false}
        role="img"
        aria-label={price ?? strings('qrcodeStrings.lbl_qrscreen_Myqrcode')}
        style={styles.picture}
      >
        <ZxingView text={code} size={ofWidth(50)} isCovered={!!price} />
        <View style={styles.middle}>
          {price ? (
            <Text allowFontScaling={false} style={styles.price}>
              {price}
            </Text>
          ) : (
            <Image source={getOnlyImageFromPath()} style={styles.icon} />
          )}
        </View>
      </View>
      <ButtonRow style={styles.buttons}>
        <Button {...(button ?? download)} isSecondary style={styles.button} />
        <Button label={shareLabel} onPress={() => void shareScreenshot(picture)} style={styles.button} />
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: ofWidth(75.84), alignSelf: 'center', alignItems: 'center' },
  // Scanners need the white margin, in a shared picture too.
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    borderRadius: 5,
    backgroundColor: AppColors.white_color,
  },
  // What it hides, scanners work out from the rest. That leaves little room for a larger one.
  middle: { position: 'absolute', padding: 3, backgroundColor: AppColors.white_color },
  icon: { width: ofWidth(12), height: ofWidth(12) },
  price: { fontSize: 12, fontWeight: 'bold', color: AppColors.primary_color },
  buttons: { width: '100%' },
  button: { flex: 1 },
});
