import { type ReminderListModel, writePositions } from './storedRequests';
import {
  NOTIFICATION_TYPE_EMAIL,
  NOTIFICATION_TYPE_PUSH,
  NOTIFICATION_TYPE_SMS,
  SCHEDULE_TYPE_DAILY,
  SCHEDULE_TYPE_MONTHLY,
  SCHEDULE_TYPE_WEEKLY,
} from '@/core/config';
import { istValidEmail } from '@/core/values/checks';
import {
  addDays,
  DAY,
  daysBetween,
  readDate,
  readTime,
  rewriteDate,
  TIME,
  writeDate,
} from '@/core/values/dates';
import { createReminderJSON as wire } from '@/core/wire/operations';
import type { Members } from '@/core/wire/replies';
import { isBlank } from '@/forms/transaction/checks';
import type { TextKey } from '@/strings';
import type { Check } from '@/widgets/fields/formChecks';

/** When and how something is repeated, as the form holds it. */
export interface Schedule {
  name: string;
  description: string;
  email: string;
  alerts: ReadonlySet<string>;
  occurrence: string;
  /** The days of both occurrences stay while the other is in force. */
  weekdays: ReadonlySet<string>;
  monthDays: ReadonlySet<string>;
  start: string;
  end: string;
  time: string;
}

export const alertKinds: ReadonlyMap<string, TextKey> = new Map([
  [NOTIFICATION_TYPE_EMAIL, 'Reminder.lbl_Email'],
  [NOTIFICATION_TYPE_SMS, 'Reminder.lbl_SMS'],
  [NOTIFICATION_TYPE_PUSH, 'Reminder.lbl_Notification'],
]);
/** A record lists them in another order than the form. */
const storedAlerts = [NOTIFICATION_TYPE_EMAIL, NOTIFICATION_TYPE_PUSH, NOTIFICATION_TYPE_SMS];

export const occurrences: ReadonlyMap<string, TextKey> = new Map([
  [SCHEDULE_TYPE_DAILY, 'Reminder.lbl_Daily'],
  [SCHEDULE_TYPE_WEEKLY, 'Reminder.lbl_Weekly'],
  [SCHEDULE_TYPE_MONTHLY, 'Reminder.lbl_Monthly'],
]);

/** The platform counts the week from Sunday, and lists it from Monday. */
export const week = [
  { code: '2', name: 'Monday', short: 'Mon' },
  { code: '3', name: 'Tuesday', short: 'Tue' },
  { code: '4', name: 'Wednesday', short: 'Wed' },
  { code: '5', name: 'Thursday', short: 'Thu' },
  { code: '6', name: 'Friday', short: 'Fri' },
  { code: '7', name: 'Saturday', short: 'Sat' },
  { code: '1', name: 'Sunday', short: 'Sun' },
] as const;
export const weekdayCodes: readonly string[] = week.map(({ code }) => code);

/** Those that every month has. */
export const DaysOfmonth = Array.from({ length: 28 }, (_, index) => String(index + 1));

export const blankSchedule: Schedule = {
  name: '',
  description: '',
  email: '',
  alerts: new Set([NOTIFICATION_TYPE_EMAIL]),
  occurrence: SCHEDULE_TYPE_DAILY,
  weekdays: new Set(),
  monthDays: new Set(),
  start: '',
  end: '',
  time: '',
};

/** The form of a stored record. */
export function scheduleOf(record: ReminderListModel): Schedule {
  const occurrence = occurrences.has(record.ScheduleType) ? record.ScheduleType : SCHEDULE_TYPE_DAILY;
  const alerts = record.NotificationType.filter((code) => alertKinds.has(code));
  const daysIf = (wanted: string) => new Set(occurrence === wanted ? record.ScheduleData : []);
  const time = readTime(record.Time);
  return {
    name: record.Title,
    description: record.Description,
    email: record.Email,
    alerts: alerts.length > 0 ? new Set(alerts) : blankSchedule.alerts,
    occurrence,
    weekdays: daysIf(SCHEDULE_TYPE_WEEKLY),
    monthDays: daysIf(SCHEDULE_TYPE_MONTHLY),
    start: rewriteDate(record.StartDate, DAY) ?? '',
    end: rewriteDate(record.EndDate, DAY) ?? '',
    time: time ? writeDate(time, TIME) : '',
  };
}

/** The `RequestData` of a form. `Id` names the record that it replaces. */
export function recordOf(schedule: Schedule, Id?: unknown): Members {
  const days = chosenDays(schedule);
  return {
    [wire.TITLE]: schedule.name.trim(),
    [wire.DESCRIPTION]: schedule.description.trim(),
    [wire.EMAIL]: schedule.email.trim(),
    [wire.SCHEDULETYPE]: schedule.occurrence,
    [wire.STARTDATE]: schedule.start,
    [wire.ENDDATE]: schedule.end,
    [wire.TIME]: schedule.time,
    [wire.ISACTIVE]: '1',
    [wire.NOTIFICATIONTYPE]: writePositions(storedAlerts.filter((code) => schedule.alerts.has(code))),
    [wire.ID]: Id,
    [wire.SCHEDULEDATA]: days ? writePositions(days) : '',
  };
}

const selectedDays = ({ weekdays }: Schedule) => weekdayCodes.filter((code) => weekdays.has(code));
const selectedDaysOfmonth = ({ monthDays }: Schedule) => DaysOfmonth.filter((day) => monthDays.has(day));

/** The days of the occurrence that is in force. A daily one has none to choose. */
function chosenDays(schedule: Schedule): string[] | undefined {
  if (schedule.occurrence === SCHEDULE_TYPE_WEEKLY) return selectedDays(schedule);
  return schedule.occurrence === SCHEDULE_TYPE_MONTHLY ? selectedDaysOfmonth(schedule) : undefined;
}

/** Whether each of the days comes up between start and end. If it ever does, it does within 31 days. */
function comeUp(days: readonly string[], { start, end }: Schedule, numberOf: (date: Date) => number) {
  const [first, last] = [readDate(start), readDate(end)];
  if (!first || !last) return false;
  const length = Math.min(daysBetween(first, last) + 1, 31);
  const passing = Array.from({ length }, (_, index) => String(numberOf(addDays(first, index))));
  return days.every((day) => passing.includes(day));
}

const getSelectedDaysValid = (schedule: Schedule) =>
  comeUp(selectedDays(schedule), schedule, (date) => date.getDay() + 1);
const getSelectedDateValid = (schedule: Schedule) =>
  comeUp(selectedDaysOfmonth(schedule), schedule, (date) => date.getDate());

export interface Rules {
  noName: TextKey;
  needsEmail: boolean;
}

export function scheduleChecks(schedule: Schedule, { noName, needsEmail }: Rules, now = new Date()): Check[] {
  const { name, description, alerts, occurrence, start, end, time } = schedule;
  const email = schedule.email.trim();
  const firstTime = readDate(`${start} ${time}`);
  return [
    [isBlank(name), noName],
    [isBlank(description), 'Reminder.msg_enter_reminder_desc'],
    [alerts.size === 0, 'Reminder.msg_select_alert_type'],
    [needsEmail && email === '', 'Reminder.msg_enter_email'],
    [email !== '' && !istValidEmail(email), 'Reminder.msg_enter_valid_email'],
    [chosenDays(schedule)?.length === 0, 'Reminder.msg_select_valid_days'],
    [start === '', 'Reminder.msg_enter_start_date'],
    [end === '', 'Reminder.msg_enter_end_date'],
    [start > end, 'Reminder.msg_select_proper_date'],
    [time === '', 'Reminder.msg_enter_time'],
    [start === end && firstTime !== undefined && firstTime < now, 'Reminder.msg_select_proper_time'],
    [
      occurrence === SCHEDULE_TYPE_WEEKLY && !getSelectedDaysValid(schedule),
      'Reminder.msg_select_valid_days_between',
    ],
    [
      occurrence === SCHEDULE_TYPE_MONTHLY && !getSelectedDateValid(schedule),
      'Reminder.msg_select_valid_dates_between',
    ],
  ];
}
