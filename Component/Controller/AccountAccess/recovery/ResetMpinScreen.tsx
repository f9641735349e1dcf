import { SecretForm, type SecretGroup, type Secrets } from '@/Component/Controller/AccountAccess/SecretForm';
import { useSecretChange } from '@/Component/Controller/AccountAccess/useSecretChange';
import { MPINLength } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { ResetMPinJSON } from '@/core/wire/operations';

declare module '@/core/routes' {
  interface RouteParams {
    ResetMpinScreen: { otpRequestID: string };
  }
}

/** Sets another MPIN for a user who has just confirmed a one-time password. */
export function ResetMpinScreen({ leave, params }: ScreenProps<'ResetMpinScreen'>) {
  const change = useSecretChange('ResetMPinStrings.msg_ResetMpinScreen_ResetMPIN_change_successfully', leave);

  return (
    <SecretForm
      title="ResetMPinStrings.lbl_ResetMpinScreen_header"
      bar="beforeLogin"
      groups={[mpins]}
      button="globalStrings.btn_global_submit"
      onSubmit={(secrets) => change(makeRequestJSONResetMPin(secrets, params.otpRequestID))}
    />
  );
}

const makeRequestJSONResetMPin = (secrets: Secrets, otpRequestID: string) =>
  operation(ResetMPinJSON.MethodNameResetMPin, { ...secrets, [ResetMPinJSON.OTPRequestID]: otpRequestID });

const mpins: SecretGroup = {
  length: MPINLength,
  fields: [
    {
      title: 'ResetMPinStrings.lbl_ResetMpinScreen_SetMPin',
      member: ResetMPinJSON.MPin,
      missing: 'ResetMPinStrings.lbl_ResetMpinScreen_EnterMPin',
      short: 'ResetMPinStrings.msg_ResetMpinScreen_Set_MPin_4_digit',
    },
    {
      title: 'ResetMPinStrings.lbl_ResetMpinScreen_ConfirmMpin',
      missing: 'ResetMPinStrings.lbl_ResetMpinScreen_EnterConfirmMPin',
      short: 'ResetMPinStrings.msg_ResetMpinScreen_ConfirmMPIN_4_digit',
      differs: 'ResetMPinStrings.msg_ResetMpinScreen_entered_MPIN_and_confirm_MPIN_must_be_same',
    },
  ],
  policy: 'ResetMPinStrings.lbl_ResetMpinScreen_MPIN_policy',
  policyPlace: 'site',
};
