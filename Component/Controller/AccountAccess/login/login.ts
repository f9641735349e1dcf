import { getAgentPersonalInfoResponse } from '@/core/account/profile';
import { CurrentUserPhone, setCurrentUserPhone } from '@/core/account/session';
import { isOn } from '@/core/config';
import { update_SessionID } from '@/core/data/database';
import { downloadMissing } from '@/core/data/dataSync';
import { LOGIN_PHONE_NUMBER, storeDataInAsyncStorage } from '@/core/data/storage';
import { pushToken } from '@/core/push';
import { callPlatform, operation } from '@/core/wire/calls';
import { validateLoginPinJSON } from '@/core/wire/operations';
import { endsSession, isAccepted, type Members, reader, type Reply } from '@/core/wire/replies';
import { SESSIONID } from '@/core/wire/vocabulary';

interface LoggedIn extends Reply {
  /** The user's tree profile, if the platform has told it at this very login. */
  treeProfile?: string;
}

let latestAttempt = 0;

/**
 * Logs in a user whom this phone knows, and fetches what it lacks of them. Comes to nothing once there is a later
 * attempt or another number.
 */
export async function logIn(phone: string, secret: string): Promise<LoggedIn | undefined> {
  const attempt = ++latestAttempt;
  const isWanted = () => attempt === latestAttempt && phone === CurrentUserPhone;
  setCurrentUserPhone(phone);
  const token = await pushToken();
  if (!isWanted()) return undefined;
  const reply = await callPlatform(makeRequestJSONValidateLoginPin(secret, token));
  if (!isWanted() || reply.user === null) return undefined;
  if (isAccepted(reply)) remember(phone, reply);
  const last = isAccepted(reply) ? await downloadMissing(isWanted) : undefined;
  if (!isWanted()) return undefined;
  return {
    ...(last && endsSession(last) ? last : reply),
    // Nobody can be sent to the login from there, so a session that has ended is told of like any refusal.
    user: undefined,
    treeProfile: (last && getAgentPersonalInfoResponse(last).TreeProfileID) || undefined,
  };
}

const getValidateLoginPinResponse = reader({ sessionID: SESSIONID });

function remember(phone: string, reply: Reply) {
  void storeDataInAsyncStorage(LOGIN_PHONE_NUMBER, phone);
  const { sessionID } = getValidateLoginPinResponse(reply);
  if (sessionID) update_SessionID(sessionID, phone);
}

function makeRequestJSONValidateLoginPin(secret: string, token: string): Members {
  const { MethodName, LoginPin, MPIN, RefreshedToken } = validateLoginPinJSON;
  return operation(MethodName, { [isOn('LOGIN_PWD') ? LoginPin : MPIN]: secret, [RefreshedToken]: token });
}
