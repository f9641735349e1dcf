import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';

import { NumberedCard } from '@/widgets/lists/NumberedCard';
import { ReminderStyles } from '@/widgets/look/sheets';

interface Props extends ComponentProps<typeof NumberedCard> {
  /** What stands at the right, one below the other. */
  points: readonly (string | undefined)[];
}

/** A reminder or a scheduled payment in its list. */
export const RequestCard = ({ points, ...card }: Props) => (
  <NumberedCard {...card}>
    <Text style={[ReminderStyles.SchedulePointText, styles.points]}>{points.filter(Boolean).join('\n')}</Text>
  </NumberedCard>
);

const styles = StyleSheet.create({
  points: { maxWidth: '40%', marginTop: 2, textAlign: 'right' },
});
