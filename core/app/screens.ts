import type { ComponentType } from 'react';

import { ChangeMPinScreen } from '../../Component/Controller/AccountAccess/ChangeMPinScreen';
import { ChangePassword } from '../../Component/Controller/AccountAccess/ChangePassword';
import { KYCDetailsScreen } from '../../Component/Controller/AccountAccess/KYCDetailsScreen';
import { MPINPasswordScreen } from '../../Component/Controller/AccountAccess/MPINPasswordScreen';
import { OTPScreen } from '../../Component/Controller/AccountAccess/OTPScreen';
import { ReSetSecurityQuestions } from '../../Component/Controller/AccountAccess/ReSetSecurityQuestions';
import { ResetMpinScreen } from '../../Component/Controller/AccountAccess/ResetMpinScreen';
import { SecurityQuestions } from '../../Component/Controller/AccountAccess/SecurityQuestions';
import type { ScreenProps } from '../navigation';
import type { RouteName } from '../routes';

/**
 * The screen of each route. Imports are evaluated when they are first used, so a screen's code runs when it is
 * first opened, and starting the app costs the same however many screens there are.
 * A route without a screen shows its name.
 */
export const screens: { readonly [Name in RouteName]?: () => ComponentType<ScreenProps<Name>> } = {
  ChangeMPinScreen: () => ChangeMPinScreen,
  ChangePassword: () => ChangePassword,
  KYCDetailsScreen: () => KYCDetailsScreen,
  MPINPasswordScreen: () => MPINPasswordScreen,
  OTPScreen: () => OTPScreen,
  ReSetSecurityQuestions: () => ReSetSecurityQuestions,
  ResetMpinScreen: () => ResetMpinScreen,
  SecurityQuestions: () => SecurityQuestions,
};
