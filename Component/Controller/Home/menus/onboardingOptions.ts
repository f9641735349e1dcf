import type { CreationRoute, Destination } from './destinations';
import type { EntityKind } from '@/core/account/accountKinds';
import { MenuEnum } from '@/core/enums';
import type { TextKey } from '@/strings';

/** Where something in a menu leads: to a screen, to one that makes an account below one's own, or to options. */
export type Lead = Destination | { readonly below: CreationRoute } | Options;
export type Options = { readonly [Name in Option]?: Lead };

type Option = keyof typeof optionTexts;
export const optionTexts = {
  create: 'HomeStrings.lbl_HomeStrings_create',
  manage: 'HomeStrings.lbl_HomeStrings_manage',
  root: 'HomeStrings.lbl_HomeStrings_root',
  child: 'HomeStrings.lbl_HomeStrings_child',
} as const satisfies Record<string, TextKey>;
export const isOption = (name: string): name is Option => Object.hasOwn(optionTexts, name);

const find = (menuEnum: EntityKind, isFromCreation = false): Destination => ({
  route: 'SearchOnboardingUser',
  params: { menuEnum, isFromCreation },
});

const { RootAgent, RootBank } = MenuEnum;

/**
 * What people can do with accounts of each kind. Those who look after whole trees start one, or search for the
 * parent; the others create below themselves.
 */
export const onboarding = {
  customers: {
    create: { route: 'CustomerOnboarding' },
    manage: { route: 'CustomerManagement', params: { isFromCreation: false } },
  },
  enterprises: { create: { route: 'EnterpriseOnboarding' }, manage: find('ManageEnterprise') },

  agentTrees: {
    create: {
      root: { route: 'RootAgentAndBankCreation', params: { menuEnum: RootAgent } },
      child: find('ManageAgent', true),
    },
    manage: find('ManageAgent'),
  },
  merchantTrees: {
    create: { root: { route: 'RootMerchantCreation' }, child: find('ManageMerchant', true) },
    manage: find('ManageMerchant'),
  },
  bankTrees: {
    create: {
      root: { route: 'RootAgentAndBankCreation', params: { menuEnum: RootBank } },
      child: find('ManageBank', true),
    },
    manage: find('ManageBank'),
  },

  agents: { create: { below: 'ChildAgentCreation' }, manage: find('ManageAgent') },
  agentAssistants: { create: { below: 'ASRCreation' }, manage: find('ManageASR') },
  merchants: { create: { below: 'ChildMerchantCreation' }, manage: find('ManageMerchant') },
  terminals: { create: { below: 'TerminalCreation' }, manage: find('ManageTerminal') },
  branchPoints: { create: { below: 'COCCreation' }, manage: find('ManageCOC') },
  branchUsers: { create: { below: 'COCUserCreation' }, manage: find('ManageCOCUser') },
  banks: { create: { below: 'ChildBankCreation' }, manage: find('ManageBank') },
  bankAssistants: { create: { below: 'BankASRCreation' }, manage: find('ManageBankASR') },
} as const satisfies Record<string, Options>;
