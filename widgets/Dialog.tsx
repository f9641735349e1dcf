import { type ReactNode, useEffect } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';

import { onBackKey } from '../device/backKey';
import { GradientBackground } from './GradientBackground';
import { AppColors } from './palette';

interface Props {
  /** What a screen reader says when the dialog opens. */
  label: string;
  children: ReactNode;
  /** What stands under the card, such as its round buttons. */
  below?: ReactNode;
  /** What the phone's back key does; without it, nothing. */
  onBack?: () => void;
}

/** The card of every dialog, over the dimmed screen. Its owner shows it by drawing it. */
export function Dialog({ label, children, below, onBack }: Props) {
  useCoveredBackKey(onBack);
  return (
    <Modal transparent animationType="fade" onRequestClose={() => onBack?.()}>
      <View style={styles.dim} />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <View role="dialog" aria-modal aria-label={label} style={styles.card}>
          <GradientBackground />
          {children}
        </View>
        {below}
      </ScrollView>
    </Modal>
  );
}

/** Keeps a browser's Back button from the screen below, as a phone does by itself. */
export function useCoveredBackKey(onBack?: () => void) {
  useEffect(
    () =>
      onBackKey(() => {
        onBack?.();
        return true;
      }),
    [onBack],
  );
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.dark_gray_color, opacity: 0.35 },
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 17, paddingVertical: 20 },
  card: { padding: 20, borderRadius: 5, overflow: 'hidden', backgroundColor: AppColors.white_color },
});
