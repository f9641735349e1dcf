import type { Change } from '@/Component/Controller/Savings/ActionList';
import { handBack, type ReturnData } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { useOperation } from '@/widgets/useOperation';

/** Moves money into or out of a pocket, and returns to the list. After a lost answer the list shows what happened. */
export function usePocketMove(returnData: ReturnData<Change>) {
  const run = useOperation();
  const { leave } = useMoves();

  function showList(success: Change) {
    handBack(returnData, success);
    leave();
  }

  return async (request: Members) => {
    const reply = await run(() => callPlatform(request), { money: true, loader: 'plain', onLost: showList });
    if (reply) showList(reply.ResponseDescription);
  };
}
