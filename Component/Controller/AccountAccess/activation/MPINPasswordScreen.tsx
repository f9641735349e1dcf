import type { CredentialFlags } from './activation';
import { useLastStep } from './useLastStep';
import { SecretForm, type SecretGroup, type Secrets } from '@/Component/Controller/AccountAccess/SecretForm';
import { useSecretChange } from '@/Component/Controller/AccountAccess/useSecretChange';
import { CurrentUserPhone } from '@/core/account/session';
import {
  conditionForQuorelDeployment,
  FLAGFROM_FORGOT_PASSWORD,
  MPINLength,
  PasswordLength,
} from '@/core/config';
import { store } from '@/core/data/store';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { getResetLoginPINJSON, setUserCredentialDetailsJSON } from '@/core/wire/operations';

declare module '@/core/routes' {
  interface RouteParams {
    MPINPasswordScreen: CredentialFlags | { flagFrom: typeof FLAGFROM_FORGOT_PASSWORD };
  }
}

/** Choose the secrets that are missing at the end of an activation, or a new login password for a forgotten one. */
export function MPINPasswordScreen({ params, reset }: ScreenProps<'MPINPasswordScreen'>) {
  // After a lost answer too: there the new password can be tried. The phone may remember somebody else's number.
  const toLogin = () => reset('LoginScreen', { phone: CurrentUserPhone });
  const change = useSecretChange(
    'ForgotPasswordString.lbl_forgotpasswordscreen_password_reset_successfully',
    toLogin,
    toLogin,
  );
  const finish = useLastStep();
  const isForgotten = 'flagFrom' in params;
  const activate = (secrets: Secrets) => finish(secrets, { withPoints: true, withKey: true });

  function resetPassword(secrets: Secrets) {
    const { MethodName, OTPRequestID } = getResetLoginPINJSON;
    return change(operation(MethodName, { ...secrets, [OTPRequestID]: store.getState().kycdetail.otpReqId }));
  }

  const groups = isForgotten
    ? [password]
    : [...(params.flagloginpinset === '1' ? [] : [password]), ...(params.flagmpinset === '1' ? [] : [mpin])];
  return (
    <SecretForm
      title={
        isForgotten
          ? 'ForgotPasswordString.lbl_forgotpasswordscreen_header'
          : 'activationcredentialsStrings.lbl_credentialscreen_activation'
      }
      bar="beforeLogin"
      button="globalStrings.btn_global_next"
      groups={groups}
      toggle="invitingEye"
      onSubmit={isForgotten ? resetPassword : activate}
    />
  );
}

const password: SecretGroup = {
  heading: 'activationcredentialsStrings.lbl_credentialscreen_set_loginpwd',
  secret: 'password',
  length: PasswordLength,
  fields: [
    {
      title: 'activationcredentialsStrings.lbl_credentialscreen_login_password',
      member: setUserCredentialDetailsJSON.LoginPin,
      short: 'activationcredentialsStrings.msg_credentialscreen_login_pwd_no_6_digit',
      weak: 'activationcredentialsStrings.msg_credentialscreen_login_pwd_no_match_pwd_policy',
    },
    {
      title: 'activationcredentialsStrings.lbl_credentialscreen_confirm_login_password',
      differs:
        'activationcredentialsStrings.msg_credentialscreen_entered_pwd_and_confirm_loginpwd_must_be_same',
    },
  ],
  policy: 'activationcredentialsStrings.lbl_credentialscreen_password_policy',
  policyPlace: conditionForQuorelDeployment() ? 'app' : 'site',
};

const mpin: SecretGroup = {
  heading: 'activationcredentialsStrings.lbl_credentialscreen_set_mpin',
  length: MPINLength,
  fields: [
    {
      title: 'activationcredentialsStrings.lbl_credentialscreen_enter_mpin',
      member: setUserCredentialDetailsJSON.MPin,
      short: 'activationcredentialsStrings.msg_credentialscreen_mpin_no_4_digit',
    },
    {
      title: 'activationcredentialsStrings.lbl_credentialscreen_confirm_mpin',
      differs: 'activationcredentialsStrings.msg_credentialscreen_entered_mpin_and_confirm_mpin_must_be_same',
    },
  ],
  policy: 'activationcredentialsStrings.lbl_credentialscreen_mpin_policy',
  policyPlace: 'app',
};
