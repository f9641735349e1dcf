import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { buildValue, isOn } from '@/core/config';
import { getData, LANGUAGE } from '@/core/data/storage';
import type { ScreenProps } from '@/core/navigation';
import { leaveApp } from '@/device/backKey';
import { isNfcSupported } from '@/device/nfc';
import { setLanguage, strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { getSplashImageFromPath } from '@/widgets/look/images';
import { OfflineNotice } from '@/widgets/OfflineNotice';

/** The edition's picture, until the login can be shown in the user's language. */
export function SplashScreen({ reset }: ScreenProps<'SplashScreen'>) {
  useEffect(() => {
    void prepare().then((isUsable) => isUsable && reset('LoginScreen'));
  }, [reset]);
  return (
    <View style={StyleSheet.absoluteFill}>
      {getSplashImageFromPath(StyleSheet.absoluteFill)}
      <OfflineNotice />
    </View>
  );
}

/** Takes up the language. False on a phone that cannot do what this build is for. */
async function prepare(): Promise<boolean> {
  setLanguage((await getData(LANGUAGE)) || buildValue('DefaultLanguage'));
  const isForTags = Platform.OS === 'android' && isOn('NFC_PREACTIVATION') && isOn('QUOREL');
  if (!isForTags || (await isNfcSupported())) return true;
  await tell(strings('globalStrings.msg_nfc_not_supported_in_device'), 'warning');
  leaveApp();
  return false;
}
