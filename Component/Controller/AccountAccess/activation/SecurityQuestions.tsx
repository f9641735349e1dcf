import { type CredentialFlags, keepAnswers } from './activation';
import { useLastStep } from './useLastStep';
import { type Answers, QuestionForm } from '@/Component/Controller/AccountAccess/QuestionForm';
import {
  type SignUp,
  useRegistrationOtp,
} from '@/Component/Controller/AccountAccess/registration/useRegistrationOtp';
import type { ScreenProps } from '@/core/navigation';

declare module '@/core/routes' {
  interface RouteParams {
    SecurityQuestions: CredentialFlags | SignUp;
  }
}

/** Choose two security questions, on the way through an activation or a registration. */
export function SecurityQuestions({ params, open, leave }: ScreenProps<'SecurityQuestions'>) {
  const requestOtp = useRegistrationOtp();
  const finish = useLastStep();

  async function activate(answers: Answers, flags: CredentialFlags) {
    keepAnswers(answers);
    if (flags.flagloginpinset !== '1' || flags.flagmpinset !== '1') return open('MPINPasswordScreen', flags);
    return finish({}, { withKey: true });
  }

  /** The platform takes no answers from somebody who registers. */
  async function register(signUp: SignUp) {
    const { hasFailed } = await requestOtp(signUp);
    if (hasFailed) leave();
  }

  return (
    <QuestionForm
      title="SelfsignupScreenStrings.lbl_SelfsignupScreen_header"
      bar="beforeLogin"
      intro="securityquestionStrings.lbl_secquescreen_configure"
      button="globalStrings.btn_global_next"
      onNoQuestions={'flagFrom' in params ? leave : undefined}
      onSubmit={(answers) => ('flagFrom' in params ? register(params) : activate(answers, params))}
    />
  );
}
