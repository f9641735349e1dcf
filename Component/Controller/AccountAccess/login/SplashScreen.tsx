import { useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { buildValue, isOn } from '@/core/config';
import { getData, LANGUAGE } from '@/core/data/storage';
import type { ScreenProps } from '@/core/navigation';
import { isNfcSupported } from '@/device/scanning/nfc';
import { leaveApp } from '@/device/window/backKey';
import { setLanguage, strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { getSplashImageFromPath } from '@/widgets/look/images';
import { OfflineNotice } from '@/widgets/OfflineNotice';

/** Most starts are over sooner, and would fetch and decode a picture of the screen's size for nobody. */
const PICTURE_AFTER = 200;

/** The edition's picture, until the login can be shown in the user's language. */
export function SplashScreen({ reset }: ScreenProps<'SplashScreen'>) {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    void prepare().then((isUsable) => isUsable && reset('LoginScreen'));
    const timer = setTimeout(setSlow, PICTURE_AFTER, true);
    return () => clearTimeout(timer);
  }, [reset]);
  return (
    <>
      {isSlow && getSplashImageFromPath(StyleSheet.absoluteFill)}
      <OfflineNotice />
    </>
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
