import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = { name: 'Kovalta420', slug: 'wallet', web: { bundler: 'metro', output: 'single' } };
export default config;
