import type { ExpoConfig } from 'expo/config';

import type { Build } from './builds/build';
import kovalta from './builds/kovalta.ts';
import { editionOf } from './scripts/assets/editions.mjs';
import { nameBuild } from './scripts/carriedBuild.ts';
import { withNativeProject } from './scripts/nativeProject.ts';

// The bundler reads this file first, and the variable after it.
const build: Build = JSON.parse(nameBuild(__dirname));

const edition = editionOf(build) ?? editionOf(kovalta)!;
const picture = (name: string) => `./Component/Resources/Images/${edition.folder}/${name}.png`;

const accountKinds = ['trust', 'agent', 'subscriber', 'merchant', 'branch', 'enterprise', 'bank'];
/** A phone can hold one app of each: "example.wallet.kovalta.agent". */
const id = `example.wallet.${build.LOCALE_PATH}${accountKinds[Number(build.AccessType)]}`.toLowerCase();

const config: ExpoConfig = {
  name: edition.name,
  slug: 'wallet',
  orientation: 'portrait',
  icon: picture('ic_launcher'),
  primaryColor: edition.brand,
  web: { bundler: 'metro', output: 'single', favicon: picture('ic_launcher') },
  ios: { bundleIdentifier: id, buildNumber: build.VersionCode },
  android: {
    package: id,
    versionCode: Number(build.VersionCode),
    adaptiveIcon: { foregroundImage: picture('ic_launcher'), backgroundColor: edition.brand },
    // Stands behind the app between the splash and the first screen.
    backgroundColor: edition.brand,
    allowBackup: false,
    googleServicesFile: build.GOOGLE_SERVICES_FILE,
    // The NFC library's plugin is left out: it would entitle iPhones too, which read no tags.
    permissions: ['NFC', 'POST_NOTIFICATIONS'],
    // What libraries ask for and the app never does.
    blockedPermissions: [
      'CHANGE_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
      'READ_EXTERNAL_STORAGE',
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'READ_MEDIA_VISUAL_USER_SELECTED',
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'WRITE_CONTACTS',
    ].map((name) => `android.permission.${name}`),
  },
  plugins: [
    ['expo-sqlite', { useSQLCipher: true }],
    ['expo-splash-screen', { backgroundColor: edition.brand, image: picture('white-logo'), imageWidth: 180 }],
    [
      'expo-notifications',
      { icon: picture('ic_notification'), color: edition.brand, defaultChannel: '4545' },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'We need your permission to use your camera phone',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    'expo-contacts',
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-media-library', { granularPermissions: [] }],
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    // A map without its pictures is drawn under a wrong key, but without any key the app ends.
    ['react-native-maps', { androidGoogleMapsApiKey: build.MAPS_KEY || 'none' }],
  ],
};

export default withNativeProject(config, build);
