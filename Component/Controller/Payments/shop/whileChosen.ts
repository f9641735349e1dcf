import { useEffect, useRef, useState } from 'react';

import type { Reply } from '@/core/wire/replies';

/* Nothing that belongs to one choice of a product may reach the next: neither what was typed nor a late reply. */

/** Entries that start anew with every choice. A change that was meant for an earlier one does nothing. */
export function useEntries<Entries extends object>(choice: unknown, atFirst: Entries) {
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

/** Makes a call drop its reply if the user has waved the waiting page away and changed what it was about. */
export function useUnlessChanged(...about: readonly unknown[]) {
  const now = useRef(about);
  useEffect(() => {
    now.current = about;
  });
  return (call: () => Promise<Reply>) => async () => {
    const reply = await call();
    return about.every((value, place) => value === now.current[place]) ? reply : undefined;
  };
}
