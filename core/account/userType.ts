import { get_PersonalInfo } from '@/core/data/database';
import { accessType, AccessTypeEnum, AppUserTypeEnum } from '@/core/enums';
import { PRIMARY, SECONDARY, USER } from '@/core/wire/vocabulary';

const user = AppUserTypeEnum;

/** The owner of an account and the owner's assistants, each with levels of the tree below them and at the lowest. */
interface Family {
  owner: readonly [above: AppUserTypeEnum, lowest: AppUserTypeEnum];
  assistant: readonly [above: AppUserTypeEnum, lowest: AppUserTypeEnum];
}

const families: { readonly [Type in AccessTypeEnum]?: Family } = {
  [AccessTypeEnum.reseller]: {
    owner: [user.agentChanel, user.agent],
    assistant: [user.agentChanelASR, user.agentASR],
  },
  [AccessTypeEnum.merchant]: {
    owner: [user.merchantChanel, user.merchant],
    assistant: [user.none, user.merchantTerminal],
  },
  [AccessTypeEnum.coc]: {
    owner: [user.cocChanel, user.coc],
    assistant: [user.cocChanelASR, user.cocASR],
  },
  [AccessTypeEnum.bank]: {
    owner: [user.bankChanel, user.bank],
    assistant: [user.bankChanelASR, user.bankASR],
  },
};

/** Merchants at the top of their tree have more to say than the others. */
const topMerchants: Family['owner'] = [user.merchantTop, user.merchantTopLast];

const roles: { readonly [accountType: string]: keyof Family } = {
  [PRIMARY]: 'owner',
  [SECONDARY]: 'assistant',
  [USER]: 'assistant',
};

/** What the account at the phone is in its hierarchy, by the stored profile. The platform never says it directly. */
export function appUserType(): AppUserTypeEnum {
  const [profile] = get_PersonalInfo();
  if (!profile) return user.none;
  const type = accessType();
  if (type === AccessTypeEnum.subscriber) return user.subscriber;
  const role = roles[profile.AccountType];
  const own = Number(profile.TreeNodeLevel);
  const deepest = Number(profile.TreeLevel);
  if (!role || !(deepest >= own)) return user.none;
  const isTopMerchant = type === AccessTypeEnum.merchant && role === 'owner' && own === 1;
  const [above, lowest] = (isTopMerchant ? topMerchants : families[type]?.[role]) ?? [user.none, user.none];
  return deepest > own ? above : lowest;
}
