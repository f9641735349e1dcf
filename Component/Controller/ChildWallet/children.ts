import { getAgentPersonalInfoResponse } from '@/core/account/profile';
import { get_PersonalInfo } from '@/core/data/database';
import { AccessTypeEnum } from '@/core/enums';
import { callPlatform, operation } from '@/core/wire/calls';
import { createChidlWalletJSON, makeProfileFieldList } from '@/core/wire/operations';
import { entriesOf, isAccepted, jsonOf, type Members, type Reply, textOf } from '@/core/wire/replies';
import { PROFILETYPE_SECONDARY } from '@/core/wire/vocabulary';
import { categoriesOf } from '@/forms/lookups/lookups';

const { MethodNameGet, ACCOUNID, PHONE, FIRSTNAME, LASTNAME, WALLETUNIQUEID, BALANCE } =
  createChidlWalletJSON;

/** A row of the list of child wallets. */
export type ChildWalletListEntity = ReturnType<typeof parseGetChildList>[number];

export const listChildren = () => callPlatform(operation(MethodNameGet));

export const parseGetChildList = (reply: Members) =>
  (entriesOf(reply, ACCOUNID) ?? []).map((row) => ({
    phone: textOf(row[PHONE]),
    firstname: textOf(row[FIRSTNAME]),
    lastname: textOf(row[LASTNAME]),
    walletuniqueid: textOf(row[WALLETUNIQUEID]),
    balance: textOf(row[BALANCE]),
  }));

export const nameOf = ({ firstname, lastname }: ChildWalletListEntity) => `${firstname} ${lastname}`;

/** What the platform has of a child. It is never stored. */
export type ChildPersonalInfo = ReturnType<typeof getChildWalletResponse>;

export const getChildWalletResponse = (reply: Reply) => ({
  ...getAgentPersonalInfoResponse(reply),
  ThresholdData: isAccepted(reply) ? jsonOf(reply.ThresholdData) : '',
});

/** A child's fields are a set of the parent's own profile. */
export function askForFields() {
  const { ProfileID = '', KycStatus = '' } = get_PersonalInfo().at(-1) ?? {};
  const members = { ProfileID, KycStatus, ProfileFieldType: PROFILETYPE_SECONDARY };
  return callPlatform(operation(makeProfileFieldList.MethodName, members));
}

export const merchantCategories = categoriesOf(AccessTypeEnum.merchant);
