import { spawn } from 'node:child_process';

import { startServer } from '../sandbox/server.ts';
import { buildText, localFolder } from './build.ts';
import { environment, root } from './prepare.mjs';

const name = process.argv[2] ?? process.env.BUILD;
const env = { ...environment(), EXPO_PUBLIC_BUILD: await buildText(name) };

await startServer({ folder: localFolder });
spawn('expo', ['start', '--web'], { cwd: root, stdio: 'inherit', env }).on('exit', (code) =>
  process.exit(code ?? 0),
);
