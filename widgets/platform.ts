import { useRef } from 'react';

import { attempt, type Stakes, type Telling } from './verdict';
import { visit } from '@/core/account/session';
import { liveValue } from '@/core/live';
import { useDoings, useIsShown, useMoves } from '@/core/navigation';
import { endsSession, isAccepted, type Reply } from '@/core/wire/replies';
import { hideLoader, isShowing, type Loader, showLoader } from '@/widgets/dialogs/loading';
import type { Label } from '@/widgets/text';

type Work<Answer> = () => Promise<Answer | undefined>;

interface Waiting extends Telling {
  /** The waiting page speaks of a transaction. */
  loader?: 'money' | 'plain';
}

export interface Asking extends Waiting {
  /** Nobody leaves the waiting page: for what mustn't be asked twice, such as a one-time password. */
  holds?: boolean;
  /** Called when the user leaves it. */
  onLeave?: () => void;
  /** The screen asks by itself, for what it shows. That takes nothing back that the user has begun. */
  byItself?: boolean;
}

export interface Changing extends Waiting, Partial<Omit<Stakes, 'success'>> {
  /** What is said of a success. `inList`: the list that shows next tells, or the platform's words if it can't be loaded. */
  success?: Label | 'inList';
  /** Leads on from a lost answer, once the user has read of it. */
  onLost?: () => unknown;
}

interface Change {
  /** The platform's words for a success, until a list has shown or told it. */
  untold?: string;
}

/** The latest change at the platform, or what may have been one. Whatever was fetched before it is old. */
export const latestChange = liveValue<Change>({});

/** Hands on the words of the latest success, to a list that shows it or tells it. */
export function takeNews(): string | undefined {
  const change = latestChange.get();
  const { untold } = change;
  change.untold = undefined;
  return untold;
}

/**
 * Makes old whatever was fetched before. `change` does so when it has succeeded or may have. It is left to the screen
 * only after the first of several requests, and after a refusal that hints at a change which the user hasn't seen.
 */
export const countChange = (untold?: string) => latestChange.set({ untold });

/**
 * The two things that a screen does at the platform, and at outside providers, one at a time. `change` is for what
 * moves money or is stored, `ask` for everything else. Both show the waiting page, tell the user of a refusal, lead to
 * the login when the session has ended, and resolve with the reply if the screen is to go on, else with nothing.
 */
export function usePlatform() {
  const { leave } = useMoves();
  const isShown = useIsShown();
  const { begin, watch } = useDoings();
  const asker = { leave, isShown };
  /** A change that is under way, or the latest question. That holds up nothing once its waiting page has gone. */
  const current = useRef<Loader | 'change'>(undefined);
  // The second tap of two, which are one, or an impatient one.
  const isBusy = () => current.current && (current.current === 'change' || isShowing(current.current));

  /**
   * The user may leave the waiting page, and the answer still counts, unless a field has been filled in or something
   * else begun since, or another screen lies over this one. If something has changed at the platform, it is asked again.
   */
  async function ask<Answer extends Reply>(question: Work<Answer>, how: Asking = {}) {
    if (isBusy()) return undefined;
    const { holds, onLeave = () => {}, byItself = false } = how;
    const page = { isMoney: how.loader === 'money', onLeave: holds ? undefined : onLeave };
    current.current = page;
    if (!byItself) begin();
    const isUndisturbed = watch();
    const counts = () => current.current === page && isUndisturbed() && isShown();
    const during = visit;

    async function latestAnswer(): Promise<Answer | undefined> {
      const before = latestChange.get();
      const answer = await question();
      if (counts() && before === latestChange.get()) return answer;
      if (counts() && !during.isOver && !byItself) return latestAnswer();
      // The keys may be gone by now, and nothing else would work.
      return answer && endsSession(answer) ? answer : undefined;
    }

    showLoader(page);
    const { reply, told } = await attempt(latestAnswer, how, asker);
    hideLoader(page);
    await told;
    return counts() ? reply : undefined;
  }

  /**
   * Nobody leaves the waiting page, and the user learns what became of it, whatever happens: a lost answer is never
   * called a failure, and a success is told even if the screen is no longer shown. Whatever the screen still asks leads
   * nowhere from now on, and what was fetched before is old.
   */
  async function change<Answer extends Reply>(
    request: Work<Answer>,
    { loader, onLost, success, accept, lost, ...how }: Changing = {},
  ) {
    if (isBusy()) return undefined;
    const page = { isMoney: loader === 'money' };
    const isListed = success === 'inList';
    const stakes = { accept, lost, success: isListed ? undefined : success };
    current.current = 'change';
    begin();
    showLoader(page);
    const { reply, told, isLost } = await attempt(request, how, asker, stakes);
    hideLoader(page);
    await told;
    if (isLost || (reply && isAccepted(reply, accept)))
      countChange(isListed && !told ? reply?.ResponseDescription : undefined);
    current.current = undefined;
    if (isLost) await onLost?.();
    return reply;
  }

  return { ask, change };
}

/** Asks in the background: a refusal comes back, and neither waits for an alert nor holds up the screen. */
export const lookUp = async <Answer extends Reply>(
  question: Work<Answer>,
  how: Pick<Telling, 'expiry'> = {},
) => (await attempt(question, { ...how, refusal: 'return' })).reply;
