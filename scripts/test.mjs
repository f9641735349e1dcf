/** Everything that shows whether the app works: types, style, and the tests, those in a real browser included. */
import { prepare, run } from './prepare.mjs';

prepare();
run('tsc', ['--noEmit']);
run('oxlint', []);
run('oxfmt', ['--check', '.']);
run('jest', ['--ci']);
run('node', [
  '--test',
  '--test-global-setup=e2e/prepared.ts',
  '--test-reporter=spec',
  // Whatever a failure leaves open or waiting, the run ends.
  '--test-timeout=180000',
  '--test-force-exit',
  'e2e/*.test.ts',
]);
