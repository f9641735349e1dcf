import {
  completeActivation,
  credentialFlags,
  keepKeys,
  requestActivation,
  validateActivation,
} from './activation';
import { exchangeKeys } from './keyExchange';
import { OtpForm } from '@/Component/Controller/AccountAccess/OtpForm';
import type { SignUp } from '@/Component/Controller/AccountAccess/registration/useRegistrationOtp';
import { CurrentUserPhone } from '@/core/account/session';
import { isOn } from '@/core/config';
import { reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { getRequestUniqueID } from '@/core/phone';
import { pushToken } from '@/core/push';
import { callRegistration } from '@/core/wire/calls';
import { kycRequestJSON, validateActivationJSON } from '@/core/wire/operations';
import type { Members } from '@/core/wire/replies';
import { REQUEST_UNIQUE_ID } from '@/core/wire/vocabulary';
import { forgetIdCard } from '@/forms/fields/idCard';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    OTPScreen: SignUp | undefined;
  }
}

/** Takes the one-time password of an activation or a registration. */
export function OTPScreen({ params: signUp, open }: ScreenProps<'OTPScreen'>) {
  const { ask, change } = usePlatform();

  async function activate(otp: string, otpRequestID: string) {
    const phone = CurrentUserPhone;
    const accepted = await ask(() => validateActivation(otp, otpRequestID), { holds: true });
    if (!accepted) return;
    const keys = await ask(() => exchangeKeys(phone, accepted), { refusal: 'leave', holds: true });
    if (!keys) return;
    keepKeys(phone, accepted, keys);
    const { questionSet, ...flags } = credentialFlags(accepted);
    if (questionSet === '0') open('SecurityQuestions', flags);
    else if (flags.flagloginpinset === '1' && flags.flagmpinset === '1') {
      await completeActivation({ withPoints: true });
    } else open('MPINPasswordScreen', flags);
  }

  async function register(registration: Members, otp: string, otpRequestID: string) {
    const send = async () =>
      callRegistration({
        ...registration,
        [kycRequestJSON.OTP]: otp,
        [kycRequestJSON.OTPRequestID]: otpRequestID,
        [REQUEST_UNIQUE_ID]: getRequestUniqueID(),
        [validateActivationJSON.RefreshedToken]: await pushToken(),
      });
    if (!(await change(send, { success: { text: 'Customer Registered Successfully' } }))) return;
    forgetIdCard();
    open('LoginScreen');
  }

  return (
    <OtpForm
      title="otpStrings.lbl_otpscreen_otp"
      bar="beforeLogin"
      isShown={isOn('otpshow')}
      request={signUp ? () => callRegistration(reveal(signUp.requestJsonForOTP)) : requestActivation}
      onCode={signUp ? (...code) => register(reveal(signUp.requestJsonForSubReg), ...code) : activate}
    />
  );
}
