import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { AppNavigator } from './AppNavigator';
import { setUpNativeScanner } from './languageString';
import { setUpNativeModules } from './nativeModules';
import { AccessType, AppNameAndEnviroment, HOST } from '@/core/config';
import { store } from '@/core/data/store';
import { printDebugLog } from '@/core/log';
import { createDefaultChannel, PushNotificationSetup, startOneSignal } from '@/core/push';
import { updateFromStore } from '@/device/connection/updates';
import { GestureRoot } from '@/device/window/gestures';
import { strings, useLanguage } from '@/strings';
import { showAlertDialog, SystemAlerts } from '@/widgets/dialogs/alerts';
import { AppLoader, ScreenLoader } from '@/widgets/dialogs/loading';
import { TapShield } from '@/widgets/dialogs/tapShield';

/** The root of the Quorel editions, which have a push service of their own. */
export function OneSignalAppRoot() {
  useEffect(startOneSignal, []);
  return <App />;
}

/** The root of every other build. */
export function AppRoot() {
  useEffect(() => {
    PushNotificationSetup.setCallbacks(printDebugLog, ({ title, text }) => {
      void showAlertDialog(title, text, strings('globalStrings.lbl_global_ok'));
    });
    void updateFromStore();
  }, []);
  return <App />;
}

function App() {
  const language = useLanguage();
  useEffect(setUpNativeModules, [language]);
  useEffect(setUpNativeScanner, [language]);
  useEffect(() => {
    void createDefaultChannel();
    for (const fact of [AppNameAndEnviroment, AccessType, HOST]) printDebugLog(fact);
  }, []);
  return (
    <GestureRoot>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Provider store={store}>
          <AppNavigator />
          <TapShield />
          <AppLoader />
          <ScreenLoader />
          <SystemAlerts />
        </Provider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}
