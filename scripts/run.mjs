/** Runs a script of this folder with the project's own Node, once everything that it needs is there. */
import { prepare, run } from './prepare.mjs';

const [script, ...rest] = process.argv.slice(2);
prepare();
run('node', [`scripts/${script}.ts`, ...rest]);
