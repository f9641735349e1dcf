import {
  type Answers,
  QuestionForm,
  type QuestionTexts,
} from '@/Component/Controller/AccountAccess/QuestionForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { ReSetSecurityQuestions as resetJSON } from '@/core/wire/operations';
import { METHODNAME } from '@/core/wire/vocabulary';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { useOperation } from '@/widgets/useOperation';

/** Replaces the two questions that are asked when a login password is forgotten. */
export function ReSetSecurityQuestions({ reset }: ScreenProps<'ReSetSecurityQuestions'>) {
  const run = useOperation();

  async function submit(answers: Answers) {
    const request = makeRequestJSONSetSecurityQuestion(answers);
    const reply = await run(() => callPlatform(request), { lost: 'globalStrings.msg_global_secret_unknown' });
    if (!reply) return;
    await tell(
      strings('reSetSecurityquestionStrings.msg_reSetSecurityquestion_Change_successfully'),
      'success',
    );
    reset('DrawerStack');
  }

  return (
    <QuestionForm
      title="reSetSecurityquestionStrings.lbl_reSetSecurityquestion_Title"
      texts={texts}
      button="globalStrings.btn_global_submit"
      onBack={() => reset('DrawerStack')}
      onSubmit={submit}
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
