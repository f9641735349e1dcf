import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { QRScanOverlay, usualMaskColor } from './QRScanOverlay';
import { useIsCovered, useIsShown } from '@/core/navigation';
import { pickFile } from '@/device/picking/pickers';
import { CodeCamera, mayUseCamera } from '@/device/scanning/camera';
import { QRScanReader } from '@/device/scanning/qr';
import { strings, type TextKey } from '@/strings';
import { showAlertDialog, tell } from '@/widgets/dialogs/alerts';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { ofWidth, scaled } from '@/widgets/look/sizes';
import { readWalletQr, type WalletQrPayload } from '@/widgets/qr/walletQr';

interface Props {
  onWallet: (wallet: WalletQrPayload) => void;
  /** Which wallets will do. The codes of others are called invalid. */
  accepts?: (wallet: WalletQrPayload) => boolean;
}

/** Milliseconds for which the camera's reads are ignored after one has been dealt with. */
const scanInterval = 1500;

const explain = () =>
  showAlertDialog(
    'Permission to use camera',
    'We need your permission to use your camera phone',
    strings('globalStrings.lbl_global_ok'),
  );

/** Reads the QR code of a wallet, with the camera or from a picture. It takes all the room that it is given. */
export function WalletScanner({ onWallet, accepts = () => true }: Props) {
  const isCovered = useIsCovered();
  const isShown = useIsShown();
  const [hasCamera, setHasCamera] = useState<boolean>();
  const [isOpenLight, setOpenLight] = useState(false);
  if (isCovered && isOpenLight) setOpenLight(false);
  useEffect(() => void mayUseCamera(explain).then(setHasCamera, () => setHasCamera(false)), []);

  const restsUntil = useRef(0);
  useEffect(() => {
    // Whoever comes back may still be pointing at the code, and needs a moment to get away.
    const rest = () => void (restsUntil.current = performance.now() + scanInterval);
    return isCovered ? rest : undefined;
  }, [isCovered]);

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);
  /** A picture can take so long to read that the user has gone on without it. */
  const isAwaited = () => isOpen.current && isShown();

  async function fetchData(code: string) {
    if (!isAwaited()) return;
    const wallet = readWalletQr(code);
    if (wallet && accepts(wallet)) onWallet(wallet);
    else await tell(strings('qrcodeScanStrings.lbl_qrscanscreen_invalid_qrcode'));
  }

  async function onBarCodeReadByCamera(code: string) {
    if (performance.now() < restsUntil.current) return;
    restsUntil.current = Infinity; // or alerts would pile up behind the first
    setOpenLight(false);
    await fetchData(code).catch((error) => tell(String(error)));
    restsUntil.current = performance.now() + scanInterval;
  }

  async function openGallery() {
    try {
      const code = await pickFile('gallery', ({ uri }) => QRScanReader.readerQR(uri));
      if (code !== undefined) await fetchData(code);
    } catch (error) {
      if (isAwaited()) await tell(String(error));
    }
  }

  return (
    <View style={styles.scanner}>
      {hasCamera && !isCovered && (
        <CodeCamera
          isTorchOn={isOpenLight}
          onCode={(code) => void onBarCodeReadByCamera(code)}
          onUnavailable={() => setHasCamera(false)}
        />
      )}
      <View style={styles.mask} />
      <QRScanOverlay isEnableAnimationScan={hasCamera === true && !isCovered} />
      <View style={styles.mask} />
      {hasCamera === false && (
        <View style={styles.middle}>
          <Text style={styles.notice}>{strings('globalStrings.msg_no_camera')}</Text>
        </View>
      )}
      <View style={styles.tools}>
        {hasCamera !== false && (
          <Tool
            icon={isOpenLight ? 'ic_flash_off_24px' : 'ic_flash_on_24px'}
            label="globalStrings.lbl_torch"
            onPress={() => setOpenLight(!isOpenLight)}
          />
        )}
        <Tool icon="ic_image_24px" label="globalStrings.lbl_gallery" onPress={() => void openGallery()} />
      </View>
    </View>
  );
}

const Tool = ({ icon, label, onPress }: { icon: Glyph; label: TextKey; onPress: () => void }) => (
  <Pressable role="button" aria-label={strings(label)} onPress={onPress} style={styles.tool}>
    <Icon name={icon} size={28} style={styles.toolIcon} />
  </Pressable>
);

const styles = StyleSheet.create({
  scanner: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: AppColors.black_color,
  },
  mask: { flexGrow: 1, minHeight: 24, backgroundColor: usualMaskColor },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  notice: { width: ofWidth(62), fontSize: scaled(14), textAlign: 'center', color: AppColors.white_color },
  tools: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center', gap: 12 },
  tool: { width: ofWidth(12.5), height: 48, justifyContent: 'center' },
  toolIcon: { color: AppColors.white_color },
});
