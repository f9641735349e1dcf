import { SecretForm, type SecretGroup, type Secrets } from '@/Component/Controller/AccountAccess/SecretForm';
import { useSecretChange } from '@/Component/Controller/AccountAccess/useSecretChange';
import { generalInfoField } from '@/core/account/profile';
import { conditionForQuorelDeployment, PasswordLength } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { changePasswordJSON } from '@/core/wire/operations';
import { DOB_KEY } from '@/core/wire/vocabulary';

/** Changes the login password of a user who knows the current one. */
export function ChangePassword({ leave }: ScreenProps<'ChangePassword'>) {
  const change = useSecretChange(
    'changepasswordStrings.msg_changepasswordScreen_change_password_successfully',
    leave,
  );

  return (
    <SecretForm
      title="changepasswordStrings.lbl_changepasswordScreen_change_password"
      groups={[passwords]}
      dateOfBirth={dateOfBirth()}
      button="globalStrings.btn_global_submit"
      onSubmit={(secrets) => change(makeRequestJSONChangePassword(secrets))}
    />
  );
}

const makeRequestJSONChangePassword = (secrets: Secrets) => operation(changePasswordJSON.MethodName, secrets);

/** The user's date of birth as one would type it for a password: day, month and two digits of the year. */
const dateOfBirth = () => generalInfoField(DOB_KEY).replace(/^\d\d(\d\d)[-/](\d\d)[-/](\d\d).*$/, '$3$2$1');

const passwords: SecretGroup = {
  secret: 'password',
  length: PasswordLength,
  fields: [
    {
      title: 'changepasswordStrings.lbl_changepasswordScreen_enter_current_password',
      member: changePasswordJSON.OldLoginPin,
      short: 'changepasswordStrings.msg_changepasswordScreen_current_pwd_no_4_digit',
    },
    {
      title: 'changepasswordStrings.lbl_changepasswordScreen_enter_new_password',
      member: changePasswordJSON.LoginPin,
      short: 'changepasswordStrings.msg_changepasswordScreen_newp_pwd_no_4_digit',
      weak: 'activationcredentialsStrings.msg_credentialscreen_login_pwd_no_match_pwd_policy',
    },
    {
      title: 'changepasswordStrings.lbl_changepasswordScreen_confirm_new_password',
      short: 'changepasswordStrings.msg_changepasswordScreen_confirm_pwd_no_4_digit',
      differs: 'changepasswordStrings.msg_changepasswordScreen_entered_pwd_and_confirm_loginpwd_must_be_same',
    },
  ],
  policy: 'changepasswordStrings.lbl_changepasswordScreen_password_policy',
  policyPlace: conditionForQuorelDeployment() ? 'app' : 'site',
};
