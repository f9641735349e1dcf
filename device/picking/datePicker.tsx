import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';

import type { AskForDate, DateInputProps, DateWish } from './datePickerTypes';

const ask = (mode: 'date' | 'time', value: Date, { earliest, latest }: Partial<DateWish> = {}) =>
  new Promise<Date | undefined>((resolve, reject) =>
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: earliest,
      maximumDate: latest,
      is24Hour: true,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: reject,
    }),
  );

/** At noon, no other offset from Greenwich makes it another day. */
const noonOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);

/** Android has a dialog for the day and one for the time, and none for both. */
const askAndroid: AskForDate = async (wish) => {
  const day = wish.mode === 'time' ? wish.start : await ask('date', noonOf(wish.start), wish);
  if (!day || wish.mode === 'date') return day;
  const time = await ask('time', wish.start);
  return (
    time && new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes())
  );
};

/** Where the system has no dialog for dates, the app puts `DateInput` into one of its own. */
export const askForDate: AskForDate | undefined = Platform.OS === 'android' ? askAndroid : undefined;

/** The wheels of an iPhone. */
export function DateInput({ label, mode, start, earliest, latest, onChange }: DateInputProps) {
  const [value, setValue] = useState(start);
  return (
    <DateTimePicker
      aria-label={label}
      display="spinner"
      themeVariant="light"
      mode={mode}
      value={value}
      minimumDate={earliest}
      maximumDate={latest}
      onValueChange={(_, date) => {
        setValue(date);
        onChange(date);
      }}
    />
  );
}
