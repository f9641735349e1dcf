/** Everything that shows whether the app works: types, style, and the tests, those in a real browser included. */
import { install, run } from './prepare.mjs';

install();
run('tsc', ['--noEmit']);
run('oxlint', []);
run('oxfmt', ['--check', '.']);
run('jest', ['--ci', ...process.argv.slice(2)]);
