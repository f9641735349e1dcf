import { strings, type TextKey } from '../strings';
import { tell } from './alerts';

/** What must not be, and the text that says so. */
export type Check = readonly [fails: boolean, text: TextKey];

/** Whether everything is in order. If not, the user is told of the first thing that isn't. */
export function passes(checks: readonly Check[]): boolean {
  const failed = checks.find(([fails]) => fails);
  if (failed) void tell(strings(failed[1]));
  return !failed;
}
