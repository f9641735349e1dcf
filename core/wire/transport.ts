import { isObject, type Members, parseJson, withoutNulls } from './replies';
import {
  ACTIVATIONCODE,
  AppVersionCode,
  CONTEXT,
  DATA,
  LATITUDE,
  LONGITUDE,
  MAC,
  REQUESTLANGUAGE,
  TYPESTATIC,
} from './vocabulary';
import { LATTITUDE_, LONGITUDE_ } from '@/core/account/session';
import { buildValue, FLAG_COMMAN, FLAG_INTEGRATION, FLAG_SELFSIGNUP, REQUESTTYPE_POST } from '@/core/config';
import { splitLanguageLocale } from '@/core/phone';
import { isConnected } from '@/device/connection/network';
import { macAddress } from '@/device/info';

/** The three roads to a server: sealed, plain for people without keys yet, and to outside providers. */
type HttpRequest =
  | { flag: typeof FLAG_COMMAN; url: string; activationCode: string; data: string }
  | { flag: typeof FLAG_SELFSIGNUP; url: string; data: Members }
  | { flag: typeof FLAG_INTEGRATION; url: string; type: string; context: string; data: Members };

const timeout = 50_000;

const coordinate = (degrees: number | string) => Number(degrees).toFixed(4);

/** What every request tells about the phone. A member that the caller has set keeps its place. */
export const makeCommanRequestParams = (request: Members): Members => ({
  ...request,
  [AppVersionCode]: buildValue('VersionCode'),
  [MAC]: macAddress,
  [LATITUDE]: coordinate(LATTITUDE_),
  [LONGITUDE]: coordinate(LONGITUDE_),
  [REQUESTLANGUAGE]: splitLanguageLocale(),
});

/** JSON that a form can carry as it is: whether a server decodes the form or not, it reads the same object. */
const formJson = (data: Members): string =>
  JSON.stringify(data).replaceAll(/[&+%=]/g, (character) => `\\u00${character.charCodeAt(0).toString(16)}`);

const form = (pairs: Members): string =>
  Object.entries(pairs)
    .map(([name, value]) => `${name}=${String(value)}`)
    .join('&');

export const makeFormBodyForRequest = (data: Members): string => form({ [DATA]: formJson(data) });
export const makeFormBodyForEncrytedRequest = (sealed: string, activationCode: string): string =>
  form({ [ACTIVATIONCODE]: activationCode, [DATA]: sealed });

export function createRequestData(request: HttpRequest): string {
  switch (request.flag) {
    case FLAG_COMMAN:
      return makeFormBodyForEncrytedRequest(request.data, request.activationCode);
    case FLAG_SELFSIGNUP:
      return makeFormBodyForRequest(makeCommanRequestParams(request.data));
    case FLAG_INTEGRATION:
      return form({ [TYPESTATIC]: request.type, [CONTEXT]: request.context, data: formJson(request.data) });
  }
}

/** What a reply holds for the road it came by: a sealed text or an object. Nothing when it holds none. */
export function parseResponseData(body: string, flag: HttpRequest['flag']): Members | string | undefined {
  const revive = flag === FLAG_SELFSIGNUP ? withoutNulls : undefined;
  const reply = parseJson(body, revive);
  if (!isObject(reply)) return undefined;
  if (flag === FLAG_INTEGRATION) return reply;
  const data = reply[DATA];
  if (isObject(data)) return data;
  if (typeof data !== 'string') return undefined;
  const plain = parseJson(data, revive);
  return isObject(plain) ? plain : data;
}

export interface Received {
  /** Whether anything left the phone. */
  isSent: boolean;
  data?: Members | string;
}

/** Sends a request, once. Never rejects: whatever goes wrong on the way ends in an answer without data. */
export async function makeHttpRequest(
  request: HttpRequest,
  { method = REQUESTTYPE_POST, skipSend = false }: { method?: string; skipSend?: boolean } = {},
): Promise<Received> {
  if (!(await isConnected()) || skipSend) return { isSent: false };
  const body = await send(request.url, method === REQUESTTYPE_POST ? createRequestData(request) : undefined);
  return { isSent: true, data: body === undefined ? undefined : parseResponseData(body, request.flag) };
}

/** Posts an object with nothing added, and resolves with the reply's text. */
export const makePlainRequest = (request: Members, url: string) => send(url, makeFormBodyForRequest(request));

async function send(url: string, body?: string): Promise<string | undefined> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const response = await fetch(url, {
      method: body === undefined ? 'GET' : REQUESTTYPE_POST,
      headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
      body,
      credentials: 'omit', // a phone's cookies would follow from one user to the next
      signal: abort.signal,
    });
    return response.status === 200 ? await response.text() : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
