import { useLastStep } from '@/Component/Controller/AccountAccess/activation/useLastStep';
import { SecretForm, type SecretGroup } from '@/Component/Controller/AccountAccess/SecretForm';
import { conditionForQuorelDeployment } from '@/core/config';
import { setUserCredentialDetailsJSON } from '@/core/wire/operations';

/** Choose nothing but a short login password, at the end of an activation. */
export function ResetLoginPasswordScreen() {
  const finish = useLastStep();
  return (
    <SecretForm
      title="activationcredentialsStrings.lbl_credentialscreen_activation"
      bar="beforeLogin"
      groups={[passwords]}
      toggle="invitingEye"
      button="globalStrings.btn_global_next"
      onSubmit={(secrets) => finish(secrets, {})}
    />
  );
}

const passwords: SecretGroup = {
  heading: 'activationcredentialsStrings.lbl_credentialscreen_set_loginpwd',
  secret: 'password',
  length: 4,
  fields: [
    {
      title: 'activationcredentialsStrings.lbl_credentialscreen_login_password',
      member: setUserCredentialDetailsJSON.LoginPin,
      short: 'activationcredentialsStrings.msg_credentialscreen_login_pwd_no_4_digit',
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
