/*
 * Builds the component tree under one of two roots. The roots differ in the work they start once
 * on mounting, and then both render `App`. React runs a child's effects before its parent's, so
 * `App` begins its own set-up before the root around it begins push messages or updates.
 */
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { updateFromStore } from '../../device/updates';
import { strings, useLanguage } from '../../strings';
import { showAlertDialog, SystemAlerts } from '../../widgets/alerts';
import { AppLoader, ScreenLoader } from '../../widgets/loading';
import { TapShield } from '../../widgets/tapShield';
import { AccessType, AppNameAndEnviroment, HOST } from '../config';
import { printDebugLog } from '../log';
import { createDefaultChannel, PushNotificationSetup, startOneSignal } from '../push';
import { store } from '../store';
import { AppNavigator } from './AppNavigator';
import { setUpNativeScanner } from './languageString';
import { setUpNativeModules } from './nativeModules';

/** The root of the Quorel editions, which have a push service of their own. */
export function OneSignalAppRoot() {
  useEffect(startOneSignal, []);
  return <App />;
}

/** The root of every other build. */
export function AppRoot() {
  useEffect(() => {
    // The button's text is looked up when a message comes, not when the app starts.
    PushNotificationSetup.setCallbacks(printDebugLog, ({ title, text }) => {
      void showAlertDialog(title, text, strings('globalStrings.lbl_global_ok'));
    });
    void updateFromStore();
  }, []);
  return <App />;
}

function App() {
  const language = useLanguage();
  // With an empty dependency list both native set-ups would run for the first language only.
  useEffect(setUpNativeModules, [language]);
  useEffect(setUpNativeScanner, [language]);
  useEffect(() => {
    void createDefaultChannel();
    for (const fact of [AppNameAndEnviroment, AccessType, HOST]) printDebugLog(fact);
  }, []);
  // The overlays are siblings of the navigator, so they stay mounted when screens change.
  return (
    <GestureHandlerRootView>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Provider store={store}>
          <AppNavigator />
          <TapShield />
          <AppLoader />
          <ScreenLoader />
          <SystemAlerts />
        </Provider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
