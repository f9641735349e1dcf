import { useRef } from 'react';

import { addedTo } from '@/core/values/typedAmounts';

/**
 * For a field that takes so many characters and doesn't show where one writes. Whoever comes back to a full one enters
 * another text, such as after a refusal. Any other key too many is dropped.
 */
export function useReentry(length = Infinity) {
  const old = useRef('');

  return {
    comeBack: (text: string) => void (old.current = text.length < length ? '' : text),
    /** What it holds when its text has changed. A busy phone reports several keys before the field shows the first. */
    entered(text: string, before: string): string {
      if (text.length <= length) {
        if (text !== before) old.current = '';
        return text;
      }
      const added = old.current === '' ? text : addedTo(old.current, text);
      return added.length <= length ? added : before;
    },
  };
}
