import { NativeModules } from 'react-native';

/** The module of `@react-native-ml-kit/text-recognition`, whose own wrapper comes as source that our compiler refuses. */
const recogniser = (): { recognize(uri: string, script: 'Latin'): Promise<{ text: string }> } =>
  NativeModules.TextRecognition;

export const OCRReader = {
  /**
   * Reports the text in a picture, line by line; an empty text when none can be read. The recogniser knows no
   * Bengali letters, so of such a card it reads what is written in Latin ones.
   */
  runTextRecog(uri: string, report: (text: string) => void): Promise<void> {
    return recogniser()
      .recognize(uri, 'Latin')
      .then(
        ({ text }) => report(text),
        () => report(''),
      );
  },
};
