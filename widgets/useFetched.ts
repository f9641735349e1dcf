import { useRef, useState } from 'react';

import { type Running, useOperation } from './useOperation';
import { useOnOpen } from '@/core/navigation';
import { isAccepted, type Reply } from '@/core/wire/replies';

/** What a screen fetches behind the waiting page when it opens, and how to fetch it again. A refusal keeps what was there. */
export function useFetched<Result>(
  call: () => Promise<Reply>,
  read: (reply: Reply) => Result,
  how: Pick<Running, 'refusal' | 'expiry'> = {},
) {
  const run = useOperation();
  const [result, setResult] = useState<Result>();
  const loads = useRef(0);

  // The result is taken here, so that it arrives even if the user has gone on to another screen without waiting.
  async function fetchResult() {
    const number = ++loads.current;
    const reply = await call();
    if (number === loads.current && isAccepted(reply)) setResult(read(reply));
    return reply;
  }
  const load = (waiting?: Pick<Running, 'holds'>) => run(fetchResult, { ...how, ...waiting, restarts: true });

  useOnOpen(() => load());
  return [result, load] as const;
}
