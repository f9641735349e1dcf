import {
  getCategoryListResponse,
  getCountryListResponse,
  getIDProofTypeResponse,
  getMapCodeListResponse,
  getStateListResponse,
} from './parsers';
import { getRequestUniqueID } from '@/core/phone';
import { callPlatform, callRegistration, operation } from '@/core/wire/calls';
import {
  GetCategoryList,
  getCountryList,
  GetIDProofType,
  getMapCodeList,
  getStateList,
} from '@/core/wire/operations';
import type { Members, Reply } from '@/core/wire/replies';

/** Something that the platform can be asked for, and how its reply is read. */
export interface Lookup<Result> {
  method: string;
  members?: Members;
  read: (reply: Members) => Result;
}

const roads = {
  sealed: (request: Members) => callPlatform(request),
  /** For people who have no keys yet. */
  plain: (request: Members) => callRegistration({ ...request, RequestUniqueID: getRequestUniqueID() }),
};
export type Road = keyof typeof roads;

export const ask = ({ method, members }: Lookup<unknown>, road: Road = 'sealed'): Promise<Reply> =>
  roads[road](operation(method, members));

export const idProofTypes = { method: GetIDProofType.MethodName, read: getIDProofTypeResponse };

export const categoriesOf = (UserTypeID: string) => ({
  method: GetCategoryList.MethodName,
  members: { UserTypeID },
  read: getCategoryListResponse,
});

export const countries = { method: getCountryList.MethodName, read: getCountryListResponse };

export const statesOf = (CountryID: string) => ({
  method: getStateList.MethodName,
  members: { CountryID },
  read: getStateListResponse,
});

export const mapCodesOf = (CountryStateID: string, CountryCode: string | undefined) => ({
  method: getMapCodeList.MethodName,
  members: { CountryStateID, CountryCode },
  read: getMapCodeListResponse,
});
