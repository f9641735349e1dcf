/** Shows the app in a browser: `npm start`, or `npm start sarka-agent` for another build of `builds/`. */
import { prepare, run } from './prepare.mjs';

prepare();
run('node', ['scripts/serve.ts', ...process.argv.slice(2)]);
