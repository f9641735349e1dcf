import { useState } from 'react';
import { View } from 'react-native';

import { OpenerBox } from './OpenerBox';
import type { Days } from './periods';
import { TransactionHistoryStyle as styles } from './TransactionHistoryStyle';
import { DAY, readDate, writeDate } from '@/core/values/dates';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { DatePicker } from '@/widgets/fields/DatePicker';

export type DayLabels = Readonly<Record<keyof Days, TextKey>>;

export const startAndEnd: DayLabels = {
  startDate: 'TransactionHistory.Start_Date',
  endDate: 'TransactionHistory.End_Date',
};
export const fromAndTo: DayLabels = {
  startDate: 'TransactionHistory.lbl_TransactionHistory_From_Date',
  endDate: 'TransactionHistory.lbl_TransactionHistory_To_Date',
};

interface Props {
  labels: DayLabels;
  days: Days;
  /** Called for every day that is confirmed, the same one too. After a start day there is no end day. */
  onChange: (days: Days) => void;
  latest?: Date;
  /** What a box says once it has a day; that day, if nothing is said. */
  show?: (day: string, label: string) => string;
}

/** A first and a last day, chosen in this order. */
export function DayBoxes({ labels, days, onChange, latest, show = (day) => day }: Props) {
  const [picking, setPicking] = useState<keyof Days>();

  function open(box: keyof Days) {
    if (box === 'endDate' && !days.startDate) void tell('Please Select Start Date');
    else setPicking(box);
  }

  function close(date?: Date) {
    setPicking(undefined);
    if (!date) return;
    const day = writeDate(date, DAY);
    onChange(picking === 'startDate' ? { startDate: day, endDate: '' } : { ...days, endDate: day });
  }

  return (
    <View style={styles.bar}>
      {(['startDate', 'endDate'] as const).map((box) => (
        <OpenerBox
          key={box}
          title={labels[box]}
          text={days[box] ? show(days[box], strings(labels[box])) : strings(labels[box])}
          isOpen={picking === box}
          onPress={() => open(box)}
          style={styles.half}
        />
      ))}
      {picking && (
        <DatePicker title={labels[picking]} value={readDate(days[picking])} latest={latest} onClose={close} />
      )}
    </View>
  );
}
