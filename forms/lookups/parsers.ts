import { getKYCTypeName } from '@/core/account/profile';
import { firstFilled, isObject, listOf, type Members, objectsIn, textOf } from '@/core/wire/replies';
import type { Option } from '@/widgets/fields/OptionSheet';

/* What the platform's lists offer. A reply without its list offers nothing. */

export interface Country extends Option {
  /** Three letters. */
  code: string;
}

export interface MapCode extends Option {
  /** What the platform tells of the place, as labels and values. */
  info: Members;
}

/** Most lists come as two: the identifiers, and their names in the same order. */
const paired = (ids: unknown, names: unknown): Option[] =>
  listOf(ids).map((id, index) => ({ id: textOf(id), label: textOf(listOf(names)[index]) }));

export const getCategoryListResponse = (reply: Members) => paired(reply.CategoryID, reply.CategoryName);
export const getStateListResponse = (reply: Members) => paired(reply.StateID, reply.StateName);
export const getIDProofTypeResponse = (reply: Members) => paired(reply.IDProofTypeID, reply.IDProofTypeName);
export const getTreeListResponse = (reply: Members) => paired(reply.TreeID, reply.TreeName);

export const getCountryListResponse = (reply: Members): Country[] =>
  paired(reply.CountryID, reply.CountryName).map((country, index) => ({
    ...country,
    code: textOf(listOf(reply.CountryCode3Char)[index]),
  }));

export const getMapCodeListResponse = (reply: Members): MapCode[] =>
  paired(reply.MapCodeID, reply.MapCodeName).map((mapCode, index) => {
    const info = listOf(reply.MapInfo)[index];
    return { ...mapCode, info: isObject(info) ? info : {} };
  });

/** The profiles of a tree's level, or those of accounts that stand in no tree. */
export const getProfileListResponse = (reply: Members): Option[] => [
  ...objectsIn(reply.TreeProfileList).map(({ TreeProfileID, TreeProfileName }) => ({
    id: textOf(TreeProfileID),
    label: textOf(TreeProfileName),
  })),
  ...paired(firstFilled(reply.ProfileID, reply.ProfileId), reply.ProfileName),
];

/** The levels of a tree, from the top. */
export const getResellerTreeInfoResponse = ({ TreeNodeInfo }: Members): Option[] =>
  Object.entries(isObject(TreeNodeInfo) ? TreeNodeInfo : {}).map(([id, node]) => ({
    id,
    label: textOf(isObject(node) ? node.TreeNodeName : ''),
  }));

const kycTypes = (reply: Members, nameOf: (id: string) => string): Option[] =>
  listOf(reply.AllowedKYCType)
    .map(textOf)
    .map((id) => ({ id, label: nameOf(id) }));

/** The allowed KYC types. One that the app doesn't know has no name. */
export const getKYCTypeResponse = (reply: Members) => kycTypes(reply, getKYCTypeName);

const englishKycNames = new Map([
  ['0', 'Non KYC'],
  ['1', 'Medium KYC'],
  ['2', 'Full KYC'],
]);

/** Those of them that the app knows, in English whatever its language. */
export const getKycResponse = (reply: Members) =>
  kycTypes(reply, (id) => englishKycNames.get(id) ?? '').filter(({ label }) => label !== '');
