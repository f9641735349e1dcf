import { CurrentUserPhone, visit } from '@/core/account/session';
import { printDebugLog } from '@/core/log';
import { resetTo } from '@/core/navigation';
import { messageOf } from '@/core/values/errors';
import { unreadable } from '@/core/wire/calls';
import { endsRegistration, endsSession, isAccepted, type Reply } from '@/core/wire/replies';
import { RESPONSE_CODE_VALUE_GENERAL_999 } from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { type Label, labelText } from '@/widgets/text';

/** What is said of money when nobody knows what became of it, and of anything else. */
export const outcomeUnknown: TextKey = 'globalStrings.msg_global_outcome_unknown';
export const changeUnknown: TextKey = 'globalStrings.msg_global_change_unknown';

/** What a screen says about the telling of a refusal. */
export interface Telling {
  /**
   * What becomes of a refused reply: its description is shown, plain or titled as a warning; or a warning with its code
   * and description, or the same and then the screen closes; or nothing is shown and the caller gets it, to draw a
   * receipt from.
   */
  refusal?: 'text' | 'titled' | 'warning' | 'leave' | 'return';
  /** Treats an expired session as any refusal, where it would otherwise lead to the login. */
  expiry?: 'refusal';
}

/** How a request is judged that changes something. */
export interface Stakes {
  /** The codes that count as success. */
  accept?: readonly string[];
  /**
   * What is said when nobody knows what became of it, also in place of a refusal that bears no seal. Without it, such a
   * refusal tells its reason.
   */
  lost?: TextKey;
  /** What is said of a success. */
  success?: Label;
}

/** The screen that asked. */
interface Asker {
  leave: () => void;
  isShown: () => boolean;
}

interface Case extends Telling {
  asker?: Asker;
  /** A change has them, and a question has none: it can simply be asked again. */
  stakes?: Stakes;
  /** The visit that it belongs to is over. */
  isLate: boolean;
}

/** What comes of a reply. */
interface Verdict<Answer> {
  /** The reply, if the caller is to go on with it. */
  reply?: Answer;
  /** Resolves when the user has read what had to be said. */
  told?: Promise<unknown>;
  /** Nobody knows what became of the change. */
  isLost?: boolean;
}

/** Alerts once the waiting page has had time to go: a phone loses an alert that opens under it. */
const alertSoon = (alert: () => Promise<void>) =>
  new Promise((resolve) => setTimeout(resolve, 200)).then(alert);

export const tellSuccess = (words: Label) => alertSoon(() => tell(labelText(words), 'success'));

/** Tells of a refusal with its code. */
export const warn = ({ ResponseCode, ResponseDescription }: Reply) =>
  alertSoon(() => tell(`${ResponseCode}\n${ResponseDescription}`, 'warning'));

/** A refusal in words. One without any would open an empty box, or leave a receipt without a reason. */
const explained = <Answer extends Reply>(refusal: Answer): Answer =>
  refusal.ResponseDescription.trim() === ''
    ? { ...refusal, ResponseDescription: strings('globalStrings.msg_global_something_went_wrong') }
    : refusal;

/** Leads to the login. Whatever else is on its way for this visit says nothing from now on. */
async function endSession(reply: Reply) {
  visit.isOver = true;
  await warn(reply);
  resetTo('LoginScreen');
}

/**
 * What became of a request. It is `outdated` when it says something of a visit that is over, or of somebody else's
 * session. The fate of a change stays what it is.
 */
function fateOf(reply: Reply, { expiry, stakes, isLate }: Case) {
  if (isAccepted(reply, stakes?.accept)) return 'accepted';
  const ends = expiry === 'refusal' ? endsRegistration(reply) : endsSession(reply);
  if (ends) return isLate || reply.user !== CurrentUserPhone ? 'outdated' : 'sessionEnded';
  return isLate && !stakes ? 'outdated' : 'refused';
}

/** A success goes on to the caller. That of a change is told if the user couldn't see it otherwise. */
function accepted<Answer extends Reply>(reply: Answer, { stakes, isLate, asker }: Case): Verdict<Answer> {
  if (!stakes) return isLate ? {} : { reply };
  const isSeen = !isLate && asker?.isShown();
  const words = stakes.success ?? (isSeen ? undefined : { text: reply.ResponseDescription });
  return { reply, told: words && tellSuccess(words) };
}

function refused<Answer extends Reply>(
  reply: Answer,
  { refusal = 'text', stakes, asker }: Case,
): Verdict<Answer> {
  if (refusal === 'return') return { reply, told: stakes && !asker?.isShown() ? warn(reply) : undefined };
  if (refusal === 'text' || refusal === 'titled') {
    const title = refusal === 'titled' ? 'warning' : undefined;
    return { told: alertSoon(() => tell(reply.ResponseDescription, title)) };
  }
  return { told: warn(reply).then(refusal === 'leave' ? asker?.leave : undefined) };
}

const lostText = ({ outcome, ResponseCode }: Reply, { lost }: Stakes) =>
  outcome === 'unknown' && (lost || ResponseCode === RESPONSE_CODE_VALUE_GENERAL_999)
    ? strings(lost ?? changeUnknown)
    : undefined;

function judge<Answer extends Reply>(reply: Answer, about: Case): Verdict<Answer> {
  const { stakes } = about;
  const lost = stakes && lostText(reply, stakes);
  const truth = lost ? { ...reply, ResponseDescription: lost } : reply;
  switch (fateOf(reply, about)) {
    case 'accepted':
      return accepted(reply, about);
    case 'outdated':
      return lost ? { told: warn(truth) } : {};
    case 'sessionEnded': {
      const both = [reply.ResponseDescription, lost].filter(Boolean).join('\n\n');
      return { told: endSession(explained({ ...reply, ResponseDescription: both })) };
    }
    case 'refused':
      return { ...refused(explained(truth), about), isLost: lost !== undefined };
  }
}

/** Does the work and judges its reply. Tells of an exception too, which would otherwise leave the user without a word. */
export async function attempt<Answer extends Reply>(
  work: () => Promise<Answer | undefined>,
  how: Telling = {},
  asker?: Asker,
  stakes?: Stakes,
): Promise<Verdict<Answer>> {
  const during = visit;
  const judged = (reply: Answer) => judge(reply, { ...how, asker, stakes, isLate: during.isOver });
  try {
    const reply = await work();
    return reply ? judged(reply) : {};
  } catch (error) {
    const message = messageOf(error);
    if (!stakes) return during.isOver ? {} : { told: alertSoon(() => tell(message)) };
    // The request may have gone out before it. Like any refusal, this one has no members of its own.
    printDebugLog(message);
    return judged(unreadable() as Answer);
  }
}
