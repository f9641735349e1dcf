import { type Audience, isFor, type Me, whoAmI } from './audience';
import type { Destination } from './destinations';
import { type Lead, onboarding } from './onboardingOptions';
import { shopOf, type StoredService } from './shops';
import { setAppUserType } from '@/core/account/session';
import { appUserType } from '@/core/account/userType';
import { conditionForQuorelDeployment, isOn } from '@/core/config';
import {
  getModuleIDInfoForTopupBillpay,
  getServiceMenuInfoForGoodSell,
  getServiceMenuInfoForPinSell,
  getServiceMenuInfoForTopupBillpay,
} from '@/core/data/database';
import { AccessTypeEnum, AppUserTypeEnum, ExternalSystemModuleEnum } from '@/core/enums';
import type { TextKey } from '@/strings';
import type { Label } from '@/widgets/text';

export interface ServiceMenuItem {
  readonly name: Label;
  readonly icon: string;
  readonly opens: Lead | (() => Destination);
}

export interface MenuGroup {
  readonly name: TextKey;
  readonly items: readonly ServiceMenuItem[];
}

/** An entry of the app's own, or one for each service that the platform's catalogue offers. */
type Row = Audience & (ServiceMenuItem | { readonly services: (me: Me) => readonly StoredService[] });

const { reseller, subscriber, merchant, coc, bank } = AccessTypeEnum;
const user = AppUserTypeEnum;
const { topup, billpay, voucher } = ExternalSystemModuleEnum;

const groups: readonly (Audience & { name: TextKey; rows: readonly Row[] })[] = [
  {
    name: 'HomeStrings.lbl_topupbillpay',
    rows: [
      {
        services: ({ allowed }) =>
          allowed
            ? [topup, billpay]
                .filter((module) => allowed.includes(module))
                .flatMap(getModuleIDInfoForTopupBillpay)
            : getServiceMenuInfoForTopupBillpay(),
      },
    ],
  },
  {
    name: 'HomeStrings.lbl_otherservices',
    rows: [
      {
        when: () => isOn('LOANS'),
        name: 'MyLoanStrings.lbl_MyLoan',
        icon: 'loan',
        opens: { route: 'MyLoanHome' },
      },
      { when: ({ allowed }) => allowed?.includes(voucher) ?? true, services: getServiceMenuInfoForPinSell },
      { when: ({ app }) => app !== merchant, services: getServiceMenuInfoForGoodSell },
      {
        apps: [coc, reseller],
        name: 'getMoneyString.lbl_getMoney_redeem_token',
        icon: 'redeem-token',
        opens: { route: 'RedeemTokenScreen' },
      },
      {
        when: ({ hasNfc }) => hasNfc && isOn('NFC_CARDISSUE'),
        name: 'HomeStrings.lbl_HomeStrings_cardissue',
        icon: 'card-issue',
        opens: { route: 'NFCCardIssue' },
      },
      {
        apps: [reseller, subscriber],
        name: 'agentLocatorStrings.lbl_title_header',
        icon: 'n-icon-ic_add_location_24px',
        opens: { route: 'Agentlocator' },
      },
    ],
  },
  {
    name: 'HomeStrings.lbl_Merchant_Service',
    when: ({ app, user: type }) =>
      type === user.merchantTerminal || (app === merchant && conditionForQuorelDeployment()),
    rows: [
      {
        when: () => getServiceMenuInfoForGoodSell().length > 0,
        name: 'HomeStrings.lbl_VoucherRedeem',
        icon: 'goods-service',
        opens: { route: 'AskGoodsVoucher' },
      },
      {
        name: 'HomeStrings.lbl_req_money',
        icon: 'withdraw',
        opens: { route: 'RequestMoneyDetailsScreen', params: { isFromRequestMoneyScreen: true } },
      },
    ],
  },
  {
    name: 'HomeStrings.lbl_HomeStrings_user_services',
    rows: [
      // Accounts below one's own …
      {
        users: [user.merchantTop, user.merchantChanel],
        name: 'HomeStrings.lbl_HomeStrings_merchant',
        icon: 'merchant',
        opens: onboarding.merchants,
      },
      {
        users: [user.merchant, user.merchantTopLast],
        name: 'HomeStrings.lbl_HomeStrings_terminal',
        icon: 'terminal',
        opens: onboarding.terminals,
      },
      {
        users: [user.cocChanel],
        name: 'HomeStrings.lbl_HomeStrings_coc',
        icon: 'branch-point',
        opens: onboarding.branchPoints,
      },
      {
        users: [user.cocChanel, user.coc],
        name: 'HomeStrings.lbl_HomeStrings_coc_branch_user',
        icon: 'assistant',
        opens: onboarding.branchUsers,
      },
      {
        users: [user.bankChanel],
        name: 'HomeStrings.lbl_HomeStrings_bank',
        icon: 'bank',
        opens: onboarding.banks,
      },
      {
        users: [user.bankChanel, user.bank],
        name: 'HomeStrings.lbl_HomeStrings_bank_asr',
        icon: 'assistant',
        opens: onboarding.bankAssistants,
      },
      // … and those of other trees.
      {
        apps: [coc, bank],
        name: 'HomeStrings.lbl_HomeStrings_agent',
        icon: 'agent',
        opens: onboarding.agentTrees,
      },
      {
        apps: [coc, bank, reseller],
        name: 'HomeStrings.Customer_Onboarding',
        icon: 'customer',
        opens: onboarding.customers,
      },
      {
        users: [user.agentChanel, user.agentChanelASR],
        name: 'HomeStrings.lbl_HomeStrings_agent',
        icon: 'agent',
        opens: onboarding.agents,
      },
      {
        users: [user.agentChanel, user.agent],
        name: 'HomeStrings.lbl_HomeStrings_asr',
        icon: 'assistant',
        opens: onboarding.agentAssistants,
      },
      {
        apps: [coc, bank],
        name: 'HomeStrings.lbl_HomeStrings_merchant',
        icon: 'merchant',
        opens: onboarding.merchantTrees,
      },
      {
        apps: [coc, bank],
        name: 'HomeStrings.lbl_HomeStrings_enterprise',
        icon: 'enterprise',
        opens: onboarding.enterprises,
      },
      {
        apps: [coc],
        name: 'HomeStrings.lbl_HomeStrings_bank',
        icon: 'bank',
        opens: onboarding.bankTrees,
      },
    ],
  },
];

const itemOf = (service: StoredService): ServiceMenuItem => ({
  name: { text: service.sysSerName },
  icon: service.ServiceImage,
  opens: () => shopOf(service),
});

/** What the user at the phone can do. It is settled first what kind of user that is, for other screens too. */
export function openServiceMenu(): MenuGroup[] {
  setAppUserType(appUserType());
  const me = whoAmI();
  return groups
    .filter((group) => isFor(group, me))
    .map(({ name, rows }) => ({
      name,
      items: rows
        .filter((row) => isFor(row, me))
        .flatMap((row) => ('services' in row ? row.services(me).map(itemOf) : row)),
    }))
    .filter(({ items }) => items.length > 0);
}
