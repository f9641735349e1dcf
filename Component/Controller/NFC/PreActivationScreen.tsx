import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/core/navigation';
import { isNfcSupported } from '@/device/scanning/nfc';
import { Button } from '@/widgets/Button';
import { Screen } from '@/widgets/Screen';

/** A landing page before the tags. The login leads past it. */
export function PreActivationScreen({ open, reset }: ScreenProps<'PreActivationScreen'>) {
  const logOut = () => reset('LoginScreen');
  async function activateTags() {
    if (await isNfcSupported()) open('NFCPreActivation');
  }
  return (
    <Screen title="sideMenuStrings.lbl_sidemenu_preactivation" onBack={logOut}>
      <View style={styles.choices}>
        <Button label="globalStrings.lbl_activate_tag_using_nfc" onPress={activateTags} />
        <Button label="sideMenuStrings.lbl_sideMenu_logout" onPress={logOut} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  choices: { gap: 16, marginTop: 24 },
});
