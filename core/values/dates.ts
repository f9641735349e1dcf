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

/**
 * The date in a text that begins with the year, with as much of the time as it has. It is local time unless it names
 * a zone. Nothing for any other text, and for a day that the calendar lacks.
 */
export function readDate(text: string): Date | undefined {
  const parts = dateText.exec(text.trim());
  if (!parts) return undefined;
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = parts
    .slice(1, 7)
    .map((digits) => Number(digits ?? 0));
  const isDay = year >= 1000 && month >= 1 && month <= 12 && day >= 1 && day <= daysIn(year, month - 1);
  if (!isDay || hours > 23 || minutes > 59 || seconds > 59) return undefined;
  const zone = parts[7];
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
const monthOf = (date: Date) => months[date.getMonth()] ?? '';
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
  YYYY: (date) => String(date.getFullYear()),
  MMMM: monthOf,
  MMM: (date) => monthOf(date).slice(0, 3),
  MM: (date) => twoDigits(date.getMonth() + 1),
  DD: (date) => twoDigits(date.getDate()),
  HH: (date) => twoDigits(date.getHours()),
  hh: (date) => twoDigits(date.getHours() % 12 || 12),
  mm: (date) => twoDigits(date.getMinutes()),
  ss: (date) => twoDigits(date.getSeconds()),
  a: (date) => (date.getHours() < 12 ? 'am' : 'pm'),
} satisfies Record<string, (date: Date) => string>;
const anySign = new RegExp(Object.keys(signs).join('|'), 'g');

/** The date in a pattern such as "DD MMM YYYY, HH:mm". Months have their English names in every language. */
export const writeDate = (date: Date, pattern: string): string =>
  pattern.replace(anySign, (sign) => signs[sign as keyof typeof signs](date));

/** A date text in another pattern, or nothing when it can't be read. */
export function rewriteDate(text: string, pattern: string): string | undefined {
  const date = readDate(text);
  return date && writeDate(date, pattern);
}

/* Days are counted by the calendar: when the clocks change, one of them has 23 or 25 hours. */

const daysIn = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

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
