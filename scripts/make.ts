import { buildText } from './build.ts';
import { run } from './prepare.mjs';

/** What a build is shipped as, and the command that makes it. */
const products: Readonly<Record<string, readonly string[]>> = {
  web: ['export', '--platform', 'web', '--output-dir', 'dist/web'],
  bundle: ['export', '--platform', 'android', '--output-dir', 'dist/android'],
  native: ['prebuild', '--platform', 'android', '--no-install', '--clean'],
};

const [product = '', build = process.env.BUILD] = process.argv.slice(2);
const command = products[product];
if (!command) throw new Error(`Make one of: ${Object.keys(products).join(', ')}.`);
run('expo', command, { EXPO_PUBLIC_BUILD: await buildText(build), EXPO_NO_GIT_STATUS: '1' });
