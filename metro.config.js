const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { editionOf, editions } = require('./scripts/assets/editions.mjs');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, so starting the app does not run every screen's code.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

const edition = editionOf(JSON.parse(process.env.EXPO_PUBLIC_BUILD ?? '{}'));
const otherEditions = edition ? editions.filter((other) => other !== edition) : [];

/** What is imported and never used. */
const isLeftOut = (name) =>
  // A whole CSS parser, for logos in QR codes.
  name === 'react-native-svg/css' ||
  otherEditions.some(({ folder }) => name.includes(`/Resources/Images/${folder}/`));

/** Chosen here and not by the build, so that a script without it holds none of its code. */
const isSimulated = (name, platform) =>
  platform === 'web' && name === '@/device/scanning/nfc' && process.env.SIMULATED_NFC === 'true';

config.resolver.resolveRequest = (context, name, platform) => {
  if (isLeftOut(name)) return { type: 'empty' };
  if (isSimulated(name, platform))
    return { type: 'sourceFile', filePath: path.join(__dirname, 'simulatedReader', 'withTray.ts') };
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
