import {
  type Answers,
  QuestionForm,
  type QuestionTexts,
} from '@/Component/Controller/AccountAccess/QuestionForm';
import { useSecretChange } from '@/Component/Controller/AccountAccess/useSecretChange';
import type { ScreenProps } from '@/core/navigation';
import { ReSetSecurityQuestions as resetJSON } from '@/core/wire/operations';
import { METHODNAME } from '@/core/wire/vocabulary';

/** Replaces the two questions that are asked when a login password is forgotten. */
export function ReSetSecurityQuestions({ goHome }: ScreenProps<'ReSetSecurityQuestions'>) {
  const change = useSecretChange(
    'reSetSecurityquestionStrings.msg_reSetSecurityquestion_Change_successfully',
    goHome,
  );

  return (
    <QuestionForm
      title="reSetSecurityquestionStrings.lbl_reSetSecurityquestion_Title"
      texts={texts}
      button="globalStrings.btn_global_submit"
      onBack={goHome}
      onSubmit={(answers) => change(makeRequestJSONSetSecurityQuestion(answers))}
    />
  );
}

/** The one request on the sealed road that names its method only once. */
const makeRequestJSONSetSecurityQuestion = (answers: Answers) => ({
  [METHODNAME]: resetJSON.MethodName,
  [resetJSON.Question]: answers,
});

const texts: QuestionTexts = {
  rows: [
    {
      pick: 'reSetSecurityquestionStrings.lbl_select_question_number1',
      answer: 'reSetSecurityquestionStrings.lbl_reSetSecurityquestion_answer1',
      missing: 'reSetSecurityquestionStrings.msg_reSetSecurityquestion_answer1',
    },
    {
      pick: 'reSetSecurityquestionStrings.lbl_select_question_number2',
      answer: 'reSetSecurityquestionStrings.lbl_reSetSecurityquestion_answer2',
      missing: 'reSetSecurityquestionStrings.msg_reSetSecurityquestion_answer2',
    },
  ],
  same: 'reSetSecurityquestionStrings.msg_reSetSecurityquestion_both_security_question_can_not_be_same_choose_different_question',
};
