import { OtpForm } from '@/Component/Controller/AccountAccess/OtpForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { ResetMPinJSON } from '@/core/wire/operations';
import { usePlatform } from '@/widgets/platform';

/** Takes the one-time password that allows another MPIN. */
export function ResetMPinOTPScreen({ open, goHome, leave }: ScreenProps<'ResetMPinOTPScreen'>) {
  const { ask } = usePlatform();

  async function submit(otp: string, otpRequestID: string) {
    if (await ask(() => callPlatform(makeRequestJSONValidateOTP(otp, otpRequestID)), { holds: true })) {
      open('ResetMpinScreen', { otpRequestID });
    }
  }

  return (
    <OtpForm
      title="ResetMPinStrings.lbl_ResetMpinScreen_header"
      onBack={goHome}
      onBackKey={leave}
      request={() => callPlatform(makeRequestJSONResetMPin())}
      isFirst
      expiry="refusal"
      onCode={submit}
    />
  );
}

const makeRequestJSONResetMPin = () => operation(ResetMPinJSON.MethodNameGenerateMPinOTP);

const makeRequestJSONValidateOTP = (otp: string, otpRequestID: string) =>
  operation(ResetMPinJSON.MethodNameValidateMPinOTP, {
    [ResetMPinJSON.OTP]: otp,
    [ResetMPinJSON.OTPRequestID]: otpRequestID,
  });
