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
import { tell } from '@/widgets/dialogs/alerts';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    OTPScreen: SignUp | undefined;
  }
}

/** Takes the one-time password of an activation or a registration. */
export function OTPScreen({ params: signUp, open }: ScreenProps<'OTPScreen'>) {
  const run = useOperation();

  async function activate(otp: string, otpRequestID: string) {
    const phone = CurrentUserPhone;
    const accepted = await run(() => validateActivation(otp, otpRequestID));
    if (!accepted) return;
    const keys = await run(() => exchangeKeys(phone, accepted), { refusal: 'leave' });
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
    // Whoever left the waiting page might never learn that the account exists.
    if (!(await run(send, { holds: true }))) return;
    forgetIdCard();
    await tell('Customer Registered Successfully', 'success');
    open('LoginScreen');
  }

  return (
    <OtpForm
      run={run}
      title="otpStrings.lbl_otpscreen_otp"
      bar="beforeLogin"
      isShown={isOn('otpshow')}
      request={signUp ? () => callRegistration(reveal(signUp.requestJsonForOTP)) : requestActivation}
      onCode={signUp ? (...code) => register(reveal(signUp.requestJsonForSubReg), ...code) : activate}
    />
  );
}
