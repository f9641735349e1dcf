import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';

import scanLine from '@/Component/Controller/CustomQRScan/image/scan-line.png';
import { hasNativeDriver } from '@/widgets/look/motion';
import { ofWidth } from '@/widgets/look/sizes';

interface Props {
  scanBoxSize?: number;
  /** The colour beside the box. */
  maskColor?: string;
  isEnableMask?: boolean;
  /** The marks at the corners: their colour, and how long and thick each arm is. */
  scanAngleColor?: string;
  scanAngleWidth?: number;
  scanAngleHeight?: number;
  scanBorderColor?: string;
  isEnableScanBorder?: boolean;
  isEnableAnimationScan?: boolean;
  /** What sweeps down the box in place of the usual line. */
  RenderScanLine?: ReactNode;
}

const boxSize = Math.round(ofWidth(75));
export const usualMaskColor = 'rgba(0,0,0,0.4)';

/** Marks on the camera's picture where to hold a QR code. */
export function QRScanOverlay({
  scanBoxSize = boxSize,
  maskColor = usualMaskColor,
  isEnableMask = true,
  scanAngleColor = 'rgba(250,250,250,1)',
  scanAngleWidth = 28,
  scanAngleHeight = 5,
  scanBorderColor = 'rgba(250,250,250,0)',
  isEnableScanBorder = true,
  isEnableAnimationScan = true,
  RenderScanLine = <Image source={scanLine} style={{ width: scanBoxSize, height: 3 }} />,
}: Props) {
  const box = { width: scanBoxSize, height: scanBoxSize };
  const border = isEnableScanBorder && { borderWidth: 1, borderColor: scanBorderColor };
  const mask = <View style={[styles.mask, isEnableMask && { backgroundColor: maskColor }]} />;
  const angle = { width: scanAngleWidth, height: scanAngleWidth, borderColor: scanAngleColor };
  return (
    <View style={styles.row}>
      {mask}
      <View style={[box, border]}>
        {isEnableAnimationScan && <Sweep distance={scanBoxSize + 2}>{RenderScanLine}</Sweep>}
        {anglesOf(scanAngleHeight).map((corner, index) => (
          <View key={index} style={[styles.angle, angle, corner]} />
        ))}
      </View>
      {mask}
    </View>
  );
}

const anglesOf = (width: number) => [
  { top: 0, left: 0, borderTopWidth: width, borderLeftWidth: width },
  { top: 0, right: 0, borderTopWidth: width, borderRightWidth: width },
  { bottom: 0, left: 0, borderBottomWidth: width, borderLeftWidth: width },
  { bottom: 0, right: 0, borderBottomWidth: width, borderRightWidth: width },
];

/** Moves something down the box again and again, with a pause out of sight. */
function Sweep({ distance, children }: { distance: number; children: ReactNode }) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const down = Animated.timing(offset, {
      toValue: distance,
      duration: 2000,
      useNativeDriver: hasNativeDriver,
    });
    const sweeping = Animated.loop(Animated.sequence([down, Animated.delay(1200)]));
    sweeping.start();
    return () => sweeping.stop();
  }, [offset, distance]);
  return (
    <View style={styles.sweep}>
      <Animated.View style={[styles.line, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  mask: { flex: 1 },
  angle: { position: 'absolute' },
  sweep: { flex: 1, overflow: 'hidden' },
  line: { flexDirection: 'row', justifyContent: 'center' },
});
