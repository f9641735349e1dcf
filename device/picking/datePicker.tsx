import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';

import type { AskForDate, DateInputProps, DateWish } from './datePickerTypes';

/** With a latest day alone, the library would take 1970 for the earliest. Android's own dialog begins with 1900. */
const firstDay = new Date(1901, 0, 1);

const ask = (mode: 'date' | 'time', value: Date, { earliest, latest }: Partial<DateWish> = {}) =>
  new Promise<Date | undefined>((resolve, reject) =>
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: earliest ?? firstDay,
      maximumDate: latest,
      is24Hour: true,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: reject,
    }),
  );

/*
 * The phone knows the history of its zone, and the app's engine counts today's offset from Greenwich for every day. So a
 * day is picked at noon, where it stays the same for both, and a time on a day when no clocks changed anywhere.
 */
const noonOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);
const timeOf = (date: Date) => new Date(2025, 0, 15, date.getHours(), date.getMinutes());

/** Android has a dialog for the day and one for the time, and none for both. */
const askAndroid: AskForDate = async (wish) => {
  const day = wish.mode === 'time' ? wish.start : await ask('date', noonOf(wish.start), wish);
  if (!day || wish.mode === 'date') return day;
  const time = await ask('time', timeOf(wish.start));
  return (
    time && new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes())
  );
};

/** Where the system has no dialog for dates, the app puts `DateInput` into one of its own. */
export const askForDate: AskForDate | undefined = Platform.OS === 'android' ? askAndroid : undefined;

/** The wheels of an iPhone. */
export function DateInput({ label, mode, start, earliest, latest, onChange }: DateInputProps) {
  const [value, setValue] = useState(mode === 'date' ? noonOf(start) : start);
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
