import {
  currentKeys,
  type Keys,
  makeDecryptData,
  makeEncryptedData,
  makeEncryptedDataForSetUser,
} from './bridge';
import { FromAndToBankOTP } from './operations';
import { firstFilled, isAccepted, isObject, type Members, type Outcome, type Reply, textOf } from './replies';
import { makeHttpRequest, type Received } from './transport';
import {
  FUNCTION,
  METHODNAME,
  RESPONSE_CODE,
  RESPONSE_CODE_VALUE_GENERAL_999,
  RESPONSE_DESCRIPTION,
} from './vocabulary';
import { CurrentUserPhone } from '@/core/account/session';
import {
  FLAG_COMMAN,
  FLAG_INTEGRATION,
  FLAG_SELFSIGNUP,
  HOST_URL,
  INTEGRATION_URL,
  SECURE_URL,
} from '@/core/config';
import { getUserInfo } from '@/core/data/database';
import { strings, type TextKey } from '@/strings';

/*
 * The three calls that screens make. None ever rejects or stays open: whatever happens on the way, a reply comes
 * back, and its `outcome` tells a request that was never sent from one whose answer was lost.
 */

/** A request for an operation: its method, under both names that the platform reads, and its members. */
export const operation = (method: string, members: Members = {}): Members => ({
  [METHODNAME]: method,
  [FUNCTION]: method,
  ...members,
});

const ownWords = (outcome: Outcome, text: TextKey): Reply => ({
  ResponseCode: RESPONSE_CODE_VALUE_GENERAL_999,
  ResponseDescription: strings(text),
  outcome,
});

const offline = () => ownWords('notSent', 'globalStrings.msg_global_no_internet_connection');
/** What is known of a request that went out and brought no readable answer. */
export const unreadable = () => ownWords('unknown', 'globalStrings.msg_global_something_went_wrong');

/** A reply from what was received; one without a code says nothing that could be relied on. */
function replyOf(members: Members | undefined, outcome: Outcome = 'answered'): Reply {
  const code = textOf(members?.[RESPONSE_CODE]);
  if (!code) return unreadable();
  return {
    ...members,
    ResponseCode: code,
    // Some outside providers use the short name.
    ResponseDescription: textOf(
      firstFilled(members?.[RESPONSE_DESCRIPTION], members?.[FromAndToBankOTP.ResponseDesc]),
    ),
    outcome,
    user: undefined,
  };
}

const plainReply = ({ isSent, data }: Received): Reply =>
  isSent ? replyOf(isObject(data) ? data : undefined) : offline();

/** Resolves once the screen is drawn. A hidden page draws nothing, and goes on all the same. */
const nextFrame = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, 1000);
  });

interface PlatformCall {
  /** Keys that are not stored yet, while credentials are being set. Otherwise those of the current user. */
  setUp?: Keys;
  /** Leaves nulls in the reply as they are. */
  keepNulls?: boolean;
}

/** Whether a reply still concerns the user whose keys the call took. */
function isCurrent(reply: Reply, { phone, encryptionKey, sessionID }: Keys): boolean {
  const row = getUserInfo(phone);
  // After a wipe nothing of its user may be kept. A refusal may be what has just wiped the phone.
  if (!row) return !isAccepted(reply);
  // What an old session is refused says nothing about the one that its user has by now.
  return row.encryption_key === encryptionKey && (isAccepted(reply) || row.sessionID === sessionID);
}

/** Calls an operation of the platform on the sealed road, for the user who is current now. */
export async function callPlatform(
  request: Members,
  { setUp, keepNulls }: PlatformCall = {},
): Promise<Reply> {
  const keys = setUp ?? currentKeys();
  // Without keys the MPIN in a request would travel readable.
  if (!keys?.encryptionKey || !keys.signKey)
    return ownWords('notSent', 'globalStrings.msg_global_something_went_wrong');
  // Sealing holds up everything else, so the waiting page has to stand by then.
  if (JSON.stringify(request).length > 100_000) await nextFrame();
  const sealed = setUp ? makeEncryptedDataForSetUser(request, keys) : makeEncryptedData(request, keys);
  const { isSent, data } = await makeHttpRequest({
    flag: FLAG_COMMAN,
    url: SECURE_URL,
    activationCode: keys.activationCode,
    data: sealed,
  });
  if (!isSent) return { ...offline(), user: keys.phone };
  const decoded = data && (await makeDecryptData(data, keys, { request: sealed, keepNulls }));
  const reply = decoded ? replyOf(decoded.members, decoded.isGenuine ? 'answered' : 'unknown') : unreadable();
  return { ...reply, user: setUp || isCurrent(reply, keys) ? keys.phone : null };
}

/** Calls an operation that needs no keys: activation and registration. */
export const callRegistration = async (request: Members): Promise<Reply> =>
  plainReply(await makeHttpRequest({ flag: FLAG_SELFSIGNUP, url: HOST_URL, data: request }));

export interface ProviderCall {
  type: string;
  context?: string;
  url?: string;
  data: Members;
}

/** Calls an outside provider, for the user who is current now. Its answer is taken as it comes. */
export async function callProvider({
  type,
  context = '',
  url = INTEGRATION_URL,
  data,
}: ProviderCall): Promise<Reply> {
  const user = CurrentUserPhone;
  return { ...plainReply(await makeHttpRequest({ flag: FLAG_INTEGRATION, url, type, context, data })), user };
}
