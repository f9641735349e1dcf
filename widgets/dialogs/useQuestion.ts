import { useCallback, useState } from 'react';

interface Question<About, Answer> {
  about: About;
  answer: (answer?: Answer) => void;
}

/**
 * A dialog in the middle of a flow: `await ask(about)` shows it, and goes on with the answer. While there is a
 * question, the screen draws its dialog: `{question && <Dialog … onClose={question.answer} />}`.
 */
export function useQuestion<About, Answer>() {
  const [question, setQuestion] = useState<Question<About, Answer>>();
  const ask = useCallback(
    (about: About) =>
      new Promise<Answer | undefined>((resolve) => {
        setQuestion({
          about,
          answer(answer) {
            setQuestion(undefined);
            resolve(answer);
          },
        });
      }),
    [],
  );
  return [ask, question] as const;
}
