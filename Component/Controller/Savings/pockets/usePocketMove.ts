import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { usePlatform } from '@/widgets/platform';
import { outcomeUnknown } from '@/widgets/verdict';

/** Moves money into or out of a pocket, and returns to the list. After a lost answer the list shows what happened. */
export function usePocketMove() {
  const { change } = usePlatform();
  const { leave } = useMoves();

  return async (request: Members) => {
    const how = { success: 'inList', lost: outcomeUnknown, onLost: leave } as const;
    if (await change(() => callPlatform(request), how)) leave();
  };
}
