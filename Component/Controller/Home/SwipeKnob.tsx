import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';

import { strings } from '@/strings';
import { hasNativeDriver } from '@/widgets/look/motion';
import { AppColors } from '@/widgets/look/palette';
import { HomeScreenStyle } from '@/widgets/look/sheets';
import { ofWidth, scaled } from '@/widgets/look/sizes';

interface Props {
  onHold: (isHeld: boolean) => void;
  onLeft: () => void;
  onRight: () => void;
}

/**
 * A knob to draw to either side. One drag does one thing, however long the finger stays there. Who can't see it has
 * the buttons above.
 */
export function SwipeKnob({ onHold, onLeft, onRight }: Props) {
  const [offset] = useState(() => new Animated.Value(0));
  const drag = useRef({ start: 0, isDone: false });

  function hold({ nativeEvent: { pageX } }: GestureResponderEvent) {
    drag.current = { start: pageX, isDone: false };
    onHold(true);
  }
  function move({ nativeEvent: { pageX } }: GestureResponderEvent) {
    offset.setValue(pageX - drag.current.start);
    const isAtSide = pageX < ofWidth(25) || pageX > ofWidth(75);
    if (!isAtSide || drag.current.isDone) return;
    drag.current.isDone = true;
    (pageX < ofWidth(50) ? onLeft : onRight)();
  }
  function letGo() {
    onHold(false);
    Animated.spring(offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start();
  }

  return (
    <View aria-hidden style={styles.place}>
      <View style={HomeScreenStyle.tabButton4} />
      <View style={HomeScreenStyle.tabButton} />
      <View style={HomeScreenStyle.tabButton2} />
      <Animated.View
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={hold}
        onResponderMove={move}
        onResponderRelease={letGo}
        onResponderTerminate={letGo}
        style={[HomeScreenStyle.tabButton3, { transform: [{ translateX: offset }] }]}
      >
        <Text selectable={false} style={styles.label}>
          {strings('HomeStrings.lbl_Tap')}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: 130, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: scaled(13), fontWeight: 'bold', textAlign: 'center', color: AppColors.primary_color },
});
