/** Shows the app in a browser: `npm start`, or `npm start -- sarka-agent` for another build of `builds/`. */
import { install, run } from './prepare.mjs';

install();
run('node', ['scripts/serve.ts', ...process.argv.slice(2)]);
