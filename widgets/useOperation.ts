import { useCallback, useRef } from 'react';

import { CurrentUserPhone, visit } from '@/core/account/session';
import { printDebugLog } from '@/core/log';
import { resetTo, useIsShown, useMoves } from '@/core/navigation';
import { messageOf } from '@/core/values/errors';
import { unreadable } from '@/core/wire/calls';
import { endsRegistration, endsSession, isAccepted, type Reply } from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { hideLoader, isLoading, showLoader } from '@/widgets/dialogs/loading';

interface Judging {
  /** The codes that count as success; "000" if nothing is said. `PAID` where an outside provider is paid. */
  accept?: readonly string[];
  /**
   * What becomes of a refused reply: its description is shown, plain or titled as a warning; or a warning with its code
   * and description, or the same and then the screen closes; or nothing is shown and the caller gets it, to draw a
   * receipt from.
   */
  refusal?: 'text' | 'titled' | 'warning' | 'leave' | 'return';
  /**
   * What is said when nobody knows what became of the request, where the user has to know. So nobody leaves the
   * waiting page either. Money has a text of its own.
   */
  lost?: TextKey;
  /** Leads on from there, once the user has read it. */
  onLost?: () => unknown;
  /** Treats an expired session as any refusal, where it would otherwise lead to the login. */
  expiry?: 'refusal';
}

export interface Running extends Judging {
  /**
   * Money moves: nobody leaves the waiting page, a lost answer or an exception is never called a failure, and the
   * reply reaches the user and the caller even if the screen is no longer shown.
   */
  money?: boolean;
  /** Another waiting page than the one that follows from `money`. Nobody leaves that of money, whatever it waits for. */
  loader?: 'plain' | 'money' | 'none';
  /** Nobody leaves the waiting page: the user must not miss the answer, nor change the form before it is there. */
  holds?: boolean;
  /** Asked again after the user has left the waiting page, it starts anew, for the form may say something else by then. */
  restarts?: boolean;
}

/** Alerts once the waiting page has had time to go: a phone loses an alert that opens under it. */
const alertSoon = (alert: () => Promise<void>) =>
  new Promise((resolve) => setTimeout(resolve, 200)).then(alert);

/** Tells of a refusal with its code. */
export const warn = ({ ResponseCode, ResponseDescription }: Reply) =>
  alertSoon(() => tell(`${ResponseCode}\n${ResponseDescription}`, 'warning'));

/** Leads to the login. Whatever else is on its way for this visit says nothing from now on. */
async function endSession(reply: Reply) {
  visit.isOver = true;
  await warn(reply);
  resetTo('LoginScreen');
}

/** What is said of money when nobody knows what became of it. */
export const outcomeUnknown: TextKey = 'globalStrings.msg_global_outcome_unknown';

const lostText = ({ money, lost }: Running) => lost ?? (money ? outcomeUnknown : undefined);

/** The screen that asked. */
interface Asker {
  leave: () => void;
  isShown: () => boolean;
}

interface Verdict<Answer> {
  /** The reply, if the caller is to go on with it. */
  reply?: Answer;
  /** Resolves when the user has read what had to be said. */
  told?: Promise<void>;
  /** Nobody knows what became of the request. */
  isLost?: boolean;
}

function judge<Answer extends Reply>(
  reply: Answer,
  how: Running,
  isLate: boolean,
  asker?: Asker,
): Verdict<Answer> {
  const { accept, refusal = 'text', expiry, money } = how;
  const isLost = reply.outcome === 'unknown';
  const lost = isLost ? lostText(how) : undefined;
  const shown = lost ? { ...reply, ResponseDescription: strings(lost) } : reply;
  const ends = expiry === 'refusal' ? endsRegistration(reply) : endsSession(reply);
  /** The visit that it belongs to is over, or somebody else is using the phone. */
  const isStale = isLate || (ends && reply.user !== CurrentUserPhone);
  /** No receipt would be seen, so an alert says what became of the money. */
  const isUnseen = money && (isStale || !asker?.isShown());

  if (isAccepted(reply, accept)) {
    if (isUnseen) return { reply, told: alertSoon(() => tell(reply.ResponseDescription, 'success')) };
    return isStale ? {} : { reply };
  }
  if (isStale) return money && isLost ? { told: warn(shown) } : {};
  if (ends) {
    const both = `${reply.ResponseDescription}\n\n${shown.ResponseDescription}`;
    return { told: endSession(lost ? { ...reply, ResponseDescription: both } : reply) };
  }
  if (refusal === 'return') return { reply: shown, told: isUnseen ? warn(shown) : undefined, isLost };
  if (refusal === 'text' || refusal === 'titled') {
    const title = refusal === 'titled' ? 'warning' : undefined;
    return { told: alertSoon(() => tell(shown.ResponseDescription, title)), isLost };
  }
  return { told: warn(shown).then(refusal === 'leave' ? asker?.leave : undefined), isLost };
}

/** Runs the work and judges its reply. Tells of an exception too, which would otherwise leave the user without a word. */
async function attempt<Answer extends Reply>(
  work: () => Promise<Answer | undefined>,
  how: Running,
  asker?: Asker,
): Promise<Verdict<Answer>> {
  const during = visit;
  try {
    const reply = await work();
    return reply ? judge(reply, how, during.isOver, asker) : {};
  } catch (error) {
    const message = messageOf(error);
    if (!lostText(how)) return during.isOver ? {} : { told: alertSoon(() => tell(message)) };
    // The request may have gone out before it. Like any refusal, this one has no members of its own.
    printDebugLog(message);
    return judge(unreadable() as Answer, how, during.isOver, asker);
  }
}

/**
 * Runs what a screen asks of the platform, one thing at a time. Resolves with the reply if the screen is to go on,
 * else with nothing: once the user has been told, or when the user has left the screen instead of waiting.
 */
export function useOperation() {
  const { leave } = useMoves();
  const isShown = useIsShown();
  /** The operation that is open. A press meanwhile shows its waiting page again. */
  const current = useRef<{ show: () => unknown }>(undefined);
  return useCallback(
    async <Answer extends Reply>(work: () => Promise<Answer | undefined>, how: Running = {}) => {
      if (current.current && (isLoading() || !how.restarts)) {
        current.current.show();
        return undefined;
      }
      const isMoney = how.loader ? how.loader === 'money' : how.money === true;
      const page = { isMoney, canLeave: !isMoney && !how.money && !how.lost && !how.holds };
      const operation = { show: (): unknown => how.loader !== 'none' && showLoader(page) };
      const isCurrent = () => current.current === operation;
      current.current = operation;
      operation.show();
      const answer = async () => {
        const reply = await work();
        return isCurrent() ? reply : undefined;
      };
      const { reply, told, isLost } = await attempt(answer, how, { leave, isShown });
      if (!isCurrent()) return undefined;
      operation.show = () => {};
      hideLoader(page);
      await told;
      if (!isCurrent()) return undefined;
      current.current = undefined;
      if (isLost) await how.onLost?.();
      return isShown() || how.money || how.loader === 'none' ? reply : undefined;
    },
    [leave, isShown],
  );
}

/** Fetches something in the background: judged alike, but it neither waits for an alert nor holds up the screen. */
export async function lookUp<Answer extends Reply>(
  work: () => Promise<Answer>,
  how: Omit<Judging, 'refusal'> & { refusal?: 'text' | 'warning' | 'return' } = {},
) {
  return (await attempt(work, how)).reply;
}
