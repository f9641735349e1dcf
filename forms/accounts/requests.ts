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
export function profileOf(kind: AccountKind, record: PersonalInfoEntity): Members {
  const { ProfileID, TreeProfileID, KycStatus, TreeNodeLevel, AccountType } = record;
  return kind.levels
    ? { TreeProfileID, KycStatus, TreeNodeLevel, ProfileFieldType: fieldSets.get(AccountType) ?? null }
    : { ProfileID, KycStatus };
}

/** The request that saves a form as the values of an account. */
export function makeUpdateRequest(
  { update }: AccountKind,
  record: PersonalInfoEntity,
  maps: FormMaps,
): Members {
  const ids = Object.entries(update.ids).map(([member, source]) => [member, record[source]]);
  return operation(update.method, {
    ...Object.fromEntries(ids),
    KycStatus: record.KycStatus,
    [update.accountInfo]: maps.AccountInfoMap,
    GeneralInfo: maps.GeneralInfoMap,
    FileData: maps.FileDataMap,
    IsActive: '1',
    TerminalType,
  });
}
