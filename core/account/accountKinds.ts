import type { PersonalInfoEntity } from './profile';
import { AppUserType } from './session';
import {
  WALLET_TYPE_AGENT,
  WALLET_TYPE_BANK,
  WALLET_TYPE_COC,
  WALLET_TYPE_MERCHANT,
  WALLET_TYPE_SUBSCRIBER,
} from '@/core/config';
import { AccessTypeEnum, accessType, AppUserTypeEnum } from '@/core/enums';
import * as operations from '@/core/wire/operations';
import {
  BRANCHNAME_KEY,
  MERCHANTNAME_KEY,
  PRIMARY,
  RESELLERNAME_KEY,
  SECONDARY,
  USER,
} from '@/core/wire/vocabulary';

type RecordMember = keyof PersonalInfoEntity;

/** A request that creates or changes an account. */
interface Change {
  method: string;
  /** The member for the values of the category pages. */
  accountInfo: string;
  /** The identifiers to send, from the record of the changed account, or of the new one's parent. */
  ids: { readonly [member: string]: RecordMember };
}

interface Creation extends Change {
  /** The member for the role of an assistant. */
  role?: string;
  /** Whose categories a new account is offered, where they are not those that it is shown with later. */
  userTypeID?: AccessTypeEnum;
}

export interface AccountKind {
  type: AccessTypeEnum;
  /** Whose categories the forms offer. Customers have no such list. */
  userTypeID?: AccessTypeEnum;
  /** How QR codes name the wallet. */
  walletType?: string;
  /** The member of the general information with the name of the business; people have none. */
  accountName?: string;
  hidesPockets?: true;
  personalInfo: string;
  /** The operations that list the trees, and the levels of one. Some accounts stand in no tree. */
  trees?: string;
  levels?: string;
  profiles: string;
  kycTypes: string;
  profileFields: string;
  profileName: 'ProfileName' | 'TreeProfileName';
  /** Where the record keeps the values of the category pages. */
  categoryInfo: RecordMember;
  documentOwner: RecordMember;
  create: Creation;
  update: Change;
  /** Its update has no identifier of the account: only the number among the general values says which is meant. */
  isNamedByPhone?: boolean;
}

/** What the accounts of one access type have in common. */
type Family = Omit<AccountKind, 'create' | 'update'>;

const subscribers: Family = {
  type: AccessTypeEnum.subscriber,
  walletType: WALLET_TYPE_SUBSCRIBER,
  personalInfo: operations.GetSubscriberpersonalInfoJSON.MethodName,
  profiles: operations.getSubscriberProfileList.MethodName,
  kycTypes: operations.getSubscriberProfileAllowedKycType.MethodName,
  profileFields: operations.makeProfileFieldList.MethodName,
  profileName: 'ProfileName',
  categoryInfo: 'SubscriberInfo',
  documentOwner: 'SubscriberID',
};
const agents: Family = {
  type: AccessTypeEnum.reseller,
  userTypeID: AccessTypeEnum.reseller,
  walletType: WALLET_TYPE_AGENT,
  accountName: RESELLERNAME_KEY,
  personalInfo: operations.GetAgentPersonalInfoJSON.MethodName,
  trees: operations.makeResellerTreeList.MethodName,
  levels: operations.GetResellerTreeInfo.MethodName,
  profiles: operations.getResellerTreeProfileList.MethodName,
  kycTypes: operations.getResellerTreeProfileAllowedKycType.MethodName,
  profileFields: operations.getResellerTreeProfileFields.MethodName,
  profileName: 'TreeProfileName',
  categoryInfo: 'ResellerInfo',
  documentOwner: 'ResellerAccountID',
};
const merchants: Family = {
  type: AccessTypeEnum.merchant,
  userTypeID: AccessTypeEnum.merchant,
  walletType: WALLET_TYPE_MERCHANT,
  accountName: MERCHANTNAME_KEY,
  personalInfo: operations.GetMerchantPersonalInfoJSON.MethodName,
  trees: operations.GetMerchantTreeList.MethodName,
  levels: operations.GetMerchantTreeInfo.MethodName,
  profiles: operations.getMerchantTreeProfileList.MethodName,
  kycTypes: operations.getMerchantTreeProfileAllowedKycType.MethodName,
  profileFields: operations.getMerchantTreeProfileFields.MethodName,
  profileName: 'TreeProfileName',
  categoryInfo: 'MerchantInfo',
  documentOwner: 'MerchantID',
};
const branchPoints: Family = {
  type: AccessTypeEnum.coc,
  userTypeID: AccessTypeEnum.coc,
  walletType: WALLET_TYPE_COC,
  accountName: BRANCHNAME_KEY,
  hidesPockets: true,
  personalInfo: operations.GetCOCPersonalInfoJSON.MethodName,
  levels: operations.GetCocTreeInfo.MethodName,
  profiles: operations.GetCocTreeProfileList.MethodName,
  kycTypes: operations.GetCocTreeProfileAllowedKycType.MethodName,
  profileFields: operations.getCOCProfileFieldList.MethodName,
  profileName: 'TreeProfileName',
  categoryInfo: 'BranchInfo',
  documentOwner: 'BranchID',
};
const banks: Family = {
  type: AccessTypeEnum.bank,
  userTypeID: AccessTypeEnum.bank,
  walletType: WALLET_TYPE_BANK,
  accountName: BRANCHNAME_KEY,
  hidesPockets: true,
  personalInfo: operations.GetBankPersonalInfoJSON.MethodName,
  trees: operations.makeGetBankTreeList.MethodName,
  levels: operations.GetBankTreeInfo.MethodName,
  profiles: operations.GetBankTreeProfileList.MethodName,
  kycTypes: operations.getResellerTreeProfileAllowedKycType.MethodNameBank,
  profileFields: operations.GetBankTreeProfileFields.MethodName,
  profileName: 'TreeProfileName',
  categoryInfo: 'BranchInfo',
  documentOwner: 'BranchID',
};
const enterprises: Family = {
  type: AccessTypeEnum.enterprise,
  userTypeID: AccessTypeEnum.enterprise,
  personalInfo: operations.GetEnterpriseAccountUserPersonalInfo.MethodName,
  profiles: operations.getEnterpriseProfileList.MethodName,
  kycTypes: operations.getEnterpriseProfileAllowedKycType.MethodName,
  profileFields: operations.getEnterpriseProfileFieldList.MethodName,
  profileName: 'ProfileName',
  categoryInfo: 'AccountInfo',
  documentOwner: 'ProfileID',
};

const change = <Member extends string>(
  fields: { readonly [Field in Member | 'MethodName']: string },
  accountInfo: Member,
  ids: Change['ids'] = {},
): Change => ({ method: fields.MethodName, accountInfo: fields[accountInfo], ids });

const accountKinds = {
  ManageCustomer: {
    ...subscribers,
    create: change(operations.SubscriberCreation, 'SubscriberInfo'),
    update: change(operations.SubscriberUpdate, 'SubscriberInfo', { ProfileID: 'ProfileID' }),
    isNamedByPhone: true,
  },
  ManageAgent: {
    ...agents,
    create: change(operations.ResellerCreation, 'ResellerAccountInfo', { ParentResellerID: 'ResellerID' }),
    update: change(operations.ResellerUpdation, 'ResellerAccountInfo', { ResellerID: 'ResellerID' }),
  },
  ManageASR: {
    ...agents,
    create: {
      ...change(operations.ASRCreation, 'ResellerAccountInfo'),
      role: operations.ASRCreation.AssistantRole,
    },
    update: change(operations.ASRUpdation, 'ResellerAccountInfo', { ResellerID: 'ResellerID' }),
  },
  ManageMerchant: {
    ...merchants,
    create: change(operations.MerchantCreation, 'MerchantAccountInfo', { ParentMerchantID: 'MerchantID' }),
    // The platform reads the merchant's own number here, whatever the member is called.
    update: change(operations.MerchantUpdation, 'MerchantAccountInfo', { ParentMerchantID: 'MerchantID' }),
  },
  ManageTerminal: {
    ...merchants,
    create: change(operations.MerchantTerminalCreation, 'MerchantAccountInfo'),
    update: change(operations.MerchantTerminalUpdation, 'MerchantAccountInfo'),
    isNamedByPhone: true,
  },
  ManageCOC: {
    ...branchPoints,
    create: change(operations.CocCreation, 'BranchUserInfo', { ParentBranchID: 'BranchID' }),
    update: change(operations.CocUpdation, 'BranchUserInfo', { BranchID: 'BranchID' }),
  },
  ManageCOCUser: {
    ...branchPoints,
    create: {
      ...change(operations.CocUserCreation, 'BranchUserInfo', { RootBranchID: 'RootBranchID' }),
      role: operations.CocUserCreation.UserRole,
      userTypeID: AccessTypeEnum.reseller,
    },
    update: change(operations.CocUserUpdation, 'BranchUserInfo', { RootBranchID: 'RootBranchID' }),
    isNamedByPhone: true,
  },
  ManageBank: {
    ...banks,
    create: change(operations.BankCreation, 'BranchAccountInfo', { ParentBranchID: 'BranchID' }),
    update: change(operations.BankUpdation, 'BankAccountInfo', { BranchID: 'BranchID' }),
  },
  ManageBankASR: {
    ...banks,
    create: {
      ...change(operations.BankASRCreation, 'BankAccountInfo'),
      role: operations.BankASRCreation.AssistantRole,
      userTypeID: AccessTypeEnum.reseller,
    },
    update: change(operations.BankASRUpdation, 'BankAccountInfo', { BranchID: 'BranchID' }),
  },
  ManageEnterprise: {
    ...enterprises,
    create: change(operations.EnterpriseCreation, 'EnterpriseAccountInfo'),
    update: change(operations.EnterpriseUpdation, 'EnterpriseAccountInfo', { ProfileID: 'ProfileID' }),
    isNamedByPhone: true,
  },
};

/** The kinds of account that somebody can look after, named as the menu names them. */
export type AccountKindName = keyof typeof accountKinds;
/** Those that share one search and one view. Customers have routes of their own. */
export type EntityKind = Exclude<AccountKindName, 'ManageCustomer'>;
export const accountKind = (name: AccountKindName): AccountKind => accountKinds[name];

/** An owner, and those who act for one. One search finds both. */
const pairs = [
  ['ManageAgent', 'ManageASR'],
  ['ManageMerchant', 'ManageTerminal'],
  ['ManageCOC', 'ManageCOCUser'],
  ['ManageBank', 'ManageBankASR'],
] as const;

/** The kind of a found account. It may be the other of its pair, whose update would name somebody else. */
export function kindOfFound(sought: EntityKind, { AccountType }: PersonalInfoEntity): EntityKind {
  const [owner, other] = pairs.find((pair) => pair.some((name) => name === sought)) ?? [sought, sought];
  if (AccountType === PRIMARY) return owner;
  return AccountType === SECONDARY || AccountType === USER ? other : sought;
}

const ownKinds: { readonly [Type in AccessTypeEnum]?: AccountKindName } = {
  [AccessTypeEnum.subscriber]: 'ManageCustomer',
  [AccessTypeEnum.reseller]: 'ManageAgent',
  [AccessTypeEnum.merchant]: 'ManageMerchant',
  [AccessTypeEnum.coc]: 'ManageCOC',
  [AccessTypeEnum.bank]: 'ManageBank',
};
const assistants: { readonly [Type in AppUserTypeEnum]?: AccountKindName } = {
  [AppUserTypeEnum.agentChanelASR]: 'ManageASR',
  [AppUserTypeEnum.agentASR]: 'ManageASR',
  [AppUserTypeEnum.merchantTerminal]: 'ManageTerminal',
  [AppUserTypeEnum.cocChanelASR]: 'ManageCOCUser',
  [AppUserTypeEnum.cocASR]: 'ManageCOCUser',
  [AppUserTypeEnum.bankChanelASR]: 'ManageBankASR',
  [AppUserTypeEnum.bankASR]: 'ManageBankASR',
};

/** The kind of the account at the phone; none for enterprises and trust accounts, which have no profile. */
export function ownKind(): AccountKind | undefined {
  const name = assistants[AppUserType] ?? ownKinds[accessType()];
  return name && accountKind(name);
}
