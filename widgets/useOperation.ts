import { useCallback, useRef } from 'react';

import { CurrentUserPhone } from '@/core/account/session';
import { resetTo, useIsShown, useMoves } from '@/core/navigation';
import { endsRegistration, endsSession, isAccepted, type Reply } from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { hideLoader, isLoading, showLoader } from '@/widgets/dialogs/loading';

interface Judging {
  /** The codes that count as success; "000" if nothing is said. `PAID` where an outside provider is paid. */
  accept?: readonly string[];
  /**
   * What becomes of a refused reply: its description is shown, or a warning with its code and description, or the
   * same and then the screen closes; or nothing is shown and the caller gets it, to draw a receipt from.
   */
  refusal?: 'text' | 'warning' | 'leave' | 'return';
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

interface Running extends Judging {
  /** Money moves: nobody leaves the waiting page, and a lost answer is never called a failure. */
  money?: boolean;
  /** Another waiting page than the one that follows from `money`. */
  loader?: 'plain' | 'none';
  /** Asked again after the user has left the waiting page, it starts anew, for the form may say something else by then. */
  restarts?: boolean;
}

/** Alerts once the waiting page has had time to go: a phone loses an alert that opens under it. */
const alertSoon = (alert: () => Promise<void>) =>
  new Promise((resolve) => setTimeout(resolve, 200)).then(alert);

let leaving: Promise<void> | undefined;

/** Leads to the login, with one alert however many calls found the session ended. */
async function endSession(reply: Reply) {
  // Whoever it was about has gone, and somebody else is using the phone.
  if (reply.user !== CurrentUserPhone) return;
  leaving ??= warn(reply).then(() => resetTo('LoginScreen'));
  await leaving;
  leaving = undefined;
}

const warn = ({ ResponseCode, ResponseDescription }: Reply) =>
  alertSoon(() => tell(`${ResponseCode}\n${ResponseDescription}`, 'warning'));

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
  {
    accept,
    refusal = 'text',
    expiry,
    money,
    lost = money ? 'globalStrings.msg_global_outcome_unknown' : undefined,
  }: Running,
  leave?: () => void,
): Verdict<Answer> {
  if (isAccepted(reply, accept)) return { reply };
  if (expiry === 'refusal' ? endsRegistration(reply) : endsSession(reply)) return { told: endSession(reply) };
  const refused =
    lost && reply.outcome === 'unknown' ? { ...reply, ResponseDescription: strings(lost) } : reply;
  if (refusal === 'return') return { reply: refused };
  if (refusal === 'text') return { told: alertSoon(() => tell(refused.ResponseDescription)) };
  return { told: warn(refused).then(refusal === 'leave' ? leave : undefined) };
}

/** Runs the work and judges its reply. Tells of an exception too, which would otherwise leave the user without a word. */
async function attempt<Answer extends Reply>(
  work: () => Promise<Answer | undefined>,
  how: Running,
  leave?: () => void,
): Promise<Verdict<Answer>> {
  try {
    const reply = await work();
    return reply ? { ...judge(reply, how, leave), isLost: reply.outcome === 'unknown' } : {};
  } catch (error) {
    return { told: alertSoon(() => tell(error instanceof Error ? error.message : String(error))) };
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
      const page = {
        isMoney: how.money === true && how.loader !== 'plain',
        canLeave: !how.money && !how.lost,
      };
      const operation = { show: (): unknown => how.loader !== 'none' && showLoader(page) };
      const isCurrent = () => current.current === operation;
      current.current = operation;
      operation.show();
      const answer = async () => {
        const reply = await work();
        return isCurrent() ? reply : undefined;
      };
      const { reply, told, isLost } = await attempt(answer, how, leave);
      if (!isCurrent()) return undefined;
      operation.show = () => {};
      hideLoader(page);
      await told;
      if (!isCurrent()) return undefined;
      current.current = undefined;
      if (isLost) await how.onLost?.();
      return isShown() || how.loader === 'none' ? reply : undefined;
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
