/** Shows a build in a browser. All builds that are shown at a time share one sandbox platform. */
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import path from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { styleText } from 'node:util';

import { base } from '../builds/base.ts';
import type { Build } from '../builds/build';
import { recallPlatform, startServer } from '../sandbox/server.ts';
import { buildText, chosenBuild, localFolder, pagePort, standInsIn } from './build.ts';
import { environment, giveUp, root } from './prepare.mjs';

const name = chosenBuild(process.argv[2]);
const build = await buildText(name);
const port = pagePort(name);
const address = `http://localhost:${port}`;

if (await isListening(port)) giveUp(`${address} is taken. Is ${name} running already?`);
const hasSandbox = await startSandbox();
if (!hasSandbox && !(await isOurSandbox())) {
  giveUp(`${base.HOST} or port ${base.PORT} is taken, and not by the sandbox of this checkout.`);
}

startPage();
while (!(await doesAnswer())) await pause(200);
const values: Build = JSON.parse(build);
const aboutSandbox = `${recallPlatform(localFolder).hints(values)}

One-time passwords appear ${hasSandbox ? 'here' : 'where the first "npm start" runs'}. Ctrl+C ends this.
The sandbox at ${base.HOST} remembers what happens in ${path.relative(root, localFolder)}/platform.json.`;
const aboutPlatform = `It talks to the platform at ${values.HOST}. Ctrl+C ends this.
Of the samples' values it still has: ${standInsIn(build).join(', ') || 'none'}.`;
console.log(`
${name} is at ${styleText('bold', address)}

${values.HOST === base.HOST ? aboutSandbox : aboutPlatform}
`);

if (!hasSandbox) {
  while (!(await startSandbox())) await pause(1000);
  console.log('The other "npm start" has ended. The sandbox goes on here, with its one-time passwords.');
}

function startPage() {
  // Headless, it does not download a debugger. Its menu and QR code are for another app than ours.
  const env = {
    ...environment(),
    EXPO_PUBLIC_BUILD: build,
    SIMULATED_NFC: 'true',
    EXPO_UNSTABLE_HEADLESS: '1',
    EXPO_NO_WEB_SETUP: '0',
  };
  const words = ['start', '--web', '--localhost', '--port', String(port)];
  const page = spawn('expo', words, { cwd: root, stdio: ['ignore', 'ignore', 'inherit'], env });
  page.on('exit', (code) => process.exit(code ?? 0));
  process.on('SIGTERM', () => page.kill());
  process.on('exit', () => page.kill());
}

/** False while another one is running. */
async function startSandbox(): Promise<boolean> {
  try {
    await startServer({ folder: localFolder });
    return true;
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === 'EADDRINUSE') return false;
    throw error;
  }
}

/** That of another checkout has other keys, and would activate nobody. */
async function isOurSandbox(): Promise<boolean> {
  const answer = await fetch(`${base.HOST}/keyservice`, { signal: AbortSignal.timeout(5000) }).catch(
    () => undefined,
  );
  return (await answer?.text()) === recallPlatform(localFolder).keyService.hello();
}

/** The port is open a while before there is a page. */
async function doesAnswer(): Promise<boolean> {
  const answer = await fetch(address).catch(() => undefined);
  return answer?.ok === true;
}

function isListening(at: number): Promise<boolean> {
  const socket = connect(at, '127.0.0.1');
  return new Promise<boolean>((resolve) => {
    socket.on('connect', () => resolve(true)).on('error', () => resolve(false));
  }).finally(() => socket.destroy());
}
