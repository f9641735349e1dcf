import { type ComponentProps, type Dispatch, type SetStateAction, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useMoves, useOnOpen } from '@/core/navigation';
import { getRequestUniqueID } from '@/core/phone';
import { callRegistration } from '@/core/wire/calls';
import { getSecurityQuestions } from '@/core/wire/operations';
import { getSecurityQuestionResponse, isAccepted } from '@/core/wire/replies';
import { METHODNAME, REQUEST_UNIQUE_ID } from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { Select } from '@/widgets/fields/Select';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { lookUp } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';
import { type Label, labelText } from '@/widgets/text';
import { warn } from '@/widgets/verdict';

export interface Question {
  id: string;
  text: string;
}

/** The id of each question with the answer to it. */
export type Answers = Readonly<Record<string, string>>;

export interface QuestionTexts {
  rows: readonly { pick: TextKey; answer: TextKey; missing: TextKey }[];
  same: TextKey;
}

interface Props extends Pick<ComponentProps<typeof Screen>, 'title' | 'bar' | 'button' | 'onBack'> {
  intro?: Label;
  /** The two questions to answer. Without them the user picks two from those of the platform. */
  given?: readonly Question[];
  texts?: QuestionTexts;
  /** Gets the answers as typed, once all of them are there. */
  onSubmit: (answers: Answers) => void;
  /** Leads elsewhere than to the login when the platform gives no questions. */
  onNoQuestions?: () => void;
}

/** A screen with two security questions, given or picked, and their answers. */
export function QuestionForm({ intro, given, texts = usualTexts, onSubmit, onNoQuestions, ...frame }: Props) {
  const offered = useOfferedQuestions(!given, onNoQuestions);
  const [picked, setPicked] = useState(['', '']);
  const [answers, setAnswers] = useState(['', '']);
  const asked = given ?? picked.flatMap((id) => offered.filter((question) => question.id === id));

  function submit() {
    const isInOrder = passes([
      ...texts.rows.map(({ missing }, row): Check => [!answers[row]?.trim(), missing]),
      [new Set(asked.map(({ text }) => text)).size < 2, texts.same],
    ]);
    if (isInOrder) onSubmit(Object.fromEntries(answers.map((answer, row) => [asked[row]?.id ?? '', answer])));
  }

  return (
    <Screen {...frame} onButton={submit}>
      <View style={[shared.form, styles.form]}>
        {intro && <Text style={styles.intro}>{labelText(intro)}</Text>}
        {texts.rows.map(({ pick, answer }, row) => (
          <View key={pick}>
            {given ? (
              <Text style={styles.question}>{given[row]?.text}</Text>
            ) : (
              <Select
                title={pick}
                options={offered.length > 0 ? offered.map(({ id, text }) => ({ id, label: text })) : notYet()}
                value={picked[row] ?? ''}
                onChange={(id) => offered.length > 0 && change(setPicked, row, id)}
              />
            )}
            <AppTextField
              title={answer}
              label={given?.[row]?.text}
              value={answers[row] ?? ''}
              onChangeText={(text) => change(setAnswers, row, text)}
              onSubmit={row === texts.rows.length - 1 ? submit : undefined}
            />
          </View>
        ))}
      </View>
    </Screen>
  );
}

/** What the lists say until the questions have come. */
const notYet = () => [{ id: 'none', label: strings('globalStrings.msg_please_wait') }];

const change = (set: Dispatch<SetStateAction<string[]>>, row: number, value: string) =>
  set((before) => before.map((old, place) => (place === row ? value : old)));

/** The questions that the platform offers. Without them there is nothing to do here. */
function useOfferedQuestions(isWanted: boolean, onNoQuestions?: () => void): readonly Question[] {
  const { open } = useMoves();
  const giveUp = onNoQuestions ?? (() => open('LoginScreen'));
  const [questions, setQuestions] = useState<readonly Question[]>([]);
  useOnOpen(async () => {
    if (!isWanted) return;
    const request = {
      [METHODNAME]: getSecurityQuestions.MethodName,
      [REQUEST_UNIQUE_ID]: getRequestUniqueID(),
    };
    const reply = await lookUp(() => callRegistration(request));
    if (!reply) return giveUp();
    if (!isAccepted(reply)) return warn(reply).then(giveUp);
    const { arrQuestionID, arrQuestion } = getSecurityQuestionResponse(reply);
    setQuestions(questionsOf(arrQuestionID, arrQuestion));
  });
  return questions;
}

/** Questions from the two lists in which the platform names them. */
export const questionsOf = (ids: readonly string[], texts: readonly string[]): Question[] =>
  ids.flatMap((id, place) => {
    const text = texts[place];
    return text ? [{ id, text }] : [];
  });

const usualTexts: QuestionTexts = {
  rows: [
    {
      pick: 'securityquestionStrings.lbl_select_question_number1',
      answer: 'securityquestionStrings.lbl_secquescreen_answer1',
      missing: 'securityquestionStrings.msg_secquescreen_answer1',
    },
    {
      pick: 'securityquestionStrings.lbl_select_question_number2',
      answer: 'securityquestionStrings.lbl_secquescreen_answer2',
      missing: 'securityquestionStrings.msg_secquescreen_answer2',
    },
  ],
  same: 'securityquestionStrings.msg_secquescreen_both_security_question_can_not_be_same_choose_different_question',
};

const styles = StyleSheet.create({
  form: { gap: 28 },
  intro: { marginTop: 16, fontSize: scaled(15), textAlign: 'center', color: AppColors.dark_gray_color },
  question: { fontSize: scaled(14), fontWeight: 'bold', color: AppColors.dark_gray_color },
});
