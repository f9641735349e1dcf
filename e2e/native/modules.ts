import { randomFillSync } from 'node:crypto';

import { type Disk, sqlite } from './disk.ts';
import { fileSystem, type Pickers } from './files.ts';
import { constants, idle, type Life } from './life.ts';
import { http, tcp } from './network.ts';
import type { Nfc } from './nfc.ts';
import type { Permission } from './permissions.ts';
import { display } from './views.ts';

/*
 * The native side of the libraries, a row for each module. What has no row is absent, as on a phone where it is not
 * linked: the script then fails with the name of the row that it misses. What only one system has stands in `systems.ts`.
 */

export interface Surroundings {
  life: Life;
  disk: Disk;
  nfc: Nfc;
  pickers: Pickers;
  /** The packages whose native side this build has. */
  linked: readonly string[];
  /** Sends an event of a React Native module. */
  emit: (event: string, facts: object) => void;
  /** A method that gives this answer later. With a name, a test can wait for it: `phone.asked(name)`. */
  answers: (answer?: unknown, name?: string) => (...words: unknown[]) => Promise<unknown>;
}

type Reply = (error: null, result?: unknown) => void;

/** What the script asks of `TurboModuleRegistry` and `NativeModules`. */
export const reactNativeModules = ({ life, disk, nfc, pickers, linked, emit, answers }: Surroundings) => ({
  AccessibilityInfo: idle(),
  Appearance: idle(),
  AppState: constants({ initialAppState: 'active' }),
  DeviceInfo: constants({ Dimensions: { window: display, screen: display } }),
  I18nManager: constants({ isRTL: false }),
  ImageLoader: idle(),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: idle({
    now: Date.now,
    timeOrigin: () => 0,
    getSupportedPerformanceEntryTypes: () => [],
  }),
  NativeReactNativeFeatureFlagsCxx: idle(), // no answer means the default

  NfcManager: nfc.module,
  ...(linked.includes('react-native-onesignal') && {
    OneSignal: idle({
      initialize: answers(undefined, 'push'),
      requestNotificationPermission: answers(true),
      getPushSubscriptionId: answers('1'),
    }),
  }),
  RNCAsyncStorage: {
    multiGet: (keys: string[], reply: Reply) =>
      life.after(() =>
        reply(
          null,
          keys.map((key) => [key, disk.values.get(key) ?? null]),
        ),
      ),
    multiSet(pairs: [string, string][], reply: Reply) {
      for (const [key, value] of pairs) disk.values.set(key, value);
      life.after(() => reply(null));
    },
    multiRemove(keys: string[], reply: Reply) {
      for (const key of keys) disk.values.delete(key);
      life.after(() => reply(null));
    },
  },
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { frame: display, insets: { top: 24, right: 0, bottom: 0, left: 0 } },
  }),
  RNCWebViewModule: idle({ shouldStartLoadWithLockIdentifier: answers(undefined, 'load') }),
  RNGestureHandlerModule: idle({ installUIRuntimeBindings: () => true }),
  RNMapsAirModule: idle(),
  RNSModule: idle(),
  RNSVGRenderableModule: idle(),
  RNSVGSvgViewModule: idle(),
  RNViewShot: constants(
    {},
    {
      captureRef: (_view: number, { result }: { result: string }) =>
        life.later(() => (result === 'tmpfile' ? 'file:///storage/cache/shot.png' : 'AAAA')),
    },
  ),
  ReanimatedModule: { installTurboModule: () => true },
  TcpSockets: tcp(life, emit),
  ...(linked.includes('@react-native-ml-kit/text-recognition') && {
    TextRecognition: { recognize: pickers.reader({ text: 'Date of Birth: 03 Feb 1988' }) },
  }),
  WorkletsModule: idle({ installTurboModule: () => true }),
});

/** What the script asks of `requireNativeModule`. Each of them also takes listeners. */
export function expoModules({ life, disk, pickers, answers }: Surroundings) {
  const mayUse = (permission: Permission) => () => life.later(() => disk.permissions.get(permission));
  const askFor = (permission: Permission) => () => life.later(() => disk.permissions.request(permission));
  return {
    ExpoApplication: {},
    ExpoAsset: { downloadAsync: answers('file:///cache/asset') },
    ExpoCamera: {
      getCameraPermissionsAsync: mayUse('camera'),
      requestCameraPermissionsAsync: askFor('camera'),
      scanFromURLAsync: pickers.reader([{ data: 'Not a wallet' }]),
    },
    ExpoClipboard: { setStringAsync: answers(true, 'copy') },
    ExpoContacts: {
      requestPermissionsAsync: askFor('contacts'),
      presentContactPickerAsync: answers({ phoneNumbers: [{ number: '77 000-00-04' }] }),
    },
    ExpoCrypto: { getRandomValues: randomFillSync },
    ExpoCryptoAES: { EncryptionKey: Object, SealedData: Object },
    ExpoDevice: { manufacturer: 'Maker', modelName: 'Model' },
    ExpoDocumentPicker: { getDocumentAsync: pickers.document },
    ExpoFetchModule: http(life),
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: answers() },
    ExpoInAppUpdates: { checkForUpdate: () => Promise.reject(new Error('The store does not own this app')) },
    ExpoLocation: {
      getForegroundPermissionsAsync: mayUse('location'),
      requestForegroundPermissionsAsync: askFor('location'),
      getLastKnownPositionAsync: answers({ coords: { latitude: 14.7, longitude: -17.44 } }),
    },
    ExpoMediaLibraryNext: {
      Asset: Object,
      Query: Object,
      Album: Object.assign(function Album() {}, { create: answers({ id: '1' }, 'album') }),
    },
    ExpoNetwork: { getNetworkStateAsync: answers({ isConnected: true, type: 'WIFI' }) },
    ExpoSecureStore: {
      getValueWithKeyAsync: (key: string) => life.later(() => disk.secrets.get(key) ?? null),
      setValueWithKeyAsync: (value: string, key: string) =>
        life.later(() => void disk.secrets.set(key, value)),
      deleteValueWithKeyAsync: (key: string) => life.later(() => void disk.secrets.delete(key)),
    },
    ExpoSharing: { shareAsync: answers(undefined, 'share') },
    ExpoSQLite: sqlite(disk, life),
    ExponentConstants: { executionEnvironment: 'bare', manifest: '{}' },
    ExponentImagePicker: {
      launchImageLibraryAsync: pickers.gallery,
      launchCameraAsync: pickers.camera,
    },
    FileSystem: fileSystem(disk, pickers, life),

    ExpoBackgroundNotificationTasksModule: {},
    ExpoBadgeModule: {},
    ExpoNotificationCategoriesModule: {},
    ExpoNotificationChannelGroupManager: {},
    ExpoNotificationChannelManager: { setNotificationChannelAsync: answers({}) },
    ExpoNotificationPermissionsModule: {},
    ExpoNotificationPresenter: {},
    ExpoNotificationScheduler: {},
    ExpoNotificationsEmitter: {},
    ExpoNotificationsHandlerModule: {},
    ExpoPushTokenManager: {},
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: answers(null) },
  };
}
