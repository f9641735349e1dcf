import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { latestChange, takeNews, usePlatform } from './platform';
import { type Telling, tellSuccess } from './verdict';
import { useIsCovered, useIsShown } from '@/core/navigation';
import { isAccepted, type Reply } from '@/core/wire/replies';

interface Fetching<Result> extends Telling {
  /** Only when the screen opens: what the user enters is built on it. */
  once?: boolean;
  /** What the screen was opened with, until something has changed. */
  known?: Result;
}

export type Fetched<Result> = ReturnType<typeof useFetched<Result>>;

/**
 * What a screen shows of the platform. It is loaded when the screen opens, and again when it shows after something has
 * changed.
 */
export function useFetched<Result>(
  call: () => Promise<Reply>,
  read: (reply: Reply) => Result,
  { once = false, known, ...how }: Fetching<Result> = {},
) {
  const { ask } = usePlatform();
  const isCovered = useIsCovered();
  const isShown = useIsShown();
  const change = latestChange.use();
  const [result, setResult] = useState(known);
  const [hasFailed, setFailed] = useState(false);
  const loads = useRef(0);
  /** Whether the screen stays when it can't be loaded: it has shown something, and somebody may have typed since. */
  const stays = useRef(known !== undefined);
  const loadedAfter = useRef<object | undefined>(known === undefined ? undefined : change);

  async function load(): Promise<Result | undefined> {
    loadedAfter.current = latestChange.get();
    const news = takeNews();
    const refusal = how.refusal === 'leave' && stays.current ? 'warning' : how.refusal;
    let latest: Result | undefined;

    // The result is taken here, so that it arrives even if the user has gone on to another screen without waiting.
    async function fetchResult() {
      const number = ++loads.current;
      const reply = await call();
      if (number !== loads.current) return reply;
      const hasCome = isAccepted(reply);
      latest = hasCome ? read(reply) : undefined;
      stays.current ||= hasCome;
      setResult(latest);
      setFailed(!hasCome);
      // Nobody is told over another screen, so this one loads again when it shows.
      if (!hasCome && !isShown()) loadedAfter.current = undefined;
      // Before the warning, which alone would pass for the answer to the change. It would be made again.
      if (news !== undefined && !(hasCome && isShown())) void tellSuccess({ text: news });
      return reply;
    }

    const reply = await ask(fetchResult, {
      ...how,
      refusal,
      byItself: true,
      holds: news !== undefined,
      // Under the waiting page, the old rows keep their place. Nobody may take them for the present ones.
      onLeave: () => setResult(undefined),
    });
    return reply && latest;
  }

  const update = useEffectEvent((latest: object) => {
    const isOld = loadedAfter.current !== latest;
    if (isOld && !(once && loadedAfter.current)) void load();
  });
  useEffect(() => {
    if (!isCovered) update(change);
  }, [isCovered, change]);

  function retry() {
    stays.current = true;
    return load();
  }

  return { result, hasFailed, retry };
}
