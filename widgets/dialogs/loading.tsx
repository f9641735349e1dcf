import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';

import { useCoveredBackKey } from './Dialog';
import { useTapShield } from './tapShield';
import circle from '@/Component/Resources/Images/Circle1.png';
import { useShared } from '@/core/data/store';
import { liveValue } from '@/core/live';
import { Layer } from '@/device/window/layer';
import { strings } from '@/strings';
import { hasNativeDriver } from '@/widgets/look/motion';
import { AppColors } from '@/widgets/look/palette';

/** The waiting page of one operation. */
export interface Loader {
  isMoney: boolean;
  /** Called when the back key waves it away. Without it, nobody leaves the page. */
  onLeave?: () => void;
}

/** The operations that wait before the user's eyes. The page goes when the last of them has ended. */
const loaders = liveValue<readonly Loader[]>([]);

export const hideLoader = (loader: Loader) => loaders.set(loaders.get().filter((other) => other !== loader));
export const showLoader = (loader: Loader) =>
  loaders.set([...loaders.get().filter((other) => other !== loader), loader]);

export const isShowing = (loader: Loader): boolean => loaders.get().includes(loader);
export const isLoading = (): boolean => loaders.get().length > 0;
export const useIsLoading = (): boolean => loaders.use().length > 0;

/** Several pages look like one, so one press leaves them all. */
function leaveLoaders() {
  const left = loaders.get().filter(({ onLeave }) => onLeave);
  for (const loader of left) {
    hideLoader(loader);
    loader.onLeave?.();
  }
}

/** The waiting page of the operations that screens run. */
export function ScreenLoader() {
  const loader = loaders.use().at(-1);
  return loader && <WaitingPage isMoney={loader.isMoney} onBack={loader.onLeave && leaveLoaders} />;
}

/** The waiting page that the store's `loader` shows. */
export const AppLoader = () => useShared(({ loader }) => loader.isLoading) && <WaitingPage />;

function WaitingPage({ isMoney, onBack }: { isMoney?: boolean; onBack?: () => void }) {
  const [turn] = useState(() => new Animated.Value(0));
  useCoveredBackKey(onBack);
  useTapShield();
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 3000,
        easing: (time) => time,
        useNativeDriver: hasNativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const text = strings(
    isMoney
      ? 'globalStrings.msg_please_wait_your_transaction_is_in_progress'
      : 'globalStrings.msg_please_wait',
  );
  return (
    <Layer aria-label={text} animationType="none" onRequestClose={() => onBack?.()}>
      <Animated.View role="alert" style={styles.page}>
        <Animated.Image
          source={circle}
          style={[
            styles.circle,
            {
              transform: [
                { rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
              ],
            },
          ]}
        />
        <Text style={styles.text}>{text}</Text>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: AppColors.primary_color,
  },
  circle: { width: 200, height: 200, resizeMode: 'contain' },
  text: {
    marginTop: 20,
    fontSize: 20,
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.white_color,
  },
});
