import { setCurrentUserPhone } from '@/core/account/session';
import { isOn } from '@/core/config';
import { update_SessionID } from '@/core/data/database';
import { downloadMissing } from '@/core/data/dataSync';
import { LOGIN_PHONE_NUMBER, storeDataInAsyncStorage } from '@/core/data/storage';
import { pushToken } from '@/core/push';
import { callPlatform, operation } from '@/core/wire/calls';
import { validateLoginPinJSON } from '@/core/wire/operations';
import { endsSession, isAccepted, type Members, type Reply, textOf } from '@/core/wire/replies';
import { SESSIONID } from '@/core/wire/vocabulary';

/** Logs in a user whom this phone knows, and fetches what it lacks of them. */
export async function logIn(phone: string, secret: string): Promise<Reply> {
  setCurrentUserPhone(phone);
  const reply = await callPlatform(makeRequestJSONValidateLoginPin(secret, await pushToken()));
  const last = isAccepted(reply) ? await remember(phone, reply) : undefined;
  const result = last && endsSession(last) ? last : reply;
  // Nobody can be sent to the login from there, so a session that has ended is told of like any refusal.
  return { ...result, user: undefined };
}

function remember(phone: string, reply: Reply): Promise<Reply | undefined> {
  void storeDataInAsyncStorage(LOGIN_PHONE_NUMBER, phone);
  const session = textOf(reply[SESSIONID]);
  if (session) update_SessionID(session, phone);
  return downloadMissing();
}

function makeRequestJSONValidateLoginPin(secret: string, token: string): Members {
  const { MethodName, LoginPin, MPIN, RefreshedToken } = validateLoginPinJSON;
  return operation(MethodName, { [isOn('LOGIN_PWD') ? LoginPin : MPIN]: secret, [RefreshedToken]: token });
}
