import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button } from './Button';
import { BeforeLoginHeaderBar, HeaderBar } from './headers';
import type { Label } from './text';
import { useBackKey, useMoves } from '@/core/navigation';
import { GradientBackground } from '@/widgets/look/GradientBackground';
import { AppColors } from '@/widgets/look/palette';
import { styles } from '@/widgets/look/styles';

interface Props {
  title: Label;
  children: ReactNode;
  /** What the back arrow does; it closes the screen unless something else is said. */
  onBack?: () => void;
  /** What the phone's back key does, where it differs from the arrow. */
  onBackKey?: () => void;
  /** The main button, at the bottom edge. */
  button?: Label;
  onButton?: () => void;
  isButtonDisabled?: boolean;
  /** What stands at the bottom edge, above that button or in its place. */
  footer?: ReactNode;
  /** What stays under the title while the rest is scrolled. */
  top?: ReactNode;
  scroll?: boolean;
  /** Nothing in what is scrolled takes the focus, so that takes it itself: a keyboard could not scroll it otherwise. */
  isReadOnly?: boolean;
  /** The bar of screens that people see before they have logged in. */
  bar?: 'beforeLogin';
}

/** The frame of nearly every screen. */
export function Screen({
  title,
  children,
  onBack,
  onBackKey = onBack,
  button,
  onButton,
  isButtonDisabled,
  footer,
  top,
  scroll = true,
  isReadOnly,
  bar,
}: Props) {
  const { leave } = useMoves();
  const Bar = bar === 'beforeLogin' ? BeforeLoginHeaderBar : HeaderBar;
  useBackKey(() => {
    onBackKey?.();
    return onBackKey !== undefined;
  });
  return (
    <SafeAreaView style={[styles.safeAreaContainer, looks.ground]}>
      <GradientBackground />
      <Bar title={title} onBackClick={onBack ?? leave} />
      {top}
      <KeyboardAvoidingView style={styles.container} behavior="padding">
        {scroll ? (
          <ScrollView
            tabIndex={isReadOnly ? 0 : undefined}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.mainContainer}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={styles.container}>{children}</View>
        )}
        {footer}
        {button && (
          <View style={styles.fixedButton}>
            <Button label={button} onPress={onButton} isDisabled={isButtonDisabled} />
          </View>
        )}
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

const looks = StyleSheet.create({
  ground: { backgroundColor: AppColors.white_color },
});
