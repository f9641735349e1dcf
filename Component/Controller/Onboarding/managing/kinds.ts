import type { AccountKindName, EntityKind } from '@/core/account/accountKinds';
import type { RouteName } from '@/core/routes';
import type { TextKey } from '@/strings';

interface Managed {
  /** The title of the search; of the view and the editor too, unless they have their own. */
  title: TextKey;
  viewTitle?: TextKey;
  editTitle?: TextKey;
  saved: TextKey;
  countryLabel?: TextKey;
  stateLabel?: TextKey;
  editRoute: RouteName;
  /** Where an account is created below the one that was found. */
  childRoute?: RouteName;
}

const assistantSaved = 'ASRManagementScreenStrings.msg_ASRManagementScreen_assistant_updated_successfully';

const rows = {
  ManageAgent: {
    title: 'AgentManagementScreenStrings.lbl_AgentManagementScreen_agent_header',
    saved: 'AgentManagementScreenStrings.msg_AgentManagementScreen_agent_update_successfully',
    editRoute: 'AgentEdit',
    childRoute: 'ChildAgentCreation',
  },
  ManageASR: {
    title: 'ASRManagementScreenStrings.lbl_ASRManagementScreen_asr_creattion_header',
    saved: assistantSaved,
    editRoute: 'ASREdit',
  },
  ManageMerchant: {
    title: 'MerchantManagementScreenStrings.lbl_MerchantManagementScreen_merchant_header',
    saved: 'MerchantManagementScreenStrings.msg_MerchantManagementScreen_merchant_updated_successfully',
    editRoute: 'MerchantEdit',
    childRoute: 'ChildMerchantCreation',
  },
  ManageTerminal: {
    title: 'TerminalManagementScreenStrings.lbl_TerminalManagementScreen_asr_terminal_manage_header',
    editTitle: 'TerminalManagementScreenStrings.lbl_TerminalManagementScreen_asr_terminal_header',
    saved: 'TerminalManagementScreenStrings.msg_TerminalManagementScreen_terminal_update_successfully',
    editRoute: 'MerchantTerminalEdit',
  },
  ManageCOC: {
    title: 'COCManagementScreenStrings.lbl_COCManagementScreen_manage_cocuser',
    editTitle: 'COCManagementScreenStrings.lbl_COCManagementScreen_child_coc_header',
    saved: 'COCManagementScreenStrings.msg_COCManagementScreen_coc_update_successfully',
    editRoute: 'COCEdit',
  },
  ManageCOCUser: {
    title: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_manage_cocuser',
    editTitle: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_coc_userheader',
    saved: 'COCUserManagementScreenStrings.msg_COCUserManagementScreen_terminal_updated_successfully',
    editRoute: 'COCUserEdit',
  },
  ManageBank: {
    title: 'HomeStrings.lbl_HomeStrings_bank',
    saved: 'BankManagementScreenStrings.msg_BankManagementScreen_bank_update_successfully',
    editRoute: 'BankEdit',
    childRoute: 'ChildBankCreation',
  },
  ManageBankASR: {
    title: 'HomeStrings.lbl_HomeStrings_bank_asr',
    saved: assistantSaved,
    editRoute: 'BankASREdit',
  },
  ManageEnterprise: {
    title: 'EnterpriseOnboardingStrings.lbl_header',
    viewTitle: 'HomeStrings.lbl_HomeStrings_enterprise',
    editTitle: 'EnterpriseManagmentScreenStrings.lbl_header',
    saved: 'EnterpriseManagmentScreenStrings.msg_Enterprise_update_successfully',
    countryLabel: 'EnterpriseManagmentScreenStrings.lbl_Country',
    stateLabel: 'EnterpriseManagmentScreenStrings.lbl_State',
    editRoute: 'EnterpriseEdit',
  },
  ManageCustomer: {
    title: 'CustomerManagementScreenStrings.lbl_CustomerManagementScreen_Customer_header',
    viewTitle: 'MyAccount.lbl_MyAccountScreen_header',
    editTitle: 'MyAccount.lbl_MyAccountScreen_header',
    saved: 'CustomerManagementScreenStrings.msg_CustomerManagementScreen_customer_updated_successfully',
    countryLabel: 'CustomerOnboardingScreenStrings.lbl_Country',
    stateLabel: 'CustomerOnboardingScreenStrings.lbl_State',
    editRoute: 'CustomerEdit',
  },
} as const satisfies Record<AccountKindName, Managed>;

export type EntityEditRoute = (typeof rows)[EntityKind]['editRoute'];

/** How the screens word each kind of account, and where they lead. The texts read alike in English only. */
export const managed: { readonly [Kind in AccountKindName]: Managed & (typeof rows)[Kind] } = rows;
