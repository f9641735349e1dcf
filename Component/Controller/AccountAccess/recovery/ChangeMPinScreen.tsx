import { SecretForm, type SecretGroup, type Secrets } from '@/Component/Controller/AccountAccess/SecretForm';
import { useSecretChange } from '@/Component/Controller/AccountAccess/useSecretChange';
import { MPINLength } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { changeMPinJSON } from '@/core/wire/operations';

/** Changes the MPIN of a user who knows the current one. */
export function ChangeMPinScreen({ leave }: ScreenProps<'ChangeMPinScreen'>) {
  const change = useSecretChange('changeMPinStrings.msg_changempinScreen_change_mpin_successfully', leave);

  return (
    <SecretForm
      title="changeMPinStrings.lbl_changempinScreen_change_mpin"
      groups={[mpins]}
      button="globalStrings.btn_global_submit"
      onSubmit={(secrets) => change(makeRequestJSONChangeMPin(secrets))}
    />
  );
}

const makeRequestJSONChangeMPin = (secrets: Secrets) => operation(changeMPinJSON.MethodName, secrets);

const mpins: SecretGroup = {
  length: MPINLength,
  fields: [
    {
      title: 'changeMPinStrings.lbl_changempinScreen_enter_current_mpin',
      member: changeMPinJSON.OldMPin,
      short: 'changeMPinStrings.msg_changempinScreen_current_mpin_no_4_digit',
    },
    {
      title: 'changeMPinStrings.lbl_changempinScreen_enter_new_mpin',
      member: changeMPinJSON.NewMpin,
      short: 'changeMPinStrings.msg_changempinScreen_newm_mpin_no_4_digit',
    },
    {
      title: 'changeMPinStrings.lbl_changempinScreen_confirm_new_mpin',
      short: 'changeMPinStrings.msg_changempinScreen_confirm_mpin_no_4_digit',
      differs: 'changeMPinStrings.msg_changempinScreen_entered_mpin_and_confirm_mpin_must_be_same',
    },
  ],
  policy: 'changeMPinStrings.lbl_changempinScreen_mpin_policy',
  policyPlace: 'site',
};
