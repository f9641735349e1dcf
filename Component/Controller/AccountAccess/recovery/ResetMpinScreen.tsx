import { SecretForm, type SecretGroup, type Secrets } from '@/Component/Controller/AccountAccess/SecretForm';
import { MPINLength } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { ResetMPinJSON } from '@/core/wire/operations';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    ResetMpinScreen: { otpRequestID: string };
  }
}

/** Sets another MPIN for a user who has just confirmed a one-time password. */
export function ResetMpinScreen({ leave, params }: ScreenProps<'ResetMpinScreen'>) {
  const run = useOperation();

  async function submit(secrets: Secrets) {
    const request = makeRequestJSONResetMPin(secrets, params.otpRequestID);
    if (!(await run(() => callPlatform(request), { lost: 'globalStrings.msg_global_secret_unknown' })))
      return;
    await tell(strings('ResetMPinStrings.msg_ResetMpinScreen_ResetMPIN_change_successfully'), 'success');
    leave();
  }

  return (
    <SecretForm
      title="ResetMPinStrings.lbl_ResetMpinScreen_header"
      bar="beforeLogin"
      groups={[mpins]}
      button="globalStrings.btn_global_submit"
      onSubmit={submit}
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
