import { OtpForm } from '@/Component/Controller/AccountAccess/OtpForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { ResetMPinJSON } from '@/core/wire/operations';
import { useOperation } from '@/widgets/useOperation';

/** Takes the one-time password that allows another MPIN. */
export function ResetMPinOTPScreen({ open, goHome, leave }: ScreenProps<'ResetMPinOTPScreen'>) {
  const run = useOperation();

  async function submit(otp: string, otpRequestID: string) {
    if (await run(() => callPlatform(makeRequestJSONValidateOTP(otp, otpRequestID)))) {
      open('ResetMpinScreen', { otpRequestID });
    }
  }

  return (
    <OtpForm
      run={run}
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
