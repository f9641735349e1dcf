import { randomFillSync } from 'node:crypto';
import path from 'node:path';

import { type Disk, sqlite } from './disk.ts';
import { idle, type Life, nothing } from './life.ts';
import { http, tcp } from './network.ts';
import type { Nfc } from './nfc.ts';
import { display } from './views.ts';

/*
 * The native side of the libraries, a row for each module. What has no row is absent, as on a phone where it is not
 * linked: the script then fails with the name of the row that it misses.
 */

export interface Surroundings {
  life: Life;
  disk: Disk;
  nfc: Nfc;
  /** The packages whose native side this build has. */
  linked: readonly string[];
  /** Sends an event of a React Native module. */
  emit: (event: string, facts: object) => void;
  /** A method that gives this answer later. With a name, a test can wait for it: `phone.asked(name)`. */
  answers: (answer?: unknown, name?: string) => (...words: unknown[]) => Promise<unknown>;
}

type Reply = (error: null, result?: unknown) => void;

const constants = (values: object, methods?: object) =>
  idle({ ...values, ...methods, getConstants: () => values });

/** What the script asks of `TurboModuleRegistry` and `NativeModules`. */
export const reactNativeModules = ({ life, disk: { values }, nfc, linked, emit, answers }: Surroundings) => ({
  AccessibilityInfo: idle(),
  Appearance: idle(),
  AppState: constants({ initialAppState: 'active' }),
  DeviceEventManager: { invokeDefaultBackPressHandler: answers(undefined, 'leave') },
  DeviceInfo: constants({ Dimensions: { window: display, screen: display } }),
  I18nManager: constants({ isRTL: false }),
  ImageLoader: idle(),
  IntentAndroid: idle({ getInitialURL: answers(null), openURL: answers(true, 'open') }),
  NativeAnimatedModule: idle({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (_id: number, _node: number, _how: object, ended: (how: object) => void) =>
      life.after(() => ended({ finished: true }), 16),
  }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: idle({
    now: Date.now,
    timeOrigin: () => 0,
    getSupportedPerformanceEntryTypes: () => [],
  }),
  NativeReactNativeFeatureFlagsCxx: idle(), // no answer means the default
  PlatformConstants: constants({ Version: 34, Release: '14', reactNativeVersion: { major: 0, minor: 88 } }),
  ShareModule: { share: answers({ action: 'sharedAction' }, 'share') },
  SoundManager: idle(),
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  StatusBarManager: constants({ HEIGHT: 24 }),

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
          keys.map((key) => [key, values.get(key) ?? null]),
        ),
      ),
    multiSet(pairs: [string, string][], reply: Reply) {
      for (const [key, value] of pairs) values.set(key, value);
      life.after(() => reply(null));
    },
    multiRemove(keys: string[], reply: Reply) {
      for (const key of keys) values.delete(key);
      life.after(() => reply(null));
    },
  },
  RNCDatePicker: idle({
    open: answers({ action: 'dateSetAction', timestamp: new Date(1990, 6, 5).getTime() }),
  }),
  RNCMaterialDatePicker: idle(),
  RNCMaterialTimePicker: idle(),
  RNCTimePicker: idle(),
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
    TextRecognition: { recognize: answers({ text: 'Date of Birth: 03 Feb 1988' }) },
  }),
  WorkletsModule: idle({ installTurboModule: () => true }),
});

/** What the script asks of `requireNativeModule`. Each of them also takes listeners. */
export const expoModules = ({ life, disk, answers }: Surroundings) => ({
  ExpoApplication: {},
  ExpoAsset: { downloadAsync: answers('file:///cache/asset') },
  ExpoCamera: {
    getCameraPermissionsAsync: answers({ status: 'denied', granted: false, canAskAgain: true }),
    requestCameraPermissionsAsync: answers({ status: 'granted', granted: true }, 'camera'),
    scanFromURLAsync: answers([{ data: 'Not a wallet' }]),
  },
  ExpoClipboard: { setStringAsync: answers(true, 'copy') },
  ExpoContacts: {
    requestPermissionsAsync: answers({ status: 'granted', granted: true }),
    presentContactPickerAsync: answers({ phoneNumbers: [{ number: '77 000-00-04' }] }),
  },
  ExpoCrypto: { getRandomValues: randomFillSync },
  ExpoCryptoAES: { EncryptionKey: Object, SealedData: Object },
  ExpoDevice: { manufacturer: 'Maker', modelName: 'Model' },
  ExpoDocumentPicker: {
    getDocumentAsync: answers({ assets: [{ name: 'scan.png', uri: 'file:///cache/1' }] }),
  },
  ExpoFetchModule: http(life),
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: answers() },
  ExpoInAppUpdates: { checkForUpdate: () => Promise.reject(new Error('The store does not own this app')) },
  ExpoLocation: {
    getForegroundPermissionsAsync: answers({ status: 'granted', granted: true }),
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
    setValueWithKeyAsync: (value: string, key: string) => life.later(() => void disk.secrets.set(key, value)),
    deleteValueWithKeyAsync: (key: string) => life.later(() => void disk.secrets.delete(key)),
  },
  ExpoSharing: { shareAsync: answers(undefined, 'share') },
  ExpoSQLite: sqlite(disk, life),
  ExponentConstants: { executionEnvironment: 'bare', manifest: '{}' },
  ExponentImagePicker: {
    launchImageLibraryAsync: answers({ assets: [{ fileName: 'card.png', uri: 'file:///cache/2.png' }] }),
    requestCameraPermissionsAsync: answers({ status: 'granted', granted: true }),
    launchCameraAsync: answers({ assets: [{ uri: 'file:///cache/photo.jpg' }] }),
  },
  FileSystem: files(disk, life),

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
});

/** Only databases have a content of their own. One that is moved away is gone. */
function files({ databases }: Disk, { later }: Life) {
  class FileSystemFile {
    uri: string;

    constructor(uri: string) {
      this.uri = uri;
    }
    move(target: FileSystemFile) {
      databases.delete(path.basename(this.uri));
      return later(() => void (this.uri = target.uri));
    }
    base64 = () => later(() => 'AAAA');
    write = () => later(nothing);
    validatePath = nothing;
    delete = nothing;
  }
  return { FileSystemFile, FileSystemDirectory: FileSystemFile, cacheDirectory: 'file:///cache/' };
}
