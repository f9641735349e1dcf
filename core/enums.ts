/*
 * Holds the fixed codes that the app compares and looks up, mostly as constant objects paired with
 * a union type of the same name, so that one import serves both as value and as type. The
 * configured access type is matched against its codes and then picks a display name. The kind of
 * account picks a list of internal services from a table. Nothing here changes at run time.
 */
import { AccessType } from './config';
import { strings, type TextKey } from '@/strings';

/**
 * Turns a constant object into the union of its values: { flexi: '0', fix: '1' } gives '0' | '1'.
 * This needs the "as const" on each object, since without it the values would widen to string or
 * number and any text or number would pass.
 */
type ValueOf<Table> = Table[keyof Table];

/**
 * Apart from none, the codes are digits kept as strings. accessType compares them with ===, so a
 * configured value that equals none of them ends as 'none' instead of failing.
 */
export const AccessTypeEnum = {
  none: 'none',
  trustAccount: '0',
  reseller: '1',
  subscriber: '2',
  merchant: '3',
  coc: '4',
  enterprise: '5',
  bank: '6',
} as const;
export type AccessTypeEnum = ValueOf<typeof AccessTypeEnum>;

/** Whom this build serves. */
export const accessType = (): AccessTypeEnum =>
  Object.values(AccessTypeEnum).find((type) => type === AccessType) ?? AccessTypeEnum.none;

/**
 * The question mark makes entries optional, so a new access type compiles without one. Those left
 * out here, such as enterprise, get the subscriber's name from accessTypeName.
 */
const accessTypeNames: { readonly [Type in AccessTypeEnum]?: TextKey } = {
  [AccessTypeEnum.reseller]: 'globalStrings.lbl_global_agent',
  [AccessTypeEnum.merchant]: 'globalStrings.lbl_global_merchant',
  [AccessTypeEnum.coc]: 'globalStrings.lbl_global_coc',
  [AccessTypeEnum.bank]: 'globalStrings.lbl_global_bank',
};

/**
 * Looks the text up on each call, not once at load. A configured '3' gives the merchant's name; an
 * unknown value becomes 'none', has no entry and gives the subscriber's.
 */
export const accessTypeName = (): string =>
  strings(accessTypeNames[accessType()] ?? 'globalStrings.lbl_global_subscriber');

/** What the account at the phone is in its hierarchy: "Chanel" has accounts below it, "ASR" is an assistant. */
export const AppUserTypeEnum = {
  none: 0,
  subscriber: 1,
  agentChanel: 2,
  agentChanelASR: 3,
  agent: 4,
  agentASR: 5,
  merchantTop: 6,
  merchantTopLast: 7,
  merchantChanel: 8,
  merchant: 9,
  merchantTerminal: 10,
  cocChanel: 11,
  cocChanelASR: 12,
  coc: 13,
  cocASR: 14,
  bankChanel: 15,
  bankChanelASR: 16,
  bank: 17,
  bankASR: 18,
  enterprise: 19,
  enterpriseCollection: 20,
  enterpriseDisbursement: 21,
} as const;
export type AppUserTypeEnum = ValueOf<typeof AppUserTypeEnum>;

/**
 * These codes are numbers, and none is 0, which tests as false. The codes none, selfTransfer and
 * prefund stand in no list of internalServices.
 */
export const InternalModuleEnum = {
  none: 0,
  cashIn: 1,
  agentTransfer: 2,
  withdrawal: 3,
  businessPayment: 4,
  walletTopup: 5,
  p2pTransfer: 6,
  cashOut: 7,
  merchantPayment: 8,
  merchantTransfer: 9,
  merchantSettlement: 10,
  branchTransfer: 11,
  selfTransfer: 12,
  e2ePayment: 13,
  disbursement: 14,
  bankTransfer: 15,
  prefund: 16,
  tokenRedeem: 17,
} as const;
export type InternalModuleEnum = ValueOf<typeof InternalModuleEnum>;

/**
 * Short local names keep the table below readable; its keys and entries are still the numbers of
 * the two enums.
 */
const user = AppUserTypeEnum;
const { cashIn, cashOut, withdrawal, walletTopup, tokenRedeem, p2pTransfer, businessPayment } =
  InternalModuleEnum;
const { merchantPayment, merchantTransfer, merchantSettlement } = InternalModuleEnum;
const { agentTransfer, branchTransfer, bankTransfer, e2ePayment, disbursement } = InternalModuleEnum;

/**
 * The mapped type demands a row for each kind of account, so a new kind doesn't compile until it
 * has one, and a lookup with a valid kind always finds a list. The order within a row matters,
 * because it is the order of display. An assistant's row is that of its superior without
 * walletTopup and without the transfer to other agents, branches or banks. For example,
 * agentChanel has seven services and agentChanelASR five. Callers receive the table's own array,
 * so copy it before sorting.
 */
const internalServices: { readonly [Type in AppUserTypeEnum]: readonly InternalModuleEnum[] } = {
  [user.none]: [],
  [user.subscriber]: [cashOut, p2pTransfer, merchantPayment, businessPayment],
  [user.agentChanel]: [
    cashIn,
    agentTransfer,
    withdrawal,
    businessPayment,
    walletTopup,
    tokenRedeem,
    p2pTransfer,
  ],
  [user.agent]: [cashIn, agentTransfer, withdrawal, businessPayment, walletTopup, tokenRedeem, p2pTransfer],
  [user.agentChanelASR]: [cashIn, withdrawal, businessPayment, tokenRedeem, p2pTransfer],
  [user.agentASR]: [cashIn, withdrawal, businessPayment, tokenRedeem, p2pTransfer],
  [user.merchantTop]: [merchantPayment, merchantTransfer, merchantSettlement, businessPayment],
  [user.merchantTopLast]: [merchantPayment, merchantTransfer, merchantSettlement, businessPayment],
  [user.merchantChanel]: [merchantPayment, merchantSettlement, businessPayment],
  [user.merchant]: [merchantPayment, merchantSettlement],
  [user.merchantTerminal]: [merchantPayment],
  [user.cocChanel]: [cashIn, branchTransfer, withdrawal, walletTopup, tokenRedeem, p2pTransfer],
  [user.coc]: [cashIn, withdrawal, walletTopup, tokenRedeem, p2pTransfer],
  [user.cocChanelASR]: [cashIn, withdrawal, tokenRedeem, p2pTransfer],
  [user.cocASR]: [cashIn, withdrawal, tokenRedeem, p2pTransfer],
  [user.bankChanel]: [cashIn, withdrawal, walletTopup],
  [user.bank]: [cashIn, bankTransfer, withdrawal, walletTopup],
  [user.bankChanelASR]: [cashIn, withdrawal],
  [user.bankASR]: [cashIn, withdrawal],
  [user.enterprise]: [withdrawal, e2ePayment, disbursement],
  [user.enterpriseCollection]: [withdrawal],
  [user.enterpriseDisbursement]: [withdrawal, e2ePayment, disbursement],
};

/** The internal services offered to a kind of account, in the order in which they are shown. */
export const internalServiceOrder = (type: AppUserTypeEnum): readonly InternalModuleEnum[] =>
  internalServices[type];

/**
 * Here 0 is a real entry, SendMoney, and not a none. A plain truth test would drop it, so compare
 * with the constant.
 */
export const InternalTransactionMenuEnm = {
  SendMoney: 0,
  SendMoneyNonReg: 1,
  SendMoneyReg: 2,
  ReceiveMoney: 3,
} as const;
export type InternalTransactionMenuEnm = ValueOf<typeof InternalTransactionMenuEnm>;

export const ProductServiceTypeEnum = { internal: '0', external: '1', goodsnSells: '2' } as const;
export type ProductServiceTypeEnum = ValueOf<typeof ProductServiceTypeEnum>;

/**
 * Both codes are non-empty strings and thus test as true, so if (type) can't tell flexi from fix.
 * The compiler also accepts these values where a ProductServiceTypeEnum is expected, since '0' and
 * '1' belong to both unions.
 */
export const ProductTypeEnum = { flexi: '0', fix: '1' } as const;
export type ProductTypeEnum = ValueOf<typeof ProductTypeEnum>;

/**
 * Unlike in InternalModuleEnum, none is the string '0' and tests as true. The codes of the two
 * enums overlap in digits but not in type: '1' is topup here, while the number 1 is cashIn there.
 */
export const ExternalSystemModuleEnum = {
  none: '0',
  topup: '1',
  billpay: '2',
  voucher: '3',
  wallet: '4',
  remittance: '5',
} as const;
export type ExternalSystemModuleEnum = ValueOf<typeof ExternalSystemModuleEnum>;

/**
 * The leading zeros are part of the code. Number('002') is 2, which matches no entry, so keep
 * these as strings all the way.
 */
export const TerminalTypeEnum = {
  none: '000',
  web: '001',
  mobileAndroid: '002',
  ussd: '003',
  pos: '004',
  sms: '005',
  smartWatch: '006',
  fingerPrint: '007',
  qrCode: '008',
  chipnPin: '009',
  nfc: '010',
  mobileIOS: '011',
  api: '012',
} as const;
export type TerminalTypeEnum = ValueOf<typeof TerminalTypeEnum>;

/**
 * The codes begin at '1' and there is no entry for an unknown stage.
 */
export const GetCurrentStageForNFCEnum = {
  registered: '1',
  available: '2',
  activated: '3',
  issued: '4',
} as const;
export type GetCurrentStageForNFCEnum = ValueOf<typeof GetCurrentStageForNFCEnum>;

/** What an assistant may do, and its name. */
export const AssistantRoleEnum = {
  '0': 'globalStrings.lbl_global_managemnet',
  '1': 'globalStrings.lbl_global_transaction',
  '2': 'globalStrings.lbl_global_both',
} as const satisfies Record<string, TextKey>;

/** The kinds of account below an agent, a branch point or a bank, and their names. */
export const AccountTypeEnum = {
  '1': 'ASRManagementScreenStrings.lbl_ASRManagementScreen_assistant',
  '2': 'ASRManagementScreenStrings.lbl_ASRManagementScreen_user',
} as const satisfies Record<string, TextKey>;

/** The groups and entries of the home menu, and the kinds of user that the onboarding screens handle. */
export const MenuEnum = {
  None: 'None',
  MerchantServices: 'MerchantServices',
  TopUpAndBillPay: 'TopUp & BillPay',
  CustomerService: 'Customer Service',
  OtherService: 'Other Service',
  GoodService: 'GoodServiceKey',
  VoucherRedeem: 'VoucherRedeem',
  TopUp: 'TopUp',
  BillPay: 'BillPay',
  PinSell: 'PinSell',
  MyLoan: 'MyLoan',
  RequestMoney: 'RequestMoney',
  CustomerOnBoarding: 'CustomerOnBoarding',
  CreateCustomer: 'CreateCustomer',
  ManageCustomer: 'ManageCustomer',
  AgentOnBoarding: 'AgentOnBoarding',
  ASROnBoarding: 'ASROnBoarding',
  CreateAgent: 'CreateAgent',
  ManageAgent: 'ManageAgent',
  RootAgent: 'RootAgent',
  ChildAgent: 'ChildAgent',
  CreateASR: 'CreateASR',
  ManageASR: 'ManageASR',
  MerchantOnBoarding: 'MerchantOnBoarding',
  MerchantTerminalOnBoarding: 'MerchantTerminalOnBoarding',
  CreateTerminal: 'CreateTerminal',
  ManageTerminal: 'ManageTerminal',
  CreateMerchant: 'CreateMerchant',
  ManageMerchant: 'ManageMerchant',
  RootMerchant: 'RootMerchant',
  ChildMerchant: 'ChildMerchant',
  EnterpriseOnBoarding: 'EnterpriseOnBoarding',
  ManageEnterprise: 'ManageEnterprise',
  BankOnBoarding: 'BankOnBoarding',
  ManageBank: 'ManageBank',
  RootBank: 'RootBank',
  ChildBank: 'ChildBank',
  COCOnBoarding: 'COCOnBoarding',
  COCUserOnBoarding: 'COCUserOnBoarding',
  CreateCOCUser: 'CreateCOCUser',
  ManageCOCUser: 'ManageCOCUser',
  ManageCOC: 'ManageCOC',
  BankASROnBoarding: 'BankASROnBoarding',
  ManageBankASR: 'ManageBankASR',
  Locator: 'Locator',
  CardIssue: 'CardIssue',
  RedeemToken: 'RedeemToken',
} as const;
/**
 * The union holds values, not keys, and a few differ: 'GoodServiceKey' is a MenuEnum,
 * 'GoodService' is not. Go through the constant instead of writing the text.
 */
export type MenuEnum = ValueOf<typeof MenuEnum>;
