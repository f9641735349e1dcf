import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  /** Its place in the list, from 0. */
  index: number;
  title: string;
  details: readonly (string | undefined)[];
  /** After so many lines the title and each detail are cut. */
  lines?: number;
  /** What stands at the right. */
  children?: ReactNode;
}

/** What a card of a list says: its number, a title, and smaller lines below that. */
export const NumberedCard = ({ index, title, details, lines, children }: Props) => (
  <View style={styles.card}>
    <Text allowFontScaling={false} style={ReminderStyles.ScheduleDigit}>
      {index + 1}
    </Text>
    <View style={styles.content}>
      <View style={styles.body}>
        <Text numberOfLines={lines} style={ReminderStyles.ScheduleTitle}>
          {title}
        </Text>
        {details.filter(Boolean).map((detail, place) => (
          <Text key={place} numberOfLines={lines} style={styles.detail}>
            {detail}
          </Text>
        ))}
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  // What is wide at the right takes a line of its own, before it breaks the title's words.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 8 },
  body: { flexGrow: 1, flexBasis: '50%', gap: 4 },
  detail: { fontSize: scaled(12), color: AppColors.textbox_color },
});
