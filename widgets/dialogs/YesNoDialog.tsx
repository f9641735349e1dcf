/*
 * Draws a question as the bold title of a dialog card, then whatever the owner adds, then a Yes
 * and a No button. A press is only reported through `onAnswer`, so the owner must stop drawing the
 * dialog to close it. `Dialog` gets no `onBack` here, so the phone's back key is swallowed and
 * does not count as a no.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';

import { Dialog } from './Dialog';
import { Button, ButtonRow } from '@/widgets/Button';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  title: string;
  onAnswer: (isYes: boolean) => void;
  /** What stands between the question and the buttons. */
  children?: ReactNode;
}

/** Asks something that only yes or no can answer. */
export const YesNoDialog = ({ title, onAnswer, children }: Props) => (
  <Dialog label={title}>
    <Text style={styles.title}>{title}</Text>
    {children}
    <ButtonRow>
      <Button label="globalStrings.lbl_yes" onPress={() => onAnswer(true)} style={styles.button} />
      <Button
        label="globalStrings.lbl_no"
        onPress={() => onAnswer(false)}
        style={[styles.button, styles.no]}
        captionStyle={styles.noCaption}
      />
    </ButtonRow>
  </Dialog>
);

const styles = StyleSheet.create({
  title: { fontSize: scaled(18), fontWeight: 'bold', textAlign: 'center', color: AppColors.primary_color },
  button: { flex: 1 },
  no: { backgroundColor: AppColors.Light_gray },
  noCaption: { color: AppColors.text_gray_color },
});
