/** Everything that shows whether the app works: types, style, and the tests, those in a real browser included. */
import { prepare, run } from './prepare.mjs';

prepare();
run('tsc', ['--noEmit']);
run('oxlint', []);
run('oxfmt', ['--check', '.']);
run('jest', ['--ci']);
run('node', ['--test', 'e2e/*.test.ts']);
