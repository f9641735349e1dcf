import { useState } from 'react';

/* Nothing that belongs to one choice of a product may reach the next: neither what was typed nor a late reply. */

/** Entries that start anew with every choice. A change that was meant for an earlier one does nothing. */
export function useWhileChosen<Entries extends object>(choice: unknown, atFirst: Entries) {
  const [held, hold] = useState({ choice, entries: atFirst });
  if (held.choice !== choice) hold({ choice, entries: atFirst });
  const change = (changes: Partial<Entries> | ((now: Entries) => Partial<Entries>)) =>
    hold((now) => {
      if (now.choice !== choice) return now;
      const changed = typeof changes === 'function' ? changes(now.entries) : changes;
      return { choice, entries: { ...now.entries, ...changed } };
    });
  return [held.choice === choice ? held.entries : atFirst, change] as const;
}
