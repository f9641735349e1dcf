import { Suspense, use, useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';

import { useLanguage } from '../../strings';
import { SystemAlerts } from '../../widgets/alerts';
import { AppLoader, ScreenLoader } from '../../widgets/loading';
import { openStore } from '../database';
import { store } from '../store';
import { AppNavigator } from './AppNavigator';
import { setUpNativeModules } from './nativeModules';

// Every screen reads the database while it is drawn, so it is opened before the first one.
const opening = openStore();

export function AppRoot() {
  return (
    <GestureHandlerRootView>
      <Provider store={store}>
        <Suspense>
          <Screens />
        </Suspense>
      </Provider>
    </GestureHandlerRootView>
  );
}

function Screens() {
  use(opening);
  const language = useLanguage();
  useEffect(setUpNativeModules, [language]);
  return (
    <>
      <AppNavigator />
      <AppLoader />
      <ScreenLoader />
      <SystemAlerts />
    </>
  );
}
