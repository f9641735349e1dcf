import { describeForm, formOf } from '../accounts/forms.ts';
import { countries, idProofTypes, mapCodes, type Names, segments, states } from '../accounts/lists.ts';
import { unknownProfile, unknownTree, wrongKycStatus } from '../accounts/refusals.ts';
import {
  customerProfiles,
  enterpriseProfiles,
  findProfile,
  type Profile,
  treeOf,
  trees,
} from '../accounts/trees.ts';
import {
  digits,
  filled,
  openOperation as lookup,
  must,
  number,
  numeral,
  optional,
  text,
} from '../operation.ts';
import type { UserType } from '../world/people.ts';

type Entry = { readonly id: string; readonly name: string };

/** A list as the platform tells it: the identifiers, and beside them the names. */
const listOf = (what: string, entries: readonly Entry[]) => ({
  [`${what}ID`]: entries.map(({ id }) => id),
  [`${what}Name`]: entries.map(({ name }) => name),
});
const entriesOf = (names: Names): Entry[] => Object.entries(names).map(([id, name]) => ({ id, name }));

const fieldOptions = {
  GetCountryList: lookup({}, () => ({
    ...listOf('Country', countries),
    CountryCode3Char: countries.map(({ code }) => code),
  })),
  GetStateList: lookup({ CountryID: filled }, ({ CountryID }) =>
    listOf(
      'State',
      states.filter(({ country }) => country === CountryID),
    ),
  ),
  GetMapcodeList: lookup({ CountryStateID: filled, CountryCode: optional(text) }, (asked) => {
    const state = states.find(({ id }) => id === asked.CountryStateID);
    const country = countries.find(({ id }) => id === state?.country);
    must(!asked.CountryCode || asked.CountryCode === country?.code, 'wrongMembers', 'Wrong: CountryCode.');
    const found = mapCodes.filter((mapCode) => mapCode.state === state?.id);
    return { ...listOf('MapCode', found), MapInfo: found.map(({ info }) => info) };
  }),
  GetCategoryList: lookup({ UserTypeID: text }, ({ UserTypeID }) => {
    const byType: Readonly<Record<string, Names>> = segments;
    return listOf('Category', entriesOf(byType[UserTypeID] ?? {}));
  }),
  GetIdProofType: lookup({}, () => listOf('IDProofType', entriesOf(idProofTypes))),
};

function knownProfile(userType: UserType, id: string, level?: string): Profile {
  const profile = findProfile(userType, id, Number(level));
  must(profile, unknownProfile);
  return profile;
}

function fieldList(userType: UserType, { id, kycTypes }: Profile, kycStatus: string, set: string | number) {
  must(kycTypes.includes(kycStatus), wrongKycStatus);
  return describeForm(formOf({ userType, profile: id, kycStatus, set: String(set) }));
}

/** The forms that create an account name the set with a text, the views with a number or not at all. */
const fieldSet = (value: unknown): value is string | number | null => value === null || numeral(value);

/** The lookups that lead from a tree to a form. */
function treeLookups(userType: UserType) {
  function knownTree(id: string) {
    const tree = treeOf(id);
    must(tree?.userType === userType, unknownTree);
    return tree;
  }
  return {
    list: lookup({}, () =>
      listOf(
        'Tree',
        trees.filter((tree) => tree.userType === userType),
      ),
    ),
    info: lookup({ TreeID: filled }, ({ TreeID }) => ({
      TreeNodeInfo: Object.fromEntries(
        knownTree(TreeID).levels.map(({ name }, above) => [above + 1, { TreeNodeName: name }]),
      ),
    })),
    profiles: lookup({ TreeID: filled, TreeNodeLevel: digits }, ({ TreeID, TreeNodeLevel }) => {
      const profiles = knownTree(TreeID).levels[Number(TreeNodeLevel) - 1]?.profiles ?? [];
      return {
        TreeProfileList: profiles.map(({ id, name }) => ({ TreeProfileID: id, TreeProfileName: name })),
      };
    }),
    kycTypes: lookup({ ProfileID: filled, TreeNodeLevel: digits }, ({ ProfileID, TreeNodeLevel }) => ({
      AllowedKYCType: knownProfile(userType, ProfileID, TreeNodeLevel).kycTypes,
    })),
    fields: lookup(
      { TreeProfileID: filled, TreeNodeLevel: digits, KycStatus: digits, ProfileFieldType: fieldSet },
      ({ TreeProfileID, TreeNodeLevel, KycStatus, ProfileFieldType }) =>
        fieldList(
          userType,
          knownProfile(userType, TreeProfileID, TreeNodeLevel),
          KycStatus,
          ProfileFieldType ?? 0,
        ),
    ),
  };
}

const kycTypes = (userType: UserType) =>
  lookup({ ProfileID: filled }, ({ ProfileID }) => ({
    AllowedKYCType: knownProfile(userType, ProfileID).kycTypes,
  }));

const agents = treeLookups('1');
const merchants = treeLookups('3');
const branchPoints = treeLookups('4');
const banks = treeLookups('6');

/** What customers and merchants need to sign up. */
export const open = {
  ...fieldOptions,
  GetSubscriberProfileList: lookup({}, () => listOf('Profile', customerProfiles)),
  GetSubscriberProfileAllowedKycType: kycTypes('2'),
  GetSubscriberProfileFieldList: lookup(
    { ProfileID: filled, KycStatus: digits, ProfileFieldType: optional(digits) },
    ({ ProfileID, KycStatus, ProfileFieldType = '0' }) =>
      fieldList('2', knownProfile('2', ProfileID), KycStatus, ProfileFieldType),
  ),

  GetMerchantTreeList: merchants.list,
  GetMerchantTreeProfileList: merchants.profiles,
  GetMerchantTreeProfileAllowedKycType: merchants.kycTypes,
  GetMerchantTreeProfileFields: merchants.fields,
};

export const signedIn = {
  ...open,
  GetMerchantTreeInfo: merchants.info,

  GetResellerTreeList: agents.list,
  GetResellerTreeInfo: agents.info,
  GetResellerTreeProfileList: agents.profiles,
  GetResellerTreeProfileAllowedKycType: agents.kycTypes,
  GetResellerTreeProfileFields: agents.fields,

  GetCocTreeInfo: branchPoints.info,
  GetCocTreeProfileList: branchPoints.profiles,
  GetCocTreeProfileAllowedKycType: branchPoints.kycTypes,
  GetCocTreeProfileFields: branchPoints.fields,

  GetBankTreeList: banks.list,
  GetBankTreeInfo: banks.info,
  GetBankTreeProfileList: banks.profiles,
  GetBankTreeProfileAllowedKycType: banks.kycTypes,
  GetBankTreeProfileFields: banks.fields,

  GetEnterpriseProfileList: lookup({ ProfileType: number }, ({ ProfileType }) =>
    listOf('Profile', enterpriseProfiles[ProfileType] ?? []),
  ),
  GetEnterpriseProfileAllowedKycType: kycTypes('5'),
  GetEnterpriseProfileFieldList: lookup(
    { ProfileID: filled, KycStatus: digits },
    ({ ProfileID, KycStatus }) => fieldList('5', knownProfile('5', ProfileID), KycStatus, 0),
  ),
};
