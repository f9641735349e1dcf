import { type ComponentRef, type ReactNode, type Ref, useEffect, useEffectEvent } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useIsAway } from './givingWay';
import { TapShield, useTapShield } from './tapShield';
import { onBackKey } from '@/device/window/backKey';
import { Layer } from '@/device/window/layer';
import { GradientBackground } from '@/widgets/look/GradientBackground';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { styles as shared } from '@/widgets/look/styles';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  id?: string;
  /** What a screen reader says when the dialog opens. */
  label: string;
  children: ReactNode;
  /** Puts a round button under the card that closes it. */
  onClose?: () => void;
  /** More round buttons, which stand before that one. */
  buttons?: ReactNode;
  /** What lies over the card's upper right corner. Pictures of the card leave it out. */
  corner?: ReactNode;
  cardRef?: Ref<ComponentRef<typeof View>>;
  /** What the phone's back key does; without it, nothing. */
  onBack?: () => void;
}

/** The card of every dialog, over the dimmed screen. Its owner shows it by drawing it. */
export function Dialog({ id, label, children, onClose, buttons, corner, cardRef, onBack }: Props) {
  useCoveredBackKey(onBack);
  useTapShield();
  if (useIsAway()) return null;
  return (
    <Layer id={id} transparent animationType="fade" aria-label={label} onRequestClose={() => onBack?.()}>
      <View style={styles.dim} />
      <SafeAreaView style={shared.container}>
        <KeyboardAvoidingView style={shared.container} behavior="padding">
          <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
            <View>
              {/* It takes the focus before any button can, so that a stray Enter answers nothing. */}
              <View ref={cardRef} collapsable={false} tabIndex={0} style={styles.card}>
                <GradientBackground />
                {children}
              </View>
              <View style={styles.corner}>{corner}</View>
            </View>
            {onClose && (
              <View style={styles.buttons}>
                {buttons}
                <RoundButton icon="ic_close_24px" label="globalStrings.lbl_global_close" onPress={onClose} />
              </View>
            )}
          </ScrollView>
        </KeyboardAvoidingView>
      </SafeAreaView>
      <TapShield />
    </Layer>
  );
}

/** A button under the card of a dialog. */
export const RoundButton = ({ icon, label, onPress }: { icon: Glyph; label: Label; onPress: () => void }) => (
  <Pressable role="button" aria-label={labelText(label)} onPress={() => onPress()} style={styles.buttonArea}>
    <View style={shared.dialogCloseBG}>
      <Icon name={icon} size={22} style={shared.dialogCloseIcon} />
    </View>
  </Pressable>
);

/** Keeps a browser's Back button from the screen below, as a phone does by itself. */
export function useCoveredBackKey(onBack?: () => void) {
  const pressed = useEffectEvent(() => {
    onBack?.();
    return true;
  });
  // It stays behind the keys of whatever opens above it, however often it is drawn again.
  useEffect(() => onBackKey(() => pressed()), []);
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.dark_gray_color, opacity: 0.35 },
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 17, paddingVertical: 20 },
  card: {
    padding: 20,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: AppColors.white_color,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  corner: { position: 'absolute', top: 0, right: 0 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: 16 },
  buttonArea: { padding: 4 },
});
