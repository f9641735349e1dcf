import { IdentityCheck } from './IdentityCheck';
import type { Question } from '@/Component/Controller/AccountAccess/QuestionForm';
import { FLAGFROM_FORGOT_PASSWORD } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';

declare module '@/core/routes' {
  interface RouteParams {
    ForgotPasswordSecurityQuestionScreen: { questions: readonly Question[] };
  }
}

/** Asks somebody who has forgotten the login password two questions, before another one can be chosen. */
export const ForgotPasswordSecurityQuestionScreen = ({
  params,
  open,
}: ScreenProps<'ForgotPasswordSecurityQuestionScreen'>) => (
  <IdentityCheck
    title="ForgotPasswordString.lbl_forgotpasswordscreen_header"
    questions={params.questions}
    onPassed={() => open('MPINPasswordScreen', { flagFrom: FLAGFROM_FORGOT_PASSWORD })}
  />
);
