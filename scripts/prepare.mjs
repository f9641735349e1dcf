import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const [major, minor] = process.versions.node.split('.').map(Number);
// For an older Node npm leaves out parts of the tools without a word.
if (major < 20 || major === 21 || minor < { 20: 19, 22: 12 }[major])
  giveUp(`These commands need Node 20.19, 22.12 or newer. This is ${process.versions.node}.`);

export const root = path.dirname(import.meta.dirname);
const stamp = path.join(root, 'node_modules', '.installed');

/** The environment for the project's own tools: its Node first, nothing asked or sent over the network. */
export const environment = () => ({
  ...process.env,
  PATH: [path.join(root, 'node_modules', '.bin'), process.env.PATH].join(path.delimiter),
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  NODE_OPTIONS: '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON',
});

/** Ends this script with a sentence for whoever started it. */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(1);
}

/** Runs a command to its end and shows what it prints. A failure ends this script too. */
export function run(command, args, env = {}) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...environment(), ...env },
  });
  if (error) giveUp(`${command} could not be run: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command to its end. What it prints is returned, and shown only in the error of a failure. */
export function runQuietly(command, args, env = {}) {
  const options = { cwd: root, encoding: 'utf8', env: { ...environment(), ...env } };
  const { status, stdout, stderr, error } = spawnSync(command, args, options);
  if (status !== 0) throw error ?? new Error(`${command} ${args.join(' ')} failed:\n${stdout}${stderr}`);
  return stdout;
}

/** Installs what the lock file names and draws the pictures, unless that has been done. */
export function prepare() {
  if (process.platform === 'win32')
    giveUp('These commands need Linux or macOS: on Windows, run them inside WSL.');
  const wanted = readFileSync(path.join(root, 'package-lock.json'), 'utf8');
  if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
    console.log('Installing the packages. This takes a minute or two, once.');
    run('npm', ['ci', '--loglevel', 'error']);
    writeFileSync(stamp, wanted);
  }
  run('node', ['scripts/assets.mjs']);
}
