import { type AccountKind, accountKind, type AccountKindName } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { AccessType } from '@/core/config';
import type { Profile } from '@/core/data/database';
import { AccountTypeEnum, AssistantRoleEnum } from '@/core/enums';
import type { Members } from '@/core/wire/replies';
import { PROFILETYPE_USER } from '@/core/wire/vocabulary';
import {
  type Chain,
  childChain,
  fieldListOf,
  labelIn,
  placeLabels,
  profileChain,
  rootChain,
  type TextGroup,
  userTypeOf,
  type Wording,
} from '@/forms/accounts/chains';
import { getKycResponse } from '@/forms/lookups/parsers';
import type { Chosen } from '@/forms/useNewForm';
import type { TextKey } from '@/strings';
import { optionsOf } from '@/widgets/fields/OptionSheet';

/** An account, as the phone keeps its own and as the platform tells of another. */
export type Parent = Pick<PersonalInfoEntity, keyof PersonalInfoEntity & keyof Profile>;

/** How an account of one kind comes about. */
export interface Creation extends Chain {
  kind: AccountKind;
  /** The account that the new one is to stand below. */
  parent?: Parent;
  /** What is settled already, and shown above the choices. */
  givens?: readonly (readonly [label: TextKey, value: string])[];
  /** Accounts outside the trees have their number in the request once more, and the app forgets the one it holds. */
  isTreeless?: true;
}

export function root(name: AccountKindName, group: Exclude<TextGroup, 'COC'>): Creation {
  const kind = accountKind(name);
  return { kind, ...rootChain(kind, group) };
}

export function child(name: AccountKindName, group: TextGroup, parent: Parent): Creation {
  const kind = accountKind(name);
  const givens = [[labelIn(group, 'tree_name'), parent.TreeName]] as const;
  return { kind, parent, givens, ...childChain(kind, group, parent) };
}

/** An account that acts for its creator, and has the creator's place in the tree and KYC status. */
function actingFor(
  parent: Parent,
  kind: AccountKind,
  fieldSet: (chosen: Chosen) => string | undefined,
): Creation {
  const { TreeProfileID, TreeNodeLevel, KycStatus } = parent;
  return {
    kind,
    parent,
    givens: [
      [labelIn('Agent', 'tree_name'), parent.TreeName],
      [labelIn('Agent', 'tree_profile'), parent.TreeProfileName],
    ],
    fieldList: (chosen) =>
      fieldListOf(kind, { TreeProfileID, TreeNodeLevel, KycStatus, ProfileFieldType: fieldSet(chosen) }),
    members: (chosen) => ({ KycStatus, ...chosen }),
    userTypeID: userTypeOf(kind),
    ...placeLabels('Agent'),
  };
}

export const terminal = (parent: Parent) =>
  actingFor(parent, accountKind('ManageTerminal'), () => PROFILETYPE_USER);

export interface AssistantWording {
  role: Wording;
  accountType: Wording;
}

export function assistant(
  name: AccountKindName,
  { role, accountType }: AssistantWording,
  parent: Parent,
): Creation {
  const kind = accountKind(name);
  return {
    // The key of an account type is that of its set of fields.
    ...actingFor(parent, kind, ({ AssistantType }) => AssistantType),
    choices: [
      {
        name: kind.create.role ?? '',
        ...role,
        options: optionsOf(Object.entries(AssistantRoleEnum)),
        isPlain: true,
      },
      { name: 'AssistantType', ...accountType, options: optionsOf(Object.entries(AccountTypeEnum)) },
    ],
  };
}

export function customer(): Creation {
  const kind = accountKind('ManageCustomer');
  const chain = profileChain(kind, {
    profile: {
      label: 'CustomerOnboardingScreenStrings.lbl_Profile',
      missing: 'CustomerOnboardingScreenStrings.msg_select_profile',
    },
    kycType: { label: 'CustomerOnboardingScreenStrings.lbl_Kyc_Type' },
    readKycTypes: getKycResponse,
  });
  return {
    ...chain,
    kind,
    isTreeless: true,
    // The platform wants to know what kind of account the creator has.
    members: (chosen) => ({ ...chain.members(chosen), UserType: AccessType }),
    countryLabel: 'CustomerOnboardingScreenStrings.lbl_Country',
    stateLabel: 'CustomerOnboardingScreenStrings.lbl_State',
  };
}

/** The platform knows each by its place here, as a number. They have these names in every language. */
const EnterpriseProfileType = ['Enterprise Collection', 'Enterprise Disbursement', 'Both'];

export function enterprise(): Creation {
  const kind = accountKind('ManageEnterprise');
  const profile: Wording = {
    label: 'EnterpriseOnboardingStrings.lbl_Profile',
    missing: 'EnterpriseOnboardingStrings.msg_select_profile',
  };
  const chain = profileChain(kind, {
    profile,
    profilesBy: ({ ProfileTypeID }): Members => ({ ProfileType: Number(ProfileTypeID) }),
    kycType: { label: 'EnterpriseOnboardingStrings.lbl_Kyc_Type' },
    readKycTypes: getKycResponse,
  });
  const types = EnterpriseProfileType.map((label, place) => ({ id: String(place), label }));
  return {
    ...chain,
    kind,
    isTreeless: true,
    choices: [{ name: 'ProfileTypeID', ...profile, options: types }, ...(chain.choices ?? [])],
    members: (chosen) => ({ ...chain.members(chosen), ProfileTypeID: Number(chosen.ProfileTypeID) }),
    countryLabel: 'EnterpriseOnboardingStrings.lbl_Country',
    stateLabel: 'EnterpriseOnboardingStrings.lbl_State',
  };
}
