import type { ComponentProps } from 'react';

import { type Answers, type Question, QuestionForm } from '@/Component/Controller/AccountAccess/QuestionForm';
import { callPlatform, operation } from '@/core/wire/calls';
import { ValidateSecurityQuestionJSON } from '@/core/wire/operations';
import { usePlatform } from '@/widgets/platform';

interface Props extends Pick<ComponentProps<typeof QuestionForm>, 'title'> {
  questions: readonly Question[];
  onPassed: () => void;
}

/** A screen on which users prove who they are, with the answers that they once gave to two questions. */
export function IdentityCheck({ title, questions, onPassed }: Props) {
  const { ask } = usePlatform();

  async function submit(answers: Answers) {
    const request = makeRequestJSONValidateSecurityQuestion(answers);
    if (await ask(() => callPlatform(request), { holds: true })) onPassed();
  }

  return (
    <QuestionForm
      title={title}
      bar="beforeLogin"
      intro={{ text: 'Answer the following Security Questions' }}
      given={questions}
      button="globalStrings.btn_global_next"
      onSubmit={submit}
    />
  );
}

const makeRequestJSONValidateSecurityQuestion = (answers: Answers) =>
  operation(ValidateSecurityQuestionJSON.MethodName, { [ValidateSecurityQuestionJSON.Questions]: answers });
