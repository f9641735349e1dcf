/*
 * Defines where accounts may stand and which profiles they may have there. Each tree belongs to
 * one user type and lists its levels from the root, with the profiles and KYC statuses allowed at
 * each. Customers and enterprises have plain lists instead. `findProfile` hides that difference
 * from its callers, while `treeOf` serves those who need the tree itself.
 */
import type { UserType } from '../world/people.ts';

export type Profile = { readonly id: string; readonly name: string; readonly kycTypes: readonly string[] };
type Level = { readonly name: string; readonly profiles: readonly Profile[] };
export type Tree = {
  readonly id: string;
  readonly userType: UserType;
  readonly name: string;
  /** From the root, which is level 1, downwards. */
  readonly levels: readonly Level[];
};

/**
 * All three KYC statuses are allowed unless a profile narrows them. Profile "9" takes only "2", so
 * `register` refuses to open such an account with "0" or "1".
 */
const profile = (id: string, name: string, kycTypes = ['0', '1', '2']): Profile => ({ id, name, kycTypes });
const level = (name: string, ...profiles: Profile[]): Level => ({ name, profiles });
const tree = (id: string, userType: UserType, name: string, ...levels: Level[]): Tree => ({
  id,
  userType,
  name,
  levels,
});

export const trees: readonly Tree[] = [
  tree(
    '1',
    '1',
    'Port Amara Agents',
    level('Region', profile('10', 'Super agent')),
    level('Street', profile('11', 'Agent'), profile('9', 'Agent preparing NFC tags', ['2'])),
  ),
  tree(
    '11',
    '1',
    'Upriver Agents',
    level('Province', profile('14', 'Distributor')),
    level('Village', profile('15', 'Village agent')),
  ),
  tree(
    '3',
    '3',
    'Chain Stores',
    level('Head Office', profile('30', 'Merchant group')),
    level('Area', profile('31', 'Merchant with branches')),
    level('Store', profile('32', 'Merchant branch')),
  ),
  tree(
    '13',
    '3',
    'Independent Shops',
    level('Shop', profile('33', 'Single merchant'), profile('35', 'Market stall', ['0', '1'])),
  ),
  tree(
    '4',
    '4',
    'Branch Points',
    level('Main Office', profile('40', 'Main branch point')),
    level('Local Office', profile('41', 'Branch point')),
  ),
  tree(
    '6',
    '6',
    'Commercial Banks',
    level('Headquarters', profile('60', 'Bank')),
    level('Branch', profile('61', 'Bank branch')),
  ),
  tree('16', '6', 'Savings Banks', level('Cooperative', profile('64', 'Savings bank'))),
];

/**
 * The identifiers must stay unique over all user types, since the first match wins. An undefined
 * identifier finds no tree.
 */
export const treeOf = (id: string | undefined) => trees.find((known) => known.id === id);

// Customers and enterprises stand in no tree.

export const trader = profile('3', 'Trader', ['0', '2']);
export const customerProfiles = [profile('1', 'Customer'), trader];
/** Only a parent opens such an account, so no list offers it. */
export const childProfile = profile('2', 'Child wallet');

/** By the type of the enterprise: it collects, it disburses, or both. */
export const enterpriseProfiles = [
  [profile('51', 'Biller')],
  [profile('52', 'Payroll')],
  [profile('50', 'Enterprise')],
];

/**
 * A user type listed here is never looked up in the trees. The child profile is included so that
 * `register` accepts it, though `customerProfiles` leaves it out.
 */
const treeless: { readonly [Type in UserType]?: readonly Profile[] } = {
  '2': [...customerProfiles, childProfile],
  '5': enterpriseProfiles.flat(),
};

/** A profile of this kind of account; for those in a tree, only at its own level. */
export function findProfile(userType: UserType, id: string, atLevel = 0): Profile | undefined {
  // Searches every tree of the user type: for merchants at level 1 that gives "30" from tree "3"
  // and "33" and "35" from tree "13". Whether the profile belongs to one particular tree is
  // checked by `placeInTree`. The default level 0 looks at index -1 and finds nothing, and the
  // empty list keeps such misses out of the result.
  const offered =
    treeless[userType] ??
    trees.flatMap((known) => (known.userType === userType && known.levels[atLevel - 1]?.profiles) || []);
  return offered.find((known) => known.id === id);
}
