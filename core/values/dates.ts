/*
 * Every date text is read and written here, in the phone's own time. `new Date('2026-03-07')` is midnight in
 * Greenwich, and so the day before for everybody west of it.
 */

/** How the platform writes a day, a time of day, and both. Such texts sort as their dates do. */
export const DAY = 'YYYY-MM-DD';
export const TIME = 'HH:mm';
export const DAY_AND_TIME = 'YYYY-MM-DD HH:mm:ss';
/** Days for people to read. */
export const SHOWN_DAY = 'DD MMM YYYY';
export const LONG_DAY = 'YYYY-MMMM-DD';

const dateText =
  /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?)(?::(\d\d)(?::(\d\d)(?:[.,]\d+)?)?)? ?(Z|[+-]\d\d(?::?\d\d)?)?)?$/;

/** What a calendar and a clock show. */
interface Moment {
  year: number;
  month: number;
  day: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** What a text says that begins with the year. Nothing for any other text, and for a day that the calendar lacks. */
function momentIn(text: string): (Moment & { zone?: string }) | undefined {
  const parts = dateText.exec(text.trim());
  if (!parts) return undefined;
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = parts
    .slice(1, 7)
    .map((digits) => Number(digits ?? 0));
  const isDay = year >= 1000 && month >= 1 && month <= 12 && day >= 1 && day <= daysIn(year, month - 1);
  if (!isDay || hours > 23 || minutes > 59 || seconds > 59) return undefined;
  return { year, month, day, hours, minutes, seconds, zone: parts[7] };
}

/** The date in a text, with as much of the time as it has. It is local time unless it names a zone. */
export function readDate(text: string): Date | undefined {
  const moment = momentIn(text);
  if (!moment) return undefined;
  const { year, month, day, hours, minutes, seconds, zone } = moment;
  return zone
    ? new Date(Date.UTC(year, month - 1, day, hours, minutes - minutesAhead(zone), seconds))
    : new Date(year, month - 1, day, hours, minutes, seconds);
}

/** A time of day such as "14:05", on a day when no clocks changed anywhere. Today may lack an hour. */
export const readTime = (text: string): Date | undefined => readDate(`2025-01-15 ${text.trim() || '?'}`);

function minutesAhead(zone: string): number {
  const digits = zone.replace(/\D/g, '');
  return (zone.startsWith('-') ? -1 : 1) * (Number(digits.slice(0, 2)) * 60 + Number(digits.slice(2)));
}

const months = 'January February March April May June July August September October November December'.split(
  ' ',
);
const monthOf = ({ month }: Moment) => months[month - 1] ?? '';
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** A day as documents print it: "01 Jan 1990" or "1990-01-01". Nothing for any other wording, which could be misread. */
export function readPrintedDay(text: string): Date | undefined {
  if (/^\d{4}-\d\d-\d\d$/.test(text.trim())) return readDate(text);
  const [, day, name, year] = /^(\d\d?) ([a-z]{3}) (\d{4})$/.exec(text.trim().toLowerCase()) ?? [];
  const month = months.findIndex((known) => known.slice(0, 3).toLowerCase() === name) + 1;
  return month > 0 ? readDate(`${year}-${month}-${day}`) : undefined;
}

/** What can stand in a pattern. Where one sign begins another, the longer comes first. */
const signs = {
  YYYY: ({ year }) => String(year),
  MMMM: monthOf,
  MMM: (moment) => monthOf(moment).slice(0, 3),
  MM: ({ month }) => twoDigits(month),
  DD: ({ day }) => twoDigits(day),
  HH: ({ hours }) => twoDigits(hours),
  hh: ({ hours }) => twoDigits(hours % 12 || 12),
  mm: ({ minutes }) => twoDigits(minutes),
  ss: ({ seconds }) => twoDigits(seconds),
  a: ({ hours }) => (hours < 12 ? 'am' : 'pm'),
} satisfies Record<string, (moment: Moment) => string>;
const anySign = new RegExp(Object.keys(signs).join('|'), 'g');

const write = (moment: Moment, pattern: string) =>
  pattern.replace(anySign, (sign) => signs[sign as keyof typeof signs](moment));

/** The date in a pattern such as "DD MMM YYYY, HH:mm". Months have their English names in every language. */
export const writeDate = (date: Date, pattern: string): string =>
  write(
    {
      year: date.getFullYear(),
      month: date.getMonth() + 1,
      day: date.getDate(),
      hours: date.getHours(),
      minutes: date.getMinutes(),
      seconds: date.getSeconds(),
    },
    pattern,
  );

/**
 * A date text in another pattern, or nothing when it can't be read. Only one with a zone goes by the phone's clock. That
 * skips some hours, midnights among them, and the engine of phones reads old dates with the offset of today.
 */
export function rewriteDate(text: string, pattern: string): string | undefined {
  const moment = momentIn(text);
  if (!moment?.zone) return moment && write(moment, pattern);
  const date = readDate(text);
  return date && writeDate(date, pattern);
}

/* Days are counted by the calendar: when the clocks change, one of them has 23 or 25 hours. */

const daysIn = (year: number, month: number) => new Date(Date.UTC(year, month + 1, 0)).getUTCDate();

export const startOfDay = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());
export const startOfMonth = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), 1);
export const lastDayOfMonth = (date: Date): Date => new Date(date.getFullYear(), date.getMonth() + 1, 0);

/** The same time of day, so many days later. */
export function addDays(date: Date, days: number): Date {
  const later = new Date(date);
  later.setDate(date.getDate() + days);
  return later;
}

/** The same day of a later month, or its last day where it is shorter. */
export function addMonths(date: Date, count: number): Date {
  const later = new Date(date);
  const month = date.getMonth() + count;
  later.setMonth(month, Math.min(date.getDate(), daysIn(date.getFullYear(), month)));
  return later;
}

const dayNumber = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;

/** How many midnights lie between two dates; below zero when the second is on an earlier day. */
export const daysBetween = (from: Date, to: Date): number => dayNumber(to) - dayNumber(from);
