import { blankSchedule, recordOf, type Schedule, scheduleChecks, scheduleOf } from './schedule';
import { parseGetReminderList } from './storedRequests';

const good: Schedule = {
  ...blankSchedule,
  name: 'Rent',
  description: 'For the stall',
  email: 'awa@mail.example',
  start: '2026-03-03',
  end: '2026-03-05',
  time: '08:30',
};
const weekly = (...days: string[]) => ({ occurrence: '1', weekdays: new Set(days) });
const monthly = (...days: string[]) => ({ occurrence: '2', monthDays: new Set(days) });

/** A Tuesday. The clocks change on the Sunday after it. */
const now = new Date(2026, 2, 3, 8, 30, 20);

const complaint = (changes: Partial<Schedule>, needsEmail = true) =>
  scheduleChecks(
    { ...good, ...changes },
    { noName: 'Reminder.msg_enter_reminder_name', needsEmail },
    now,
  ).find(([fails]) => fails)?.[1];

test.each<[string, Partial<Schedule>, string | undefined]>([
  ['a name of blanks', { name: ' ', description: '' }, 'enter_reminder_name'],
  ['no description', { description: ' ' }, 'enter_reminder_desc'],
  ['no alert', { alerts: new Set(), email: '' }, 'select_alert_type'],
  ['an SMS without an e-mail address', { alerts: new Set(['0']), email: ' ' }, 'enter_email'],
  ['half an address', { email: 'awa@' }, 'enter_valid_email'],
  ['a week without days', { ...weekly(), monthDays: new Set(['4']) }, 'select_valid_days'],
  ['a month without days', monthly(), 'select_valid_days'],
  ['no start', { start: '', end: '' }, 'enter_start_date'],
  ['no end', { end: '' }, 'enter_end_date'],
  ['an end before the start', { end: '2026-03-02', time: '' }, 'select_proper_date'],
  ['no time', { time: '' }, 'enter_time'],
  ['only today, in this minute', { end: '2026-03-03' }, 'select_proper_time'],
  ['only today, in the next minute', { end: '2026-03-03', time: '08:31' }, undefined],
  ['a start in the past', { start: '2025-01-01' }, undefined],
  ['Tuesday and Thursday in Tuesday to Thursday', weekly('3', '5'), undefined],
  ['Monday in Tuesday to Thursday', weekly('2', '3'), 'select_valid_days_between'],
  ['the Monday after the clocks change', { ...weekly('2'), end: '2026-03-09' }, undefined],
  ['days of another occurrence', { weekdays: new Set(['2']), monthDays: new Set(['15']) }, undefined],
  ['the 2nd in the 3rd to the 5th', monthly('2', '4'), 'select_valid_dates_between'],
  ['the 2nd, 31 days on', { ...monthly('2'), end: '9999-12-31' }, undefined],
])('checks %s', (_, changes, text) => {
  expect(complaint(changes)).toBe(text && `Reminder.msg_${text}`);
});

test('a payment needs no e-mail address, but no wrong one either', () => {
  expect(complaint({ email: '' }, false)).toBeUndefined();
  expect(complaint({ email: 'awa@' }, false)).toBe('Reminder.msg_enter_valid_email');
});

const read = (...ResponseData: unknown[]) => parseGetReminderList({ ResponseData });

test.each([
  [{ weekdays: new Set(['2']) }, ''],
  [weekly('1', '2'), { 0: '2', 1: '1' }],
  [monthly('28', '5', '10'), { 0: '5', 1: '10', 2: '28' }],
])('a reminder is stored, opened and stored again unchanged: %#', (changes, ScheduleData) => {
  const record = recordOf({ ...good, name: ' Rent ', alerts: new Set(['0', '2']), ...changes }, 7);
  expect(record).toMatchObject({ Title: 'Rent', NotificationType: { 0: '2', 1: '0' }, Id: 7 });
  expect(record.ScheduleData).toEqual(ScheduleData);
  expect(read(JSON.stringify(record)).map((item) => recordOf(scheduleOf(item), item.Id))).toEqual([record]);
});

test('odd records are skipped or opened as far as they go', () => {
  const odd = {
    ScheduleType: 2,
    ScheduleData: [5],
    NotificationType: '',
    StartDate: '2026-03-03 00:00:00',
    Time: '08:30:00',
  };
  expect(read('{"Title":', '[]', JSON.stringify(odd)).map(scheduleOf)).toEqual([
    { ...blankSchedule, ...monthly('5'), start: '2026-03-03', time: '08:30' },
  ]);
});

test('the secrets of a stored payment are not kept', () => {
  const TransactionData = { Amount: '10', MPin: '1357', ActivationCode: 'A9Z9' };
  expect(JSON.stringify(read(JSON.stringify({ TransactionData })))).not.toMatch(/1357|A9Z9/);
});
