import { addDays, addMonths, DAY, lastDayOfMonth, startOfMonth, writeDate } from '@/core/values/dates';
import { getReport as wire } from '@/core/wire/operations';
import type { Members } from '@/core/wire/replies';

/** Two days as the platform writes them; each is empty until it is chosen. */
export interface Days {
  startDate: string;
  endDate: string;
}

export const noDays: Days = { startDate: '', endDate: '' };

/** What a report's condition says of whole days. */
export const timesOf = ({ startDate, endDate }: Days): Members => ({
  [wire.StartTime]: `${startDate} 00:00:00`,
  [wire.EndTime]: `${endDate} 23:59:59`,
});

const between = (first: Date, last: Date) =>
  timesOf({ startDate: writeDate(first, DAY), endDate: writeDate(last, DAY) });
const monthOf = (day: Date) => between(startOfMonth(day), lastDayOfMonth(day));

/** The periods of the history, in the order of its list. A custom range has no times until it has both days. */
export const periods = {
  Last_5_Transaction: () => ({}),
  Today: (today) => between(today, today),
  Yesterday: (today) => between(addDays(today, -1), addDays(today, -1)),
  Last_7_Day: (today) => between(addDays(today, -7), today),
  Last_30_Day: (today) => between(addDays(today, -30), today),
  This_Month: monthOf,
  // From Sunday to Saturday
  Last_Week: (today) => between(addDays(today, -today.getDay() - 7), addDays(today, -today.getDay() - 1)),
  Last_Month: (today) => monthOf(addMonths(today, -1)),
  Custom_Range: (_, days) => (days.endDate ? timesOf(days) : undefined),
} satisfies Record<string, (today: Date, custom: Days) => Members | undefined>;

export type Period = keyof typeof periods;
