import { buildText, chosenBuild, standInsIn } from './build.ts';
import { run } from './prepare.mjs';

type Command = readonly [command: string, ...words: string[]];
const native: Command = ['expo', 'prebuild', '--platform', 'android', '--no-install', '--clean'];

/** What a build is shipped as, and the commands that make it. */
const products: Readonly<Record<string, readonly Command[]>> = {
  web: [['expo', 'export', '--platform', 'web', '--output-dir', 'dist/web']],
  bundle: [['expo', 'export', '--platform', 'android', '--output-dir', 'dist/android']],
  native: [native],
  apk: [native, ['android/gradlew', '--project-dir', 'android', 'assembleRelease']],
};

const [product = '', build] = process.argv.slice(2);
const commands = products[product];
if (!commands) throw new Error(`Make one of: ${Object.keys(products).join(', ')}.`);
const name = chosenBuild(build);
const environment = {
  EXPO_PUBLIC_BUILD: await buildText(name),
  EXPO_NO_GIT_STATUS: '1',
  // Whatever the shell holds: a reader that anybody can feed must not ship.
  SIMULATED_NFC: 'false',
};
for (const [command, ...words] of commands) run(command, words, environment);

const borrowed = standInsIn(environment.EXPO_PUBLIC_BUILD).join(', ');
if (borrowed)
  console.warn(`For trying only: this has the samples' ${borrowed}. Name your own in builds/${name}.ts.`);
