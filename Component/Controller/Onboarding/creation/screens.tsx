import {
  assistant,
  type AssistantWording,
  child,
  customer,
  enterprise,
  type Parent,
  root,
  terminal,
} from './chains';
import { type CreationRow, EntityCreationWizard } from './EntityCreationWizard';
import { MenuEnum } from '@/core/enums';
import { getMapCodeList } from '@/core/wire/operations';

interface Below {
  MyAccountAgentInfo: Parent;
}
interface AgentOrBank {
  menuEnum: typeof MenuEnum.RootAgent | typeof MenuEnum.RootBank;
}

declare module '@/core/routes' {
  interface RouteParams {
    ChildAgentCreation: Below;
    ChildMerchantCreation: Below;
    ChildBankCreation: Below;
    COCCreation: Below;
    ASRCreation: Below;
    COCUserCreation: Below;
    BankASRCreation: Below;
    TerminalCreation: Below;
    RootAgentAndBankCreation: AgentOrBank;
  }
}

const screenOf =
  <Params,>(rowFor: (params: Params) => CreationRow) =>
  ({ params }: { params: Params }) => <EntityCreationWizard {...rowFor(params)} />;

const below = (rowFor: (parent: Parent) => CreationRow) =>
  screenOf(({ MyAccountAgentInfo }: Below) => rowFor(MyAccountAgentInfo));

// Accounts in a tree

const agentCreated = 'AgentManagementScreenStrings.msg_AgentManagementScreen_agent_created_successfully';
const merchantCreated =
  'MerchantManagementScreenStrings.msg_MerchantManagementScreen_merchant_created_successfully';

export const ChildAgentCreation = below((parent) => ({
  ...child('ManageAgent', 'Agent', parent),
  title: 'AgentManagementScreenStrings.lbl_AgentManagementScreen_child_agent_header',
  created: agentCreated,
}));

export const ChildMerchantCreation = below((parent) => ({
  ...child('ManageMerchant', 'Merchant', parent),
  title: 'MerchantManagementScreenStrings.lbl_MerchantManagementScreen_child_merchant_header',
  created: merchantCreated,
}));

export const COCCreation = below((parent) => ({
  ...child('ManageCOC', 'COC', parent),
  title: 'COCManagementScreenStrings.lbl_COCManagementScreen_child_coc_header',
  created: 'COCManagementScreenStrings.msg_COCManagementScreen_coc_created_successfully',
}));

export const ChildBankCreation = below((parent) => ({
  ...child('ManageBank', 'COC', parent),
  title: 'HomeStrings.lbl_HomeStrings_bank',
  created: 'BankManagementScreenStrings.msg_BankManagementScreen_bank_created_successfully',
}));

export const RootMerchantCreation = screenOf(() => ({
  ...root('ManageMerchant', 'Merchant'),
  title: 'MerchantManagementScreenStrings.lbl_MerchantManagementScreen_root_merchant_header',
  created: merchantCreated,
}));

export const RootAgentAndBankCreation = screenOf(({ menuEnum }: AgentOrBank) =>
  menuEnum === MenuEnum.RootBank
    ? {
        ...root('ManageBank', 'Agent'),
        title: 'BankManagmentScreenStrings.lbl_root_header',
        created: 'BankManagmentScreenStrings.msg_bank_created_successfully',
      }
    : {
        ...root('ManageAgent', 'Agent'),
        title: 'AgentManagementScreenStrings.lbl_AgentManagementScreen_root_agent_header',
        created: agentCreated,
      },
);

// Accounts that act for their creator

const assistantCreated = 'ASRManagementScreenStrings.msg_ASRManagementScreen_assistant_created_successfully';
const ofAssistants: AssistantWording = {
  role: {
    label: 'ASRManagementScreenStrings.lbl_ASRManagementScreen_assistantrole',
    missing: 'ASRManagementScreenStrings.msg_ASRManagementScreen_select_assistant_role',
  },
  accountType: {
    label: 'ASRManagementScreenStrings.lbl_ASRManagementScreen_accountType',
    missing: 'ASRManagementScreenStrings.msg_ASRManagementScreen_select_account_type',
  },
};
const ofUsers: AssistantWording = {
  role: {
    label: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_assistantrole',
    missing: 'COCUserManagementScreenStrings.msg_COCUserManagementScreen_select_user_role',
  },
  accountType: {
    label: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_accountType',
    missing: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_accountType',
  },
};

export const ASRCreation = below((parent) => ({
  ...assistant('ManageASR', ofAssistants, parent),
  except: { [getMapCodeList.MethodName]: 'warningOnly' },
  title: 'ASRManagementScreenStrings.lbl_ASRManagementScreen_asr_creattion_header',
  created: assistantCreated,
}));

export const BankASRCreation = below((parent) => ({
  ...assistant('ManageBankASR', ofAssistants, parent),
  title: 'HomeStrings.lbl_HomeStrings_bank_asr',
  created: assistantCreated,
}));

export const COCUserCreation = below((parent) => ({
  ...assistant('ManageCOCUser', ofUsers, parent),
  title: 'COCUserManagementScreenStrings.lbl_COCUserManagementScreen_coc_userheader',
  created: 'COCUserManagementScreenStrings.msg_COCUserManagementScreen_terminal_created_successfully',
}));

export const TerminalCreation = below((parent) => ({
  ...terminal(parent),
  title: 'TerminalManagementScreenStrings.lbl_TerminalManagementScreen_asr_terminal_header',
  created: 'TerminalManagementScreenStrings.msg_TerminalManagementScreen_terminal_created_successfully',
}));

// Accounts outside the trees

export const CustomerOnboarding = screenOf(() => ({
  ...customer(),
  title: 'CustomerOnboardingScreenStrings.lbl_header',
  created: 'CustomerOnboardingScreenStrings.msg_customer_created_successfully',
}));

export const EnterpriseOnboarding = screenOf(() => ({
  ...enterprise(),
  title: 'EnterpriseOnboardingStrings.lbl_header',
  created: 'EnterpriseOnboardingStrings.msg_Enterprise_created_successfully',
}));
