/*
 * Connects every route name except the drawer's with the React component that is shown for it. The
 * mapped type takes its keys from RouteName, so the compiler compares the table with the list of
 * routes in both directions, and it checks each component against the props of its own route. A
 * value is a function rather than a component: whoever looks up a name must call the result to get
 * something to render. Nothing here holds state or opens a screen; the imports above supply the
 * components and the table only hands them out.
 */
import type { ComponentType } from 'react';

import { KYCDetailsScreen } from '@/Component/Controller/AccountAccess/activation/KYCDetailsScreen';
import { MPINPasswordScreen } from '@/Component/Controller/AccountAccess/activation/MPINPasswordScreen';
import { OTPScreen } from '@/Component/Controller/AccountAccess/activation/OTPScreen';
import { SecurityQuestions } from '@/Component/Controller/AccountAccess/activation/SecurityQuestions';
import { LoginScreen } from '@/Component/Controller/AccountAccess/login/LoginScreen';
import { SplashScreen } from '@/Component/Controller/AccountAccess/login/SplashScreen';
import { PasswordPolicyScreen } from '@/Component/Controller/AccountAccess/PasswordPolicyScreen';
import { ChangeMPinScreen } from '@/Component/Controller/AccountAccess/recovery/ChangeMPinScreen';
import { ChangePassword } from '@/Component/Controller/AccountAccess/recovery/ChangePassword';
import { ForgotPasswordScreen } from '@/Component/Controller/AccountAccess/recovery/ForgotPasswordScreen';
import { ForgotPasswordSecurityQuestionScreen } from '@/Component/Controller/AccountAccess/recovery/ForgotPasswordSecurityQuestionScreen';
import { ResetLoginPasswordScreen } from '@/Component/Controller/AccountAccess/recovery/ResetLoginPasswordScreen';
import { ResetMPinOTPScreen } from '@/Component/Controller/AccountAccess/recovery/ResetMPinOTPScreen';
import { ResetMpinScreen } from '@/Component/Controller/AccountAccess/recovery/ResetMpinScreen';
import { ResetMpinSecurityQuestion } from '@/Component/Controller/AccountAccess/recovery/ResetMpinSecurityQuestion';
import { ResetOTPScreen } from '@/Component/Controller/AccountAccess/recovery/ResetOTPScreen';
import { ReSetSecurityQuestions } from '@/Component/Controller/AccountAccess/recovery/ReSetSecurityQuestions';
import {
  MerchantSelfsignup,
  SelfSignup,
  SelfSignUp_Bangla_OCR,
} from '@/Component/Controller/AccountAccess/registration/screens';
import { ChildWalletDetailView } from '@/Component/Controller/ChildWallet/ChildWalletDetailView';
import { ChildWalletLoadMoneyScreen } from '@/Component/Controller/ChildWallet/ChildWalletLoadMoneyScreen';
import { ChildWalletScreen } from '@/Component/Controller/ChildWallet/ChildWalletScreen';
import { ChildWalletConfirm } from '@/Component/Controller/ChildWallet/wizard/ChildWalletConfirm';
import { ChildWalletCreation, ChildWalletEdit } from '@/Component/Controller/ChildWallet/wizard/screens';
import { Barcode } from '@/Component/Controller/CustomQRScan/Barcode';
import { BalanceCheckScreen } from '@/Component/Controller/Home/BalanceCheck';
import { HomeScreen } from '@/Component/Controller/Home/HomeScreen';
import { Agentlocator } from '@/Component/Controller/Home/locator/Agentlocator';
import { HelpLineInfoScreen } from '@/Component/Controller/Home/pages/HelpLineInfoScreen';
import { HelpLineWebScreen } from '@/Component/Controller/Home/pages/HelpLineWebScreen';
import { LanguageScreen } from '@/Component/Controller/Home/pages/LanguageScreen';
import { ManageProfileScreen } from '@/Component/Controller/Home/pages/ManageProfileScreen';
import { MyQRCode } from '@/Component/Controller/Home/pages/MyQRCode';
import { QRCodeAddAmountScreen } from '@/Component/Controller/Home/pages/QRCodeAddAmountScreen';
import { SettingScreen } from '@/Component/Controller/Home/pages/SettingScreen';
import { SharewithFriendsScreen } from '@/Component/Controller/Home/pages/SharewithFriendsScreen';
import { TabActiveScreen } from '@/Component/Controller/Home/TabActiveScreen';
import { MyLoanDetail } from '@/Component/Controller/Loans/MyLoanDetail';
import { MyLoanHome } from '@/Component/Controller/Loans/MyLoanHome';
import { RePayLoan } from '@/Component/Controller/Loans/RePayLoan';
import { RequestLoan } from '@/Component/Controller/Loans/RequestLoan';
import { NFCCardIssue } from '@/Component/Controller/NFC/NFCCardIssue';
import { NFCPreActivation } from '@/Component/Controller/NFC/NFCPreActivation';
import { PreActivationScreen } from '@/Component/Controller/NFC/PreActivationScreen';
import { TapNFCForTransaction } from '@/Component/Controller/NFC/TapNFCForTransaction';
import {
  ASRCreation,
  BankASRCreation,
  ChildAgentCreation,
  ChildBankCreation,
  ChildMerchantCreation,
  COCCreation,
  COCUserCreation,
  CustomerOnboarding,
  EnterpriseOnboarding,
  RootAgentAndBankCreation,
  RootMerchantCreation,
  TerminalCreation,
} from '@/Component/Controller/Onboarding/creation/screens';
import {
  AgentEdit,
  ASREdit,
  BankASREdit,
  BankEdit,
  COCEdit,
  COCUserEdit,
  CustomerEdit,
  EnterpriseEdit,
  MerchantEdit,
  MerchantTerminalEdit,
} from '@/Component/Controller/Onboarding/managing/editors';
import {
  CustomerManagement,
  SearchOnboardingUser,
} from '@/Component/Controller/Onboarding/managing/searches';
import { CustomerAccountInfo, EntityInfoView } from '@/Component/Controller/Onboarding/managing/views';
import {
  CommonOTPScreen,
  CommonOTPScreenWithText,
  GetMoneyOTPScreen,
} from '@/Component/Controller/OneTimePassword/CommonOTPScreen';
import { FromAndToBank } from '@/Component/Controller/Payments/banks/FromAndToBank';
import { AddMeter } from '@/Component/Controller/Payments/bills/AddMeter';
import { BillPay } from '@/Component/Controller/Payments/bills/BillPay';
import { SavedMeterList } from '@/Component/Controller/Payments/bills/SavedMeterList';
import { AskGoodsVoucher } from '@/Component/Controller/Payments/goods/AskGoodsVoucher';
import { GoodSell } from '@/Component/Controller/Payments/goods/GoodSell';
import { VoucherRedeem } from '@/Component/Controller/Payments/goods/VoucherRedeem';
import { PinSell } from '@/Component/Controller/Payments/prepaid/PinSell';
import { Topup } from '@/Component/Controller/Payments/prepaid/Topup';
import { SpecialRecharge } from '@/Component/Controller/Payments/shop/SpecialRecharge';
import { RedeemTokenDetailsScreen } from '@/Component/Controller/Payments/tokens/RedeemTokenDetailsScreen';
import { RedeemTokenOTPScreen } from '@/Component/Controller/Payments/tokens/RedeemTokenOTPScreen';
import { RedeemTokenScreen } from '@/Component/Controller/Payments/tokens/RedeemTokenScreen';
import { MyAccount } from '@/Component/Controller/Profile/MyAccount';
import { MyAccountEdit } from '@/Component/Controller/Profile/MyAccountEdit';
import { AccountStatement } from '@/Component/Controller/Reports/AccountStatement';
import {
  ChildWalletViewPassbook,
  CommissionDetailReport,
  CommissionSummaryReport,
  ViewPassbook,
} from '@/Component/Controller/Reports/dateRangeScreens';
import { TransactionHistory } from '@/Component/Controller/Reports/TransactionHistory';
import { PocketInputs } from '@/Component/Controller/Savings/pockets/PocketInputs';
import { PocketLoad } from '@/Component/Controller/Savings/pockets/PocketLoad';
import { PocketSet } from '@/Component/Controller/Savings/pockets/PocketSet';
import { Reminder, ReminderEdit } from '@/Component/Controller/Savings/schedules/Reminder';
import { ReminderList } from '@/Component/Controller/Savings/schedules/ReminderList';
import { Scheduler } from '@/Component/Controller/Savings/schedules/Scheduler';
import { SchedulerList } from '@/Component/Controller/Savings/schedules/SchedulerList';
import {
  ConfirmGetMoneyWithCodeDialog,
  GetMoneyWithCodeSuccessDialog,
} from '@/Component/Controller/Transfers/dialogs/getMoneyDialogs';
import {
  ConfirmSendMoneyDialog,
  SendMoneySuccessDialog,
} from '@/Component/Controller/Transfers/dialogs/sendMoneyDialogs';
import { NotificationList } from '@/Component/Controller/Transfers/inbox/NotificationList';
import { NotificationPayDecline } from '@/Component/Controller/Transfers/inbox/NotificationPayDecline';
import { GetMoney } from '@/Component/Controller/Transfers/receiving/GetMoney';
import { GetMoneyDetailsForQR } from '@/Component/Controller/Transfers/receiving/GetMoneyDetailsForQR';
import { GetMoneyGeneratedQRCode } from '@/Component/Controller/Transfers/receiving/GetMoneyGeneratedQRCode';
import { GetMoneyWithCodeScreen } from '@/Component/Controller/Transfers/receiving/GetMoneyWithCodeScreen';
import { GetMoneyWithOTPScreen } from '@/Component/Controller/Transfers/receiving/GetMoneyWithOTPScreen';
import { RequestMoneyDetailsScreen } from '@/Component/Controller/Transfers/requesting/RequestMoneyDetailsScreen';
import { SendMoney } from '@/Component/Controller/Transfers/sending/SendMoney';
import { SendMoneyCodeDisplayScreen } from '@/Component/Controller/Transfers/sending/SendMoneyCodeDisplayScreen';
import { SendMoneyDetailsScreen } from '@/Component/Controller/Transfers/sending/SendMoneyDetailsScreen';
import { SendMoneyWithCode } from '@/Component/Controller/Transfers/sending/SendMoneyWithCode';
import type { ScreenProps } from '@/core/navigation';
import type { RouteName } from '@/core/routes';

/** The drawer is no screen: it holds some. */
type ScreenRoute = Exclude<RouteName, 'DrawerStack'>;

/**
 * The screen of each route. Imports are evaluated when they are first used, so a screen's code runs when it is
 * first opened, and starting the app costs the same however many screens there are.
 */
export const screens: { readonly [Name in ScreenRoute]: () => ComponentType<ScreenProps<Name>> } = {
  // The arrow matters. Written as a plain value, the component would be read while this object is
  // being built, which would load its module at once. Inside the function the import is read only
  // when somebody calls it.
  AddMeter: () => AddMeter,
  // The ten edit screens of the onboarding area come from one module, managing/editors. The first
  // call for any of them therefore evaluates the code of them all, and the other nine then cost no
  // further loading.
  AgentEdit: () => AgentEdit,
  AccountStatement: () => AccountStatement,
  // The lower-case l is part of the route's name. Keys must match RouteName letter for letter, so
  // a tidier spelling here alone would not compile.
  Agentlocator: () => Agentlocator,
  AskGoodsVoucher: () => AskGoodsVoucher,
  // Twelve creation and onboarding screens share the module creation/screens, from this one to
  // TerminalCreation. They load together on the first call for any of them, so heavy work at the
  // top level of that module would delay whichever is opened first.
  ASRCreation: () => ASRCreation,
  ASREdit: () => ASREdit,
  // The one entry whose key differs from its component: the route is BalanceCheck, the component
  // BalanceCheckScreen. Code that navigates must use the key, since the component's name is no
  // route in this table.
  BalanceCheck: () => BalanceCheckScreen,
  BankASRCreation: () => BankASRCreation,
  BankASREdit: () => BankASREdit,
  BankEdit: () => BankEdit,
  // Each call returns the imported component itself, never a fresh wrapper. React compares
  // component types by identity, so a component created inside the function would be a new type on
  // each call, and a mounted screen would lose its state when it was rendered again.
  Barcode: () => Barcode,
  BillPay: () => BillPay,
  // The spelling of this word varies between routes: MPin here and in ResetMPinOTPScreen, Mpin in
  // ResetMpinScreen and ResetMpinSecurityQuestion, MPIN in MPINPasswordScreen. Copy a key exactly
  // instead of deriving it from a similar one.
  ChangeMPinScreen: () => ChangeMPinScreen,
  ChangePassword: () => ChangePassword,
  ChildAgentCreation: () => ChildAgentCreation,
  ChildBankCreation: () => ChildBankCreation,
  ChildMerchantCreation: () => ChildMerchantCreation,
  COCCreation: () => COCCreation,
  COCEdit: () => COCEdit,
  COCUserCreation: () => COCUserCreation,
  COCUserEdit: () => COCUserEdit,
  // Has a module of its own, unlike ChildWalletCreation and ChildWalletEdit, which both come from
  // wizard/screens and load together.
  ChildWalletConfirm: () => ChildWalletConfirm,
  ChildWalletCreation: () => ChildWalletCreation,
  ChildWalletDetailView: () => ChildWalletDetailView,
  ChildWalletEdit: () => ChildWalletEdit,
  ChildWalletLoadMoneyScreen: () => ChildWalletLoadMoneyScreen,
  ChildWalletScreen: () => ChildWalletScreen,
  // Lives with the reports and not with the other child wallet screens: dateRangeScreens exports
  // it beside ViewPassbook and the two commission reports. A change to what that module shares can
  // reach all four routes.
  ChildWalletViewPassbook: () => ChildWalletViewPassbook,
  CommissionDetailReport: () => CommissionDetailReport,
  CommissionSummaryReport: () => CommissionSummaryReport,
  // Three routes are served by the one module CommonOTPScreen: this, CommonOTPScreenWithText and
  // GetMoneyOTPScreen. OTPScreen is separate and comes from the activation folder.
  CommonOTPScreen: () => CommonOTPScreen,
  CommonOTPScreenWithText: () => CommonOTPScreenWithText,
  // Dialogs are routes like any other here, so they too are opened by name and get the props of
  // their route. This one shares a module with GetMoneyWithCodeSuccessDialog, as
  // ConfirmSendMoneyDialog does with SendMoneySuccessDialog.
  ConfirmGetMoneyWithCodeDialog: () => ConfirmGetMoneyWithCodeDialog,
  ConfirmSendMoneyDialog: () => ConfirmSendMoneyDialog,
  // Customers have a view and a search of their own, this and CustomerManagement. EntityInfoView
  // and SearchOnboardingUser are separate routes, though each pair shares a module.
  CustomerAccountInfo: () => CustomerAccountInfo,
  CustomerEdit: () => CustomerEdit,
  CustomerManagement: () => CustomerManagement,
  CustomerOnboarding: () => CustomerOnboarding,
  EnterpriseEdit: () => EnterpriseEdit,
  EnterpriseOnboarding: () => EnterpriseOnboarding,
  EntityInfoView: () => EntityInfoView,
  ForgotPasswordScreen: () => ForgotPasswordScreen,
  ForgotPasswordSecurityQuestionScreen: () => ForgotPasswordSecurityQuestionScreen,
  FromAndToBank: () => FromAndToBank,
  GetMoney: () => GetMoney,
  GetMoneyDetailsForQR: () => GetMoneyDetailsForQR,
  GetMoneyGeneratedQRCode: () => GetMoneyGeneratedQRCode,
  // Easily confused with GetMoneyWithOTPScreen. This one comes from the common one-time password
  // module, the other from the screens for receiving money, and both are valid keys, so a mix-up
  // of the names need not be caught by the compiler.
  GetMoneyOTPScreen: () => GetMoneyOTPScreen,
  GetMoneyWithCodeScreen: () => GetMoneyWithCodeScreen,
  GetMoneyWithCodeSuccessDialog: () => GetMoneyWithCodeSuccessDialog,
  GetMoneyWithOTPScreen: () => GetMoneyWithOTPScreen,
  GoodSell: () => GoodSell,
  HelpLineInfoScreen: () => HelpLineInfoScreen,
  HelpLineWebScreen: () => HelpLineWebScreen,
  HomeScreen: () => HomeScreen,
  KYCDetailsScreen: () => KYCDetailsScreen,
  LanguageScreen: () => LanguageScreen,
  LoginScreen: () => LoginScreen,
  ManageProfileScreen: () => ManageProfileScreen,
  MerchantEdit: () => MerchantEdit,
  MerchantTerminalEdit: () => MerchantTerminalEdit,
  // The three sign-up routes write the word in three ways: Selfsignup, SelfSignup and SelfSignUp.
  // All come from registration/screens, so the first call for one loads the others as well.
  MerchantSelfsignup: () => MerchantSelfsignup,
  MPINPasswordScreen: () => MPINPasswordScreen,
  MyAccount: () => MyAccount,
  MyAccountEdit: () => MyAccountEdit,
  MyLoanDetail: () => MyLoanDetail,
  MyLoanHome: () => MyLoanHome,
  MyQRCode: () => MyQRCode,
  NFCCardIssue: () => NFCCardIssue,
  // A different screen from PreActivationScreen, although both are in the NFC folder. Each has its
  // own module, and only the key decides which is shown.
  NFCPreActivation: () => NFCPreActivation,
  NotificationList: () => NotificationList,
  NotificationPayDecline: () => NotificationPayDecline,
  OTPScreen: () => OTPScreen,
  PasswordPolicyScreen: () => PasswordPolicyScreen,
  PinSell: () => PinSell,
  PocketInputs: () => PocketInputs,
  PocketLoad: () => PocketLoad,
  PocketSet: () => PocketSet,
  PreActivationScreen: () => PreActivationScreen,
  QRCodeAddAmountScreen: () => QRCodeAddAmountScreen,
  RePayLoan: () => RePayLoan,
  RequestLoan: () => RequestLoan,
  RequestMoneyDetailsScreen: () => RequestMoneyDetailsScreen,
  // Reminder and ReminderEdit are two exports of one module, whereas ReminderList has its own.
  // Opening the list therefore does not by itself call for the form's code through this table.
  Reminder: () => Reminder,
  ReminderEdit: () => ReminderEdit,
  ReminderList: () => ReminderList,
  RedeemTokenDetailsScreen: () => RedeemTokenDetailsScreen,
  RedeemTokenOTPScreen: () => RedeemTokenOTPScreen,
  RedeemTokenScreen: () => RedeemTokenScreen,
  ResetLoginPasswordScreen: () => ResetLoginPasswordScreen,
  ResetMPinOTPScreen: () => ResetMPinOTPScreen,
  ResetMpinScreen: () => ResetMpinScreen,
  ResetMpinSecurityQuestion: () => ResetMpinSecurityQuestion,
  ResetOTPScreen: () => ResetOTPScreen,
  // Not a variant spelling of SecurityQuestions: this screen belongs to recovery, the other to
  // activation. The capital S within the name is part of the key.
  ReSetSecurityQuestions: () => ReSetSecurityQuestions,
  // Agents and banks share this one route for their roots, while their children have one each,
  // ChildAgentCreation and ChildBankCreation.
  RootAgentAndBankCreation: () => RootAgentAndBankCreation,
  RootMerchantCreation: () => RootMerchantCreation,
  SavedMeterList: () => SavedMeterList,
  SearchOnboardingUser: () => SearchOnboardingUser,
  Scheduler: () => Scheduler,
  SchedulerList: () => SchedulerList,
  SecurityQuestions: () => SecurityQuestions,
  SendMoney: () => SendMoney,
  SendMoneyCodeDisplayScreen: () => SendMoneyCodeDisplayScreen,
  SelfSignup: () => SelfSignup,
  SelfSignUp_Bangla_OCR: () => SelfSignUp_Bangla_OCR,
  SendMoneyDetailsScreen: () => SendMoneyDetailsScreen,
  SendMoneySuccessDialog: () => SendMoneySuccessDialog,
  SendMoneyWithCode: () => SendMoneyWithCode,
  SettingScreen: () => SettingScreen,
  SharewithFriendsScreen: () => SharewithFriendsScreen,
  SpecialRecharge: () => SpecialRecharge,
  SplashScreen: () => SplashScreen,
  TabActiveScreen: () => TabActiveScreen,
  TapNFCForTransaction: () => TapNFCForTransaction,
  // Its counterpart for editing is named MerchantTerminalEdit, so neither key can be formed from
  // the other by swapping the ending.
  TerminalCreation: () => TerminalCreation,
  Topup: () => Topup,
  TransactionHistory: () => TransactionHistory,
  ViewPassbook: () => ViewPassbook,
  // To add a route, extend RouteName and give it an entry here; until both are done the code does
  // not compile. DrawerStack is the exception: it is excluded from the keys, and an entry for it
  // would be rejected as an unknown property.
  VoucherRedeem: () => VoucherRedeem,
};
