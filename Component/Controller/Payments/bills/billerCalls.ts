import { type BillerCode, billers, type BillViewItem } from './billers';
import { CurrentUserPhone } from '@/core/account/session';
import { context } from '@/core/config';
import { unreadable } from '@/core/wire/calls';
import {
  AddUserCollectionList,
  DeleteUserCollectionList,
  GetUserCollectionList,
} from '@/core/wire/operations';
import { askProvider } from '@/core/wire/providers';
import {
  decoded,
  isAccepted,
  isObject,
  type Members,
  objectsIn,
  type Reply,
  textOf,
} from '@/core/wire/replies';
import { tell } from '@/widgets/dialogs/alerts';

/** Whose bills are meant, and under which service of the catalogue. */
export interface BillerParams {
  productCode: BillerCode;
  ServiceID: string;
  ModuleID: string;
}

export interface SavedMeterItem {
  id: string;
  alias: string;
  number: string;
}

const askBiller = (type: string, { productCode, ModuleID, ServiceID }: BillerParams, members: Members) =>
  askProvider({
    type,
    context,
    data: { ProductCode: productCode, SystemModuleID: ModuleID, SystemServiceID: ServiceID, ...members },
  });

const billData = (members: Members) => ({ BillPayData: JSON.stringify(members) });
const mine = () => ({ MobileNumber: CurrentUserPhone });

function detailsOf(reply: Reply): unknown {
  const answer = decoded(reply[GetUserCollectionList.ProviderResponse]);
  return isObject(answer) ? decoded(answer[GetUserCollectionList.Details]) : undefined;
}

/** A list that can't be read must not pass for an empty one: "no bills" would be a false comfort. */
const withList = (reply: Reply) =>
  isAccepted(reply) && !Array.isArray(detailsOf(reply)) ? unreadable() : reply;

export function askForBills(params: BillerParams, number: string) {
  const { lookupType, numberKey } = billers[params.productCode];
  return askBiller(lookupType, params, billData({ [numberKey]: number })).then(withList);
}

const parseViewList = (reply: Reply): BillViewItem[] =>
  objectsIn(detailsOf(reply)).map((bill) => ({
    ...bill,
    dateecheance: bill.dateecheance ?? bill.date_echeance,
  }));

/** The bills that a lookup has found. If there are none, the user is told so in the biller's words. */
export function billsFound(reply: Reply): BillViewItem[] | undefined {
  const bills = parseViewList(reply);
  if (bills.length > 0) return bills;
  void tell(reply.ResponseDescription, 'success');
  return undefined;
}

export const askForSavedMeters = (params: BillerParams) =>
  askBiller(GetUserCollectionList.MethodName, params, mine()).then(withList);

export const parseMeterList = (reply: Reply, { productCode }: BillerParams): SavedMeterItem[] =>
  objectsIn(detailsOf(reply)).map((entry) => ({
    id: textOf(entry.id),
    alias: textOf(entry.alias),
    number: textOf(entry[billers[productCode].numberInSaved]),
  }));

export const saveMeter = (params: BillerParams, { alias, number }: Omit<SavedMeterItem, 'id'>) =>
  askBiller(AddUserCollectionList.MethodName, params, {
    ...mine(),
    ...billData({ Alias: alias, [billers[params.productCode].numberKey]: number }),
  });

export const deleteMeter = (params: BillerParams, { id }: SavedMeterItem) =>
  askBiller(DeleteUserCollectionList.MethodName, params, { ...mine(), ...billData({ IDNumber: id }) });
