import { useState } from 'react';

import { IdentityCheck } from './IdentityCheck';
import { type Question, questionsOf } from '@/Component/Controller/AccountAccess/QuestionForm';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { AskSecurityQuestionJSON } from '@/core/wire/operations';
import { getSecurityQuestionResponse } from '@/core/wire/replies';
import { passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

/** Asks the user's two questions before the MPIN can be reset. */
export function ResetMpinSecurityQuestion({ open }: ScreenProps<'ResetMpinSecurityQuestion'>) {
  const { ask } = usePlatform();
  const [questions, setQuestions] = useState<readonly Question[]>([]);
  useOnOpen(async () => {
    const reply = await ask(() => callPlatform(makeRequestJSONAskSecurityQuestion()));
    if (!reply) return;
    const { arrQuestionID, arrQuestion } = getSecurityQuestionResponse(reply);
    const asked = questionsOf(arrQuestionID, arrQuestion);
    if (passes([[asked.length < 2, 'globalStrings.msg_global_something_went_wrong']])) setQuestions(asked);
  });

  return (
    <IdentityCheck
      title="ResetMPinStrings.lbl_ResetMpinScreen_header"
      questions={questions}
      onPassed={() => open('ResetMPinOTPScreen')}
    />
  );
}

const makeRequestJSONAskSecurityQuestion = () => operation(AskSecurityQuestionJSON.MethodName);
