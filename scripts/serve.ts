import { run } from './prepare.mjs';
import { loadBuild } from './build.ts';

const name = process.argv[2] ?? process.env.BUILD;
run('expo', ['start', '--web'], { EXPO_PUBLIC_BUILD: JSON.stringify(await loadBuild(name)) });
