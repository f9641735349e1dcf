/*
 * Maps route names to functions that hand out the component to show. Whoever opens a route looks
 * up its name, calls the function found there and renders the result, and has to cope with
 * `undefined`, because entries are optional. The mapped type ties each entry to its own route: an
 * unknown name does not compile, nor does a component whose props don't fit that route's
 * `ScreenProps`. The types are imported with `import type`, so they add nothing to load at run
 * time.
 */
import type { ComponentType } from 'react';

import { ChangeMPinScreen } from '../../Component/Controller/AccountAccess/ChangeMPinScreen';
import { ChangePassword } from '../../Component/Controller/AccountAccess/ChangePassword';
import { ForgotPasswordScreen } from '../../Component/Controller/AccountAccess/ForgotPasswordScreen';
import { ForgotPasswordSecurityQuestionScreen } from '../../Component/Controller/AccountAccess/ForgotPasswordSecurityQuestionScreen';
import { KYCDetailsScreen } from '../../Component/Controller/AccountAccess/KYCDetailsScreen';
import { LoginScreen } from '../../Component/Controller/AccountAccess/LoginScreen';
import { MPINPasswordScreen } from '../../Component/Controller/AccountAccess/MPINPasswordScreen';
import { OTPScreen } from '../../Component/Controller/AccountAccess/OTPScreen';
import { PasswordPolicyScreen } from '../../Component/Controller/AccountAccess/PasswordPolicyScreen';
import { ResetLoginPasswordScreen } from '../../Component/Controller/AccountAccess/ResetLoginPasswordScreen';
import { ResetMPinOTPScreen } from '../../Component/Controller/AccountAccess/ResetMPinOTPScreen';
import { ResetMpinScreen } from '../../Component/Controller/AccountAccess/ResetMpinScreen';
import { ResetMpinSecurityQuestion } from '../../Component/Controller/AccountAccess/ResetMpinSecurityQuestion';
import { ResetOTPScreen } from '../../Component/Controller/AccountAccess/ResetOTPScreen';
import { ReSetSecurityQuestions } from '../../Component/Controller/AccountAccess/ReSetSecurityQuestions';
import { SecurityQuestions } from '../../Component/Controller/AccountAccess/SecurityQuestions';
import { SplashScreen } from '../../Component/Controller/AccountAccess/SplashScreen';
import { Barcode } from '../../Component/Controller/CustomQRScan/Barcode';
import { Agentlocator } from '../../Component/Controller/Home/Agentlocator';
import { BalanceCheckScreen } from '../../Component/Controller/Home/BalanceCheck';
import { HelpLineInfoScreen } from '../../Component/Controller/Home/HelpLineInfoScreen';
import { HelpLineWebScreen } from '../../Component/Controller/Home/HelpLineWebScreen';
import { HomeScreen } from '../../Component/Controller/Home/HomeScreen';
import { LanguageScreen } from '../../Component/Controller/Home/LanguageScreen';
import { ManageProfileScreen } from '../../Component/Controller/Home/ManageProfileScreen';
import { MyQRCode } from '../../Component/Controller/Home/MyQRCode';
import { QRCodeAddAmountScreen } from '../../Component/Controller/Home/QRCodeAddAmountScreen';
import { SettingScreen } from '../../Component/Controller/Home/SettingScreen';
import { SharewithFriendsScreen } from '../../Component/Controller/Home/SharewithFriendsScreen';
import { TabActiveScreen } from '../../Component/Controller/Home/TabActiveScreen';
import {
  CommonOTPScreen,
  CommonOTPScreenWithText,
  GetMoneyOTPScreen,
} from '../../Component/Controller/OneTimePassword/CommonOTPScreen';
import type { ScreenProps } from '../navigation';
import type { RouteName } from '../routes';

/**
 * The screen of each route. Imports are evaluated when they are first used, so a screen's code runs when it is
 * first opened, and starting the app costs the same however many screens there are.
 * A route without a screen shows its name.
 */
export const screens: { readonly [Name in RouteName]?: () => ComponentType<ScreenProps<Name>> } = {
  // The arrow is what delays the import. With `Agentlocator: Agentlocator` the binding would be
  // read while this table is built, and the screen's code would run at start. Each call returns
  // the same imported component; wrapping it in a new inline component here would give React
  // another type on each call, and the screen would be remounted and lose its state.
  Agentlocator: () => Agentlocator,
  // The key is the route's name and need not match the component's: navigation to `BalanceCheck`
  // shows `BalanceCheckScreen`. Renaming a component leaves its route alone, while renaming a key
  // has to go together with the route list.
  BalanceCheck: () => BalanceCheckScreen,
  Barcode: () => Barcode,
  ChangeMPinScreen: () => ChangeMPinScreen,
  ChangePassword: () => ChangePassword,
  // This entry, the next one and `GetMoneyOTPScreen` come from one module, so opening the first of
  // them runs the code for all three.
  CommonOTPScreen: () => CommonOTPScreen,
  CommonOTPScreenWithText: () => CommonOTPScreenWithText,
  ForgotPasswordScreen: () => ForgotPasswordScreen,
  ForgotPasswordSecurityQuestionScreen: () => ForgotPasswordSecurityQuestionScreen,
  GetMoneyOTPScreen: () => GetMoneyOTPScreen,
  HelpLineInfoScreen: () => HelpLineInfoScreen,
  HelpLineWebScreen: () => HelpLineWebScreen,
  HomeScreen: () => HomeScreen,
  KYCDetailsScreen: () => KYCDetailsScreen,
  LanguageScreen: () => LanguageScreen,
  LoginScreen: () => LoginScreen,
  ManageProfileScreen: () => ManageProfileScreen,
  MPINPasswordScreen: () => MPINPasswordScreen,
  MyQRCode: () => MyQRCode,
  OTPScreen: () => OTPScreen,
  PasswordPolicyScreen: () => PasswordPolicyScreen,
  QRCodeAddAmountScreen: () => QRCodeAddAmountScreen,
  ResetLoginPasswordScreen: () => ResetLoginPasswordScreen,
  ResetMPinOTPScreen: () => ResetMPinOTPScreen,
  ResetMpinScreen: () => ResetMpinScreen,
  ResetMpinSecurityQuestion: () => ResetMpinSecurityQuestion,
  ResetOTPScreen: () => ResetOTPScreen,
  // The capital S belongs to the route's name. Keys are case-sensitive, so
  // `ResetSecurityQuestions` would find nothing.
  ReSetSecurityQuestions: () => ReSetSecurityQuestions,
  SecurityQuestions: () => SecurityQuestions,
  SettingScreen: () => SettingScreen,
  SharewithFriendsScreen: () => SharewithFriendsScreen,
  // `AppNavigator` opens this route first, so a slow import in this screen is felt at every start.
  // `DrawerStack` has no entry here because the navigator supplies that component itself.
  SplashScreen: () => SplashScreen,
  TabActiveScreen: () => TabActiveScreen,
};
