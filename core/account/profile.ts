import {
  add_PersonalInfo,
  checkPersonalInfo,
  get_GeneralInfo,
  type Profile,
  update_PersonalInfo,
} from '@/core/data/database';
import { words } from '@/core/values/words';
import {
  decoded,
  getCommonResponse,
  isAccepted,
  isObject,
  jsonOf,
  type Members,
  objectsIn,
  type Reply,
  textOf,
  textsOf,
} from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';

// Members that are kept as they come …
const texts =
  words(`SubscriberID WalletID WalletUniqueID WalletUserID IsActive ProfileID ProfileName ResellerID
  KycStatus OperatorID PlanType WalletAccountID ClabeNumber BranchID AccountType TreeProfileID TreeNodeLevel AccessID
  AINNumber TreeProfileName Balance RootBranchID TreeName TreeLevel TreeID TreeNodeName MerchantID AssistantRoleName
  AssistantRole ParentResellerID RootResellerID ChildWallet ResellerAccountID`);
// … the values of forms, which come as objects or as JSON text already …
const forms = words('ResellerInfo MerchantInfo BranchInfo SubscriberInfo GeneralInfo AccountInfo');
// … and the other objects, kept as JSON.
const objects = words('ServiceInfo AllowAccess SystemModuleID');

/** Who a user is, as the platform last said. Every field is a text, empty when the platform says nothing of it. */
export type PersonalInfoEntity = ReturnType<typeof getAgentPersonalInfoResponse>;

/** Reads any kind of user's profile. */
export function getAgentPersonalInfoResponse(reply: Reply) {
  const members = isAccepted(reply) ? reply : {};
  const { AllowAccess, SystemModuleID, ...infos } = textsOf(members, objects, jsonOf);
  const profile = textsOf(members, [...texts, ...forms]);
  return {
    ...getCommonResponse(reply),
    ...profile,
    ...infos,
    AllowAccessMatrixList: AllowAccess,
    SystemModulesIDList: SystemModuleID,
    KycName: getKYCTypeName(profile.KycStatus),
    // No reply tells these.
    City: '',
    CountryName: '',
    StateName: '',
  };
}

/** Keeps a profile as that of the user whose call it was. The stored picture stays. */
export function storeProfile(info: PersonalInfoEntity, phone: string, picture = '') {
  const profile: Profile = {
    ...info,
    AllowAccess: info.AllowAccessMatrixList,
    SystemModuleIDList: info.SystemModulesIDList,
  };
  if (checkPersonalInfo(phone)) update_PersonalInfo(profile, phone);
  else add_PersonalInfo(profile, picture, phone);
}

const kycTypeNames = new Map<string, TextKey>([
  ['0', 'globalStrings.lbl_global_non_kyc'],
  ['1', 'globalStrings.lbl_global_medium_kyc'],
  ['2', 'globalStrings.lbl_global_full_kyc'],
]);

export function getKYCTypeName(status: string | number): string {
  const name = kycTypeNames.get(String(status));
  return name ? strings(name) : '';
}

/** The groups of a user's general information: a list, an object of numbered members, or one group by itself. */
export function readGeneralInfo(info: unknown = get_GeneralInfo()): Members[] {
  const groups = decoded(info);
  return isObject(groups) && !isObject(groups[0]) ? [groups] : objectsIn(groups);
}

/** A field of the general information. Where several groups fill it, the last one counts. */
export const generalInfoField = (field: string): string =>
  readGeneralInfo()
    .map((group) => textOf(group[field]))
    .filter((text) => text.trim() !== '')
    .at(-1) ?? '';
