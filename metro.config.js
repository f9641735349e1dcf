const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, so starting the app does not run every screen's code.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

// Gestures and the drawer ask for this library where it exists. Browsers do without, and it is a third of the script.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name === 'react-native-reanimated'
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
