import { Component, type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';

import { useIsShown, useMoves } from '@/core/navigation';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { Screen } from '@/widgets/Screen';

/** A screen that can't be drawn, on odd data from a platform, says so and can be left. The rest of the app goes on. */
export class FaultBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? <FaultNotice /> : this.props.children;
  }
}

function FaultNotice() {
  const { leave, reset } = useMoves();
  const isShown = useIsShown();
  function goOn() {
    leave();
    // Nothing lies below home.
    if (isShown()) reset('LoginScreen');
  }
  return (
    <Screen
      title="globalStrings.lbl_global_warning"
      onBack={goOn}
      button="globalStrings.lbl_global_ok"
      onButton={goOn}
    >
      <Text role="alert" style={styles.notice}>
        {strings('globalStrings.msg_global_something_went_wrong')}
      </Text>
    </Screen>
  );
}

const styles = StyleSheet.create({
  notice: { margin: 32, fontSize: 16, textAlign: 'center', color: AppColors.text_gray_color },
});
