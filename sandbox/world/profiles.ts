import type { Reply } from '../operation.ts';
import { kinds, type People, type Person, type UserType } from './people.ts';

/** How each kind of account calls its own number and what its forms asked for. */
const names: { readonly [Type in UserType]: readonly [id: string, info: string] } = {
  '1': ['ResellerID', 'ResellerInfo'],
  '2': ['SubscriberID', 'SubscriberInfo'],
  '3': ['MerchantID', 'MerchantInfo'],
  '4': ['BranchID', 'BranchInfo'],
  '5': ['EnterpriseID', 'AccountInfo'],
  '6': ['BranchID', 'BranchInfo'],
};

/** What the platform tells about an account. */
export function profileOf(person: Person, people: People): Reply {
  const { userType, account, level, profile } = { level: undefined, ...kinds[person.kind] };
  const [id, info] = names[userType];
  const all = Object.values(people);
  const above = all.find(({ phone }) => phone === person.parent);
  const top = topOf(person, all).id;
  const hasChildren = all.some(({ kind, parent }) => kind === 'childWallet' && parent === person.phone);
  return {
    [id]: person.id,
    AccountType: account,
    WalletID: person.phone,
    WalletUserID: person.id,
    WalletUniqueID: `W${person.id}`,
    WalletAccountID: `A${person.id}`,
    ClabeNumber: null,
    IsActive: '1',
    KycStatus: person.kycStatus,
    Balance: person.balance,
    AllowAccess: [],
    SystemModuleID: [],
    // Customers get a list here, as the platform has it for them.
    GeneralInfo: userType === '2' ? [person.general] : { '0': person.general },
    [info]: person.categories,
    ...(level
      ? {
          TreeID: userType,
          TreeName: 'Port Amara',
          TreeLevel: String(level[1]),
          TreeNodeLevel: String(level[0]),
          TreeNodeName: `Level ${level[0]}`,
          TreeProfileID: profile[0],
          TreeProfileName: profile[1],
        }
      : { ProfileID: profile[0], ProfileName: profile[1] }),
    ...(userType === '1' && {
      ResellerAccountID: person.id,
      ParentResellerID: above?.id ?? '',
      RootResellerID: top,
    }),
    ...(id === 'BranchID' && { RootBranchID: top }),
    ...(account !== 'P' && level && { AssistantRole: '2', AssistantRoleName: 'Both' }),
    ...(userType === '2' && { ChildWallet: hasChildren ? '1' : '0' }),
    ...(person.services && { ServiceInfo: person.services }),
  };
}

function topOf(person: Person, all: readonly Person[]): Person {
  const above = all.find(({ phone }) => phone === person.parent);
  return above ? topOf(above, all) : person;
}
