import { tell } from '@/widgets/dialogs/alerts';
import { type Label, labelText } from '@/widgets/text';

/** What must not be, and the text that says so. */
export type Check = readonly [fails: boolean, text: Label];

/** Whether everything is in order. If not, the user is told of the first thing that isn't. */
export function passes(checks: readonly Check[]): boolean {
  const failed = checks.find(([fails]) => fails);
  if (failed) void tell(labelText(failed[1]));
  return !failed;
}

/** A text that names the usual length of a secret, with the length that this build wants. */
export const withLength = (text: Label, length: number): Label => ({
  text: labelText(text).replace(/\d/, String(length)),
});
