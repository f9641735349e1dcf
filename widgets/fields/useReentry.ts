import { useLayoutEffect, useRef } from 'react';

import { addedTo } from '@/core/values/typedAmounts';

/**
 * For a field that takes so many characters and doesn't show where one writes. Whoever comes back to a full one enters
 * another text, such as after a refusal. Any other key too many is dropped.
 */
export function useReentry(value: string, length = Infinity) {
  const old = useRef('');
  /** What the field holds by now. A busy phone reports several keys before it is drawn again. */
  const held = useRef(value);
  useLayoutEffect(() => void (held.current = value), [value]);

  return {
    comeBack: (text: string) => void (old.current = text.length < length ? '' : text),
    /** What the field holds when its text has changed. */
    entered(text: string): string {
      if (text.length <= length) {
        // A slip that is taken back before a busy phone shows it leaves the old text, which is still to be replaced.
        if (text !== old.current) old.current = '';
        return (held.current = text);
      }
      const added = old.current === '' ? text : addedTo(old.current, text);
      if (added.length <= length) held.current = added;
      return held.current;
    },
  };
}
