import type { AccountKind } from '@/core/account/accountKinds';
import type { Members } from '@/core/wire/replies';
import { PROFILETYPE_PRIMARY } from '@/core/wire/vocabulary';
import type { Lookup } from '@/forms/lookups/lookups';
import {
  getProfileListResponse,
  getResellerTreeInfoResponse,
  getKYCTypeResponse,
  getTreeListResponse,
} from '@/forms/lookups/parsers';
import { type FieldList, parseFieldInfo } from '@/forms/pages';
import type { Choice, Chosen, Plan } from '@/forms/useNewForm';
import type { Option } from '@/widgets/fields/OptionSheet';

/*
 * The choices that lead to the form of a new account, for `useNewForm`, which also takes the road. Each choice is
 * named as the member that carries it in the request.
 */

export interface Chain extends Plan {
  /** What the request that opens the account says of the choices. */
  members: (chosen: Chosen) => Members;
}

export type Wording = Pick<Choice, 'label' | 'missing'>;

/** The screens of agents, merchants and branch points have texts of their own, which differ in French. */
export type TextGroup = 'Agent' | 'Merchant' | 'COC';

type Label<Group extends TextGroup, Name extends string> = Group extends unknown
  ? `${Group}ManagementScreenStrings.lbl_${Group}ManagementScreen_${Name}`
  : never;
type Missing<Group extends TextGroup, Name extends string> = Group extends unknown
  ? `${Group}ManagementScreenStrings.msg_${Group}ManagementScreen_select_${Name}`
  : never;

export const labelIn = <Group extends TextGroup, Name extends string>(group: Group, name: Name) =>
  `${group}ManagementScreenStrings.lbl_${group}ManagementScreen_${name}` as Label<Group, Name>;

const wordingIn = <Group extends TextGroup, Name extends string>(group: Group, name: Name) => ({
  label: labelIn(group, name),
  missing: `${group}ManagementScreenStrings.msg_${group}ManagementScreen_select_${name}` as Missing<
    Group,
    Name
  >,
});

export const placeLabels = (group: TextGroup) => ({
  countryLabel: labelIn(group, 'Country'),
  stateLabel: labelIn(group, 'State'),
});

export const fieldListOf = (kind: AccountKind, members: Members): Lookup<FieldList> => ({
  method: kind.profileFields,
  members,
  read: parseFieldInfo,
});

/** Whose categories a new account is offered. */
export const userTypeOf = ({ create, userTypeID }: AccountKind) => create.userTypeID ?? userTypeID;

/** The first choice settles one of the tree and the level, and `known` is the other. Then profile and KYC status. */
function treeChain(kind: AccountKind, group: TextGroup, known: Chosen, first: Choice): Chain {
  const members = (chosen: Chosen) => ({ ...known, ...chosen });
  const profile: Choice = {
    name: 'TreeProfileID',
    ...wordingIn(group, 'tree_profile'),
    options(chosen) {
      const { TreeID, TreeNodeLevel } = members(chosen);
      return { method: kind.profiles, members: { TreeID, TreeNodeLevel }, read: getProfileListResponse };
    },
  };
  const kycStatus: Choice = {
    name: 'KycStatus',
    ...wordingIn(group, 'kyc_status'),
    options(chosen) {
      const { TreeProfileID: ProfileID, TreeNodeLevel } = members(chosen);
      return { method: kind.kycTypes, members: { ProfileID, TreeNodeLevel }, read: getKYCTypeResponse };
    },
  };
  return {
    choices: [first, profile, kycStatus],
    fieldList(chosen) {
      const { TreeProfileID, TreeNodeLevel, KycStatus } = members(chosen);
      return fieldListOf(kind, {
        TreeProfileID,
        TreeNodeLevel,
        KycStatus,
        ProfileFieldType: PROFILETYPE_PRIMARY,
      });
    },
    members,
    userTypeID: userTypeOf(kind),
    ...placeLabels(group),
  };
}

/** An account at the top of a tree. */
export const rootChain = (kind: AccountKind, group: Exclude<TextGroup, 'COC'>): Chain =>
  treeChain(
    kind,
    group,
    { TreeNodeLevel: '1' },
    {
      name: 'TreeID',
      ...wordingIn(group, 'tree_name'),
      options: () => ({ method: kind.trees ?? '', read: getTreeListResponse }),
    },
  );

/** All levels but those from 1 down to the parent's. Under a parent without a level, that is all of them. */
function levelsBelow(parentLevel: string, levels: readonly Option[]): Option[] {
  const own = Number.parseInt(parentLevel, 10);
  return levels.filter(({ id }) => !(/^[1-9]\d*$/.test(id) && Number(id) <= own));
}

/** An account in the tree of its parent, at a level below it. */
export const childChain = (
  kind: AccountKind,
  group: TextGroup,
  { TreeID, TreeNodeLevel }: { TreeID: string; TreeNodeLevel: string },
): Chain =>
  treeChain(
    kind,
    group,
    { TreeID },
    {
      name: 'TreeNodeLevel',
      ...wordingIn(group, 'tree_category'),
      options: () => ({
        method: kind.levels ?? '',
        members: { TreeID },
        read: (reply) => levelsBelow(TreeNodeLevel, getResellerTreeInfoResponse(reply)),
      }),
    },
  );

interface ProfileChoices {
  profile: Wording;
  /** What the list of profiles is asked for with. */
  profilesBy?: (chosen: Chosen) => Members;
  kycType: Wording;
  readKycTypes: (reply: Members) => Option[];
}

/** An account that stands in no tree: a profile, then a KYC type. */
export const profileChain = (
  kind: AccountKind,
  { profile, profilesBy, kycType, readKycTypes }: ProfileChoices,
): Chain => ({
  choices: [
    {
      name: 'ProfileID',
      ...profile,
      options: (chosen) => ({
        method: kind.profiles,
        members: profilesBy?.(chosen),
        read: getProfileListResponse,
      }),
    },
    {
      name: 'KycStatus',
      ...kycType,
      options: ({ ProfileID }) => ({ method: kind.kycTypes, members: { ProfileID }, read: readKycTypes }),
    },
  ],
  fieldList: ({ ProfileID, KycStatus }) => fieldListOf(kind, { ProfileID, KycStatus }),
  members: ({ ProfileID, KycStatus }) => ({ ProfileID, KycStatus }),
  userTypeID: userTypeOf(kind),
});
