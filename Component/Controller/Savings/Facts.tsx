import { StyleSheet, View } from 'react-native';

import { strings, type TextKey } from '@/strings';
import { ReminderStyles } from '@/widgets/look/sheets';
import { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';

/** One without a value is left out. */
export type Fact = readonly [label: TextKey, value: string | undefined];

/** The card over a form that says what the form is about. */
export const Facts = ({ facts }: { facts: readonly Fact[] }) => (
  <View style={[ReminderStyles.ScheduleType, styles.card]}>
    {facts.map(
      ([label, value]) =>
        value !== undefined && <ConfirmationRow key={label} fieldName={strings(label)} fieldValue={value} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: 8, paddingVertical: 8 },
});
