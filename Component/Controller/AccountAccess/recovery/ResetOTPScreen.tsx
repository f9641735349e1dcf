import { requestPasswordOtp } from './ForgotPasswordScreen';
import { OtpForm } from '@/Component/Controller/AccountAccess/OtpForm';
import { questionsOf } from '@/Component/Controller/AccountAccess/QuestionForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { generatePasswordOTPJSON } from '@/core/wire/operations';
import { getValidatePinOTPResponse } from '@/core/wire/replies';
import { passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

/** Takes the one-time password of somebody who has forgotten the login password, and learns what to ask next. */
export function ResetOTPScreen({ open }: ScreenProps<'ResetOTPScreen'>) {
  const { ask } = usePlatform();

  async function submit(otp: string, otpRequestID: string) {
    const reply = await ask(() => callPlatform(makeRequestJSONValidateOTP(otp, otpRequestID)), {
      holds: true,
    });
    if (!reply) return;
    const { arrQuestionID, arrQuestion } = getValidatePinOTPResponse(reply);
    const questions = questionsOf(arrQuestionID, arrQuestion);
    if (!passes([[questions.length < 2, 'globalStrings.msg_global_something_went_wrong']])) return;
    open('ForgotPasswordSecurityQuestionScreen', { questions });
  }

  return (
    <OtpForm
      title="ForgotPasswordString.lbl_forgotpasswordscreen_header"
      bar="beforeLogin"
      request={requestPasswordOtp}
      onCode={submit}
    />
  );
}

const makeRequestJSONValidateOTP = (otp: string, otpRequestID: string) =>
  operation(generatePasswordOTPJSON.MethodNameValidatePinOTP, {
    [generatePasswordOTPJSON.OTP]: otp,
    [generatePasswordOTPJSON.OTPRequestID]: otpRequestID,
  });
