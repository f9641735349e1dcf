import { appendFile, mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';

import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';

import { name } from '../app/name.ts';
import type { Build } from '../builds/build';
import { buildFile } from './carriedBuild.ts';

/** What the generated projects of the phones need and no setting or library gives them. */
export const withNativeProject: ConfigPlugin<Build> = (config, build) =>
  [
    withAppName,
    withAndroidRules,
    withReleaseKey,
    withNativeErrors,
    withStoragePermission,
    withLightTheme,
    withoutMirroring,
    withOnePushService,
  ].reduce((all, add) => add(all), withCarriedBuild(config, build));

const withCarriedBuild: ConfigPlugin<Build> = (config, build) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      await writeFile(path.join(mod.modRequest.platformProjectRoot, buildFile), JSON.stringify(build));
      return mod;
    },
  ]);

/** Gradle reads the variables itself, so no password is written into the project. */
const releaseKey = `
if (System.getenv('KEYSTORE_FILE')) {
    android {
        signingConfigs {
            release {
                storeFile new File(projectRoot).toPath().resolve(System.getenv('KEYSTORE_FILE')).toFile()
                storePassword System.getenv('KEYSTORE_PASSWORD')
                keyAlias System.getenv('KEY_ALIAS')
                keyPassword System.getenv('KEY_PASSWORD') ?: System.getenv('KEYSTORE_PASSWORD')
            }
        }
        buildTypes.release.signingConfig = signingConfigs.release
    }
} else {
    tasks.matching { it.name in ['assembleRelease', 'bundleRelease'] }.configureEach {
        doLast {
            logger.warn('This app is for trying only: it is signed with a key that everybody has. Set KEYSTORE_FILE, KEYSTORE_PASSWORD and KEY_ALIAS to sign it with yours.')
        }
    }
}
`;

const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(releaseKey)) mod.modResults.contents += releaseKey;
    return mod;
  });

/** A release leaves out what no Kotlin names. The database makes its errors from C++, and the app reads their texts. */
const withNativeErrors: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const rules = path.join(mod.modRequest.platformProjectRoot, 'app/proguard-rules.pro');
      await appendFile(rules, '\n-keep class expo.modules.sqlite.** { *; }\n');
      return mod;
    },
  ]);

/** The phone starts the component that the app registers. */
const withAppName: ConfigPlugin = (config) => {
  const named = withMainActivity(config, (mod) => {
    mod.modResults.contents = replace(mod.modResults.contents, '"main"', `"${name}"`);
    return mod;
  });
  return withAppDelegate(named, (mod) => {
    const window = 'var window: UIWindow?';
    const ours = `${window}\n  let reactNativeFactoryModuleName = "${name}"`;
    mod.modResults.contents = replace(mod.modResults.contents, window, ours);
    return mod;
  });
};

function replace(text: string, old: string, fresh: string): string {
  if (!text.includes(old)) throw new Error(`The template no longer contains ${old}`);
  return text.replace(old, fresh);
}

const everything = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `<exclude domain="${domain}" path="."/>`)
  .join('');

const clearText = {
  thisMachineOnly:
    '<domain-config cleartextTrafficPermitted="true"><domain includeSubdomains="false">localhost</domain></domain-config>',
  everywhere: '<base-config cleartextTrafficPermitted="true"/>',
};
const networkRules = (rule: string) => `<network-security-config>${rule}</network-security-config>`;

/** Only the sandbox on this machine is talked to in the clear, and no copy of the app's keys leaves the phone. */
const rules = {
  'main/res/xml/network_rules.xml': networkRules(clearText.thisMachineOnly),
  // These load the app's code from the developer's machine, whatever its address.
  'debug/res/xml/network_rules.xml': networkRules(clearText.everywhere),
  'debugOptimized/res/xml/network_rules.xml': networkRules(clearText.everywhere),
  'main/res/xml/copy_rules.xml': `<data-extraction-rules><cloud-backup>${everything}</cloud-backup><device-transfer>${everything}</device-transfer></data-extraction-rules>`,
};

const withAndroidRules: ConfigPlugin = (config) => {
  const written = withDangerousMod(config, [
    'android',
    async (mod) => {
      for (const [file, text] of Object.entries(rules)) {
        const target = path.join(mod.modRequest.platformProjectRoot, 'app/src', file);
        await mkdir(path.dirname(target), { recursive: true });
        await writeFile(target, `<?xml version="1.0" encoding="utf-8"?>\n${text}\n`);
      }
      return mod;
    },
  ]);
  return withAndroidManifest(written, (mod) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    Object.assign(application, {
      'android:networkSecurityConfig': '@xml/network_rules',
      'android:dataExtractionRules': '@xml/copy_rules',
    });
    return mod;
  });
};

/** Newer phones let an app save pictures without asking. */
const withStoragePermission: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const permissions = mod.modResults.manifest['uses-permission'] ?? [];
    const write = permissions.find(({ $ }) => $['android:name'].endsWith('.WRITE_EXTERNAL_STORAGE'));
    Object.assign(write?.$ ?? {}, { 'android:maxSdkVersion': '29' });
    return mod;
  });

/**
 * On a phone in dark mode, fields would be written in white on the app's white cards, and elsewhere the clock in white
 * on its white pages.
 */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (mod) => {
    const theme = mod.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) return mod;
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:windowLightStatusBar' }, _: 'true' });
    return mod;
  });

/** Both languages of the app run from left to right. Mirrored, the digits of a one-time password would be reversed. */
const withoutMirroring: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$['android:supportsRtl'] = 'false';
    return mod;
  });

/**
 * The Quorel editions have a push service that shows what it sends. Expo's own would show that once more, and the
 * notifications of the app itself don't need it.
 */
const withOnePushService: ConfigPlugin = (config) =>
  withAndroidManifest(config, async (mod) => {
    // It reads the build as it is loaded, so it can't be imported before that is named.
    const { conditionForQuorelDeployment } = await import('../core/config.ts');
    if (!conditionForQuorelDeployment()) return mod;
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const expoService = 'expo.modules.notifications.service.ExpoFirebaseMessagingService';
    application.service ??= [];
    application.service.push({ $: { 'android:name': expoService, 'tools:node': 'remove' } });
    return mod;
  });
