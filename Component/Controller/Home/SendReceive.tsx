import { useDeferredValue, useEffect, useState } from 'react';
import { Animated, Image, Pressable, StyleSheet, Text, View } from 'react-native';

import { SwipeKnob } from './SwipeKnob';
import receiveIcon from '@/Component/Resources/Images/receive-icon.png';
import sendIcon from '@/Component/Resources/Images/send-icon.png';
import { IS_TAPTOSWIPE_ANIMATION_ENABLE } from '@/core/config';
import { strings, type TextKey } from '@/strings';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { hasNativeDriver } from '@/widgets/look/motion';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';

interface Props {
  onReceive: () => void;
  onSend: () => void;
}

/** The two things that a wallet is for. Some builds have a knob to draw to either of them as well. */
export function SendReceive({ onReceive, onSend }: Props) {
  const [isHeld, setHeld] = useState(false);
  return (
    <View style={styles.ground}>
      <View style={styles.row}>
        <Side picture={receiveIcon} label="HomeStrings.lbl_receive" onPress={onReceive} />
        <Arrows areMoving={isHeld} />
        <Side picture={sendIcon} label="HomeStrings.lbl_send" onPress={onSend} />
      </View>
      {IS_TAPTOSWIPE_ANIMATION_ENABLE && <SwipeKnob onHold={setHeld} onLeft={onReceive} onRight={onSend} />}
    </View>
  );
}

/** The arrows grow fainter on their way out. */
const strengths = [1, 0.8, 0.6, 0.4, 0.2];

function Arrows({ areMoving }: { areMoving: boolean }) {
  const opacity = useFading(areMoving);
  // They wait until everything that people can use has been drawn.
  const shown = useDeferredValue(strengths, []);
  const arrows = (name: Glyph) =>
    shown.map((strength) => (
      <Icon key={strength} name={name} style={[styles.arrow, { opacity: strength }]} />
    ));
  return (
    <Animated.View aria-hidden style={[styles.arrows, { opacity }]}>
      {arrows('ic_keyboard_arrow_left_24px').reverse()}
      <View style={styles.middle} />
      {arrows('ic_keyboard_arrow_right_24px')}
    </Animated.View>
  );
}

function useFading(isOn: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isOn) return undefined;
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: hasNativeDriver });
    const fading = Animated.loop(Animated.sequence([to(0.5), to(1)]));
    fading.start();
    return () => {
      fading.stop();
      opacity.setValue(1);
    };
  }, [isOn, opacity]);
  return opacity;
}

interface SideProps {
  picture: number;
  label: TextKey;
  onPress: () => void;
}

const Side = ({ picture, label, onPress }: SideProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.side, pressed && shared.pressed]}
  >
    <Image source={picture} style={styles.picture} />
    <Text style={styles.label}>{strings(label)}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  ground: { paddingTop: 12, paddingBottom: 36, backgroundColor: AppColors.primary_color },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  side: { minWidth: 84, alignItems: 'center', padding: 8 },
  picture: { width: 48, height: 48 },
  label: { marginTop: 6, fontSize: scaled(15), fontWeight: 'bold', color: AppColors.white_color },
  arrows: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  arrow: { width: 12, color: AppColors.white_color },
  middle: { width: '10%' },
});
