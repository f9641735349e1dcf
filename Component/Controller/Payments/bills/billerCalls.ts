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
  type Members,
  membersOf,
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

const billerCall = (type: string, { productCode, ModuleID, ServiceID }: BillerParams, members: Members) => ({
  type,
  context,
  data: { ProductCode: productCode, SystemModuleID: ModuleID, SystemServiceID: ServiceID, ...members },
});

const billData = (members: Members) => ({ BillPayData: JSON.stringify(members) });
const mine = () => ({ MobileNumber: CurrentUserPhone });

function makeRequestJSONViewMeter(params: BillerParams, number: string) {
  const { lookupType, numberKey } = billers[params.productCode];
  return billerCall(lookupType, params, billData({ [numberKey]: number }));
}

const makeRequestJSONSavedMeter = (params: BillerParams) =>
  billerCall(GetUserCollectionList.MethodName, params, mine());

export const makeRequestJSONAddMeter = (
  params: BillerParams,
  { alias, number }: Omit<SavedMeterItem, 'id'>,
) =>
  billerCall(AddUserCollectionList.MethodName, params, {
    ...mine(),
    ...billData({ Alias: alias, [billers[params.productCode].numberKey]: number }),
  });

export const makeRequestJSONDeleteMeter = (params: BillerParams, { id }: SavedMeterItem) =>
  billerCall(DeleteUserCollectionList.MethodName, params, { ...mine(), ...billData({ IDNumber: id }) });

const detailsOf = (reply: Reply) =>
  decoded(membersOf(reply[GetUserCollectionList.ProviderResponse])[GetUserCollectionList.Details]);

/** A list that can't be read must not pass for an empty one: "no bills" would be a false comfort. */
const withList = (reply: Reply) =>
  isAccepted(reply) && !Array.isArray(detailsOf(reply)) ? unreadable() : reply;

export const askForBills = (params: BillerParams, number: string) =>
  askProvider(makeRequestJSONViewMeter(params, number)).then(withList);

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
  askProvider(makeRequestJSONSavedMeter(params)).then(withList);

export const parseMeterList = (reply: Reply, { productCode }: BillerParams): SavedMeterItem[] =>
  objectsIn(detailsOf(reply)).map((entry) => ({
    id: textOf(entry.id),
    alias: textOf(entry.alias),
    number: textOf(entry[billers[productCode].numberInSaved]),
  }));
