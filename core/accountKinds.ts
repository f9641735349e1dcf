import {
  WALLET_TYPE_AGENT,
  WALLET_TYPE_BANK,
  WALLET_TYPE_COC,
  WALLET_TYPE_MERCHANT,
  WALLET_TYPE_SUBSCRIBER,
} from './config';
import { AccessTypeEnum, accessType } from './enums';
import {
  GetAgentPersonalInfoJSON,
  GetBankPersonalInfoJSON,
  GetCOCPersonalInfoJSON,
  GetMerchantPersonalInfoJSON,
  GetSubscriberpersonalInfoJSON,
} from './operations';
import { BRANCHNAME_KEY, MERCHANTNAME_KEY, RESELLERNAME_KEY } from './vocabulary';

/** What differs between the kinds of account that own a wallet on this platform. */
export interface OwnKind {
  /** The operation that fetches the own profile. */
  personalInfo: string;
  /** How QR codes name the wallet. */
  walletType: string;
  /** The stored column with the profile's name. */
  profileName: 'ProfileName' | 'TreeProfileName';
  /** The member of the general information with the name of the business; people have none. */
  accountName?: string;
  hasPockets: boolean;
}

const ownKinds: { readonly [Type in AccessTypeEnum]?: OwnKind } = {
  [AccessTypeEnum.subscriber]: {
    personalInfo: GetSubscriberpersonalInfoJSON.MethodName,
    walletType: WALLET_TYPE_SUBSCRIBER,
    profileName: 'ProfileName',
    hasPockets: true,
  },
  [AccessTypeEnum.reseller]: {
    personalInfo: GetAgentPersonalInfoJSON.MethodName,
    walletType: WALLET_TYPE_AGENT,
    profileName: 'TreeProfileName',
    accountName: RESELLERNAME_KEY,
    hasPockets: true,
  },
  [AccessTypeEnum.merchant]: {
    personalInfo: GetMerchantPersonalInfoJSON.MethodName,
    walletType: WALLET_TYPE_MERCHANT,
    profileName: 'TreeProfileName',
    accountName: MERCHANTNAME_KEY,
    hasPockets: true,
  },
  [AccessTypeEnum.coc]: {
    personalInfo: GetCOCPersonalInfoJSON.MethodName,
    walletType: WALLET_TYPE_COC,
    profileName: 'TreeProfileName',
    accountName: BRANCHNAME_KEY,
    hasPockets: false,
  },
  [AccessTypeEnum.bank]: {
    personalInfo: GetBankPersonalInfoJSON.MethodName,
    walletType: WALLET_TYPE_BANK,
    profileName: 'TreeProfileName',
    accountName: BRANCHNAME_KEY,
    hasPockets: false,
  },
};

/** The kind of account that this build serves; none for enterprises and trust accounts, which have no profile. */
export const ownKind = (): OwnKind | undefined => ownKinds[accessType()];
