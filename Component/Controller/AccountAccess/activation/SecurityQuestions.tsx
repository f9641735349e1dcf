import { type CredentialFlags, keepAnswers } from './activation';
import type { SignUp } from './OTPScreen';
import { useLastStep } from './useLastStep';
import { awaitOtp } from '@/Component/Controller/AccountAccess/OtpForm';
import { type Answers, QuestionForm } from '@/Component/Controller/AccountAccess/QuestionForm';
import type { ScreenProps } from '@/core/navigation';
import { getRequestUniqueID } from '@/core/phone';
import { callRegistration } from '@/core/wire/calls';
import { REQUEST_UNIQUE_ID } from '@/core/wire/vocabulary';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    SecurityQuestions: CredentialFlags | SignUp;
  }
}

/** Choose two security questions, on the way through an activation or a registration. */
export function SecurityQuestions({ params, open }: ScreenProps<'SecurityQuestions'>) {
  const run = useOperation();
  const finish = useLastStep();

  async function activate(answers: Answers, flags: CredentialFlags) {
    keepAnswers(answers);
    if (flags.flagloginpinset !== '1' || flags.flagmpinset !== '1') return open('MPINPasswordScreen', flags);
    return finish({}, { withKey: true });
  }

  /** The platform takes no answers from somebody who registers. */
  async function register(signUp: SignUp) {
    const requestJsonForOTP = {
      ...signUp.requestJsonForOTP,
      [REQUEST_UNIQUE_ID]: getRequestUniqueID(),
    };
    const reply = await run(() => callRegistration(requestJsonForOTP), { refusal: 'leave' });
    if (reply && awaitOtp(reply)) open('OTPScreen', { ...signUp, requestJsonForOTP });
  }

  return (
    <QuestionForm
      title="SelfsignupScreenStrings.lbl_SelfsignupScreen_header"
      bar="beforeLogin"
      intro="securityquestionStrings.lbl_secquescreen_configure"
      button="globalStrings.btn_global_next"
      onSubmit={(answers) => ('flagFrom' in params ? register(params) : activate(answers, params))}
    />
  );
}
