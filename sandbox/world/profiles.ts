/*
 * Builds the platform's description of one account from its stored person, its tree and the
 * accounts above it. The type of user decides what the fields for its number and its form data are
 * called, and which extra fields appear.
 */
import { locationOf } from '../accounts/lists.ts';
import { findProfile, treeOf } from '../accounts/trees.ts';
import type { Reply, World } from '../operation.ts';
import { findPerson, type Person, type UserType, userTypeOf } from './people.ts';
import { uniqueIDOf } from './wallets.ts';

/** How each kind of account calls its own number and what its forms asked for. */
const names: { readonly [Type in UserType]: readonly [id: string, info: string] } = {
  '1': ['ResellerID', 'ResellerInfo'],
  '2': ['SubscriberID', 'SubscriberInfo'],
  '3': ['MerchantID', 'MerchantInfo'],
  '4': ['BranchID', 'BranchInfo'],
  '5': ['EnterpriseID', 'AccountInfo'],
  '6': ['BranchID', 'BranchInfo'],
};

/**
 * Keyed by a person's `role`. Assistants in a tree start with "2"; an account without a role gets
 * neither role field.
 */
const roles: Readonly<Record<string, string>> = { '0': 'Management', '1': 'Transaction', '2': 'Both' };

/** What the platform tells about an account. */
export function profileOf(person: Person, world: World): Reply {
  const userType = userTypeOf(person);
  const { profile, level = 0, role } = person;
  // Types 4 and 6 share "BranchID", so both also get a RootBranchID below.
  const [id, info] = names[userType];
  // Chooses between the Tree fields and a plain ProfileID. Levels count from 1, hence the `level -
  // 1` when the node's name is looked up.
  const tree = treeOf(person.tree);
  const profileName = findProfile(userType, profile, level)?.name;
  // The location comes last, so its fields win over those of the same name in the form.
  const general = { ...person.general, ...locationOf(person.general) };
  const above = findPerson(world, person.parent);
  const top = rootOf(person, world).id;
  // A condition that fails spreads nothing, so its fields are absent rather than null.
  return {
    [id]: person.id,
    AccountType: person.accountType,
    WalletID: person.phone,
    WalletUserID: person.id,
    WalletUniqueID: uniqueIDOf(person),
    WalletAccountID: `A${person.id}`,
    ClabeNumber: null,
    IsActive: '1',
    KycStatus: person.kycStatus,
    Balance: person.balance,
    AllowAccess: [],
    SystemModuleID: [],
    // Customers get a list here, as the platform has it for them.
    GeneralInfo: userType === '2' ? [general] : { '0': general },
    [info]: person.categories,
    ...(tree
      ? {
          TreeID: tree.id,
          TreeName: tree.name,
          TreeLevel: String(tree.levels.length),
          TreeNodeLevel: String(level),
          TreeNodeName: tree.levels[level - 1]?.name,
          TreeProfileID: profile,
          TreeProfileName: profileName,
        }
      : { ProfileID: profile, ProfileName: profileName }),
    ...(userType === '1' && {
      ResellerAccountID: person.id,
      ParentResellerID: above?.id ?? '',
      RootResellerID: top,
    }),
    ...(id === 'BranchID' && { RootBranchID: top }),
    ...(role && { AssistantRole: role, AssistantRoleName: roles[role] }),
    ...(userType === '2' && { ChildWallet: person.mayHoldChildren ? '1' : '0' }),
    ...(person.limits && { ThresholdData: person.limits }),
    ...(person.services && { ServiceInfo: person.services }),
  };
}

/**
 * Climbs by the parents' phones until none is found, so an account without a parent is its own
 * root. Malick leads to Cheikh and then to Astou. Parents must not form a circle, or the recursion
 * would not end.
 */
export function rootOf(person: Person, world: World): Person {
  const above = findPerson(world, person.parent);
  return above ? rootOf(above, world) : person;
}
