import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { TerminalType } from '@/core/config';
import { operation } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { PRIMARY, SECONDARY, USER } from '@/core/wire/vocabulary';
import type { FormMaps } from '@/forms/Form';

/** The sets of fields (`ProfileFieldType`), by the type of the account. */
const fieldSets = new Map([
  [PRIMARY, 0],
  [SECONDARY, 1],
  [USER, 2],
]);

/** What says which fields an account has. */
export function profileOf(kind: AccountKind, record: Partial<PersonalInfoEntity>): Members {
  const { ProfileID, TreeProfileID, KycStatus, TreeNodeLevel, AccountType = '' } = record;
  return kind.levels
    ? { TreeProfileID, KycStatus, TreeNodeLevel, ProfileFieldType: fieldSets.get(AccountType) ?? null }
    : { ProfileID, KycStatus };
}

type Change = AccountKind['update'];

/** A filled form, under the names that it has in a request. */
export const formMembers = ({ accountInfo }: Change, maps: FormMaps): Members => ({
  [accountInfo]: maps.AccountInfoMap,
  GeneralInfo: maps.GeneralInfoMap,
  FileData: maps.FileDataMap,
});

const idsOf = ({ ids }: Change, record: Partial<PersonalInfoEntity>): Members =>
  Object.fromEntries(Object.entries(ids).map(([member, source]) => [member, record[source]]));

const requestOf = (change: Change, members: Members, maps: FormMaps) =>
  operation(change.method, { ...members, ...formMembers(change, maps), IsActive: '1', TerminalType });

/** The request that saves a form as the values of an account. */
export const makeUpdateRequest = (
  { update }: AccountKind,
  record: Partial<PersonalInfoEntity>,
  maps: FormMaps,
) => requestOf(update, { ...idsOf(update, record), KycStatus: record.KycStatus }, maps);

/** The request that opens an account. Without a parent it has no member for one. */
export const makeCreationRequest = (
  { create }: AccountKind,
  parent: Partial<PersonalInfoEntity> | undefined,
  members: Members,
  maps: FormMaps,
) => requestOf(create, { ...(parent && idsOf(create, parent)), ...members }, maps);
