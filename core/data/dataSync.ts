import {
  getExternalProductsResponse,
  getGoodsellProductsResponse,
  getInternalProductsResponse,
} from './catalogue';
import {
  checkExternalProducts,
  checkGoodSellProducts,
  checkInternalProducts,
  checkPersonalInfo,
  get_PersonalInfo,
} from './database';
import { AccountType, ChildWallet, ServiceInfo, store } from './store';
import { ownKind } from '@/core/account/accountKinds';
import { getAgentPersonalInfoResponse, storeProfile } from '@/core/account/profile';
import { CurrentUserPhone, setAppUserType } from '@/core/account/session';
import { appUserType } from '@/core/account/userType';
import { printDebugLog } from '@/core/log';
import { callPlatform, operation } from '@/core/wire/calls';
import { getExternalproductsJSON } from '@/core/wire/operations';
import { endsSession, isAccepted, type Members, type Reply } from '@/core/wire/replies';
import { EXTERNAL_SERVICE, GOODSELL_SERVICE, INTERNAL_SERVICE } from '@/core/wire/vocabulary';

/** A part of what the phone keeps a copy of: fetched first, and only then put in the place of the old copy. */
interface Part {
  isStored(): boolean;
  request(): Members;
  keep(reply: Reply): unknown;
}

const products = (type: string) => () =>
  operation(getExternalproductsJSON.MethodName, { [getExternalproductsJSON.ProductServiceType]: type });

const makeRequestJSONExternalProducts = products(EXTERNAL_SERVICE);
const makeRequestJSONGoodSellProducts = products(GOODSELL_SERVICE);
const makeRequestJSONInternalProducts = products(INTERNAL_SERVICE);
const makeRequestJSONPersonalInfo = () => operation(ownKind()?.personalInfo ?? '');

/** In the order in which a first login fetches them. */
const parts = {
  external: {
    isStored: checkExternalProducts,
    request: makeRequestJSONExternalProducts,
    keep: getExternalProductsResponse,
  },
  goods: {
    isStored: checkGoodSellProducts,
    request: makeRequestJSONGoodSellProducts,
    keep: getGoodsellProductsResponse,
  },
  internal: {
    isStored: checkInternalProducts,
    request: makeRequestJSONInternalProducts,
    keep: getInternalProductsResponse,
  },
  personal: {
    isStored: checkPersonalInfo,
    request: makeRequestJSONPersonalInfo,
    keep: keepPersonalInfo,
  },
} satisfies Record<string, Part>;

export type SyncedPart = keyof typeof parts;

/** What the menus need besides the stored profile. It is never that of another user. */
function shareAccount(accountType: string, childWallet = '', serviceInfo = '') {
  store.dispatch(AccountType(accountType));
  store.dispatch(ChildWallet(childWallet));
  store.dispatch(ServiceInfo(serviceInfo));
}

function keepPersonalInfo(reply: Reply) {
  if (!reply.user) return;
  const info = getAgentPersonalInfoResponse(reply);
  storeProfile(info, reply.user);
  if (reply.user !== CurrentUserPhone) return;
  shareAccount(info.AccountType, info.ChildWallet, info.ServiceInfo);
  // Home may have opened without a profile. An assistant who was taken for the owner would send the owner's update.
  setAppUserType(appUserType());
}

let requests = 0;
/** Which request has brought the copy that is stored, for each part and user. */
const sources = new Map<string, number>();

/** Fetches one part afresh. What is stored stays if that fails, or if it was asked for later than this. */
export async function refresh(name: SyncedPart, isWanted = () => true): Promise<Reply> {
  const part: Part = parts[name];
  const number = ++requests;
  const reply = await callPlatform(part.request());
  if (!isAccepted(reply)) printDebugLog(`The download "${name}" failed: ${reply.ResponseCode}`);
  const copy = `${name} ${reply.user}`;
  if (isWanted() && isAccepted(reply) && number > (sources.get(copy) ?? 0)) {
    part.keep(reply);
    sources.set(copy, number);
  }
  return reply;
}

/**
 * Fetches what a user who has just logged in lacks, and the profile at every login. A part that fails is fetched at
 * the next login. Returns the last reply: one that ends the session ends the download, for the keys are gone.
 */
export async function downloadMissing(isWanted = () => true): Promise<Reply | undefined> {
  shareAccount(get_PersonalInfo()[0]?.AccountType ?? '');
  const missing = (['external', 'goods', 'internal'] as const).filter((name) => !parts[name].isStored());
  const wanted: SyncedPart[] = ownKind() ? [...missing, 'personal'] : missing;
  let reply: Reply | undefined;
  for (const name of wanted) {
    reply = await refresh(name, isWanted);
    if (endsSession(reply) || !isWanted()) break;
  }
  return reply;
}
