import { RequestCard } from './RequestCard';
import { alertKinds, occurrences } from './schedule';
import { getRequest, parseGetReminderList, type ReminderListModel, removeRequest } from './storedRequests';
import { ActionList, type ListKind } from '@/Component/Controller/Savings/ActionList';
import { DDMMYYYYSLASH, REQUEST_TYPE_ALARM_REMINDER } from '@/core/config';
import type { ScreenProps } from '@/core/navigation';
import { rewriteDate } from '@/core/values/dates';
import { strings, type TextKey } from '@/strings';
import { AppColors } from '@/widgets/look/palette';

/** The user's reminders, from where they are added, edited and deleted. */
export const ReminderList = ({ open }: ScreenProps<'ReminderList'>) => (
  <ActionList
    kind={reminders}
    actions={(reminderItem) => [
      {
        label: 'globalStrings.btn_Edit_Small',
        color: AppColors.success_color,
        onPress: () => open('ReminderEdit', { reminderItem }),
      },
    ]}
    button="Reminder.btn_ADD_REMINDER"
    onButton={() => open('Reminder')}
  />
);

const reminders: ListKind<ReminderListModel> = {
  title: 'Reminder.lbl_Reminder_Reminders',
  empty: 'Reminder.lbl_no_reminder',
  request: getRequest(REQUEST_TYPE_ALARM_REMINDER),
  read: parseGetReminderList,
  draw: (record, index) => (
    <RequestCard
      index={index}
      lines={2}
      title={record.Title}
      details={[record.Description, periodOf(record)]}
      points={[occurrenceOf(record)]}
    />
  ),
  deletion: (record) => removeRequest(REQUEST_TYPE_ALARM_REMINDER, record),
  refusal: 'text',
  outlastsSession: 'deletion',
};

const dayLine = (label: TextKey, day: string) =>
  `${strings(label)} : ${rewriteDate(day, DDMMYYYYSLASH) ?? day}`;

const periodOf = ({ StartDate, EndDate }: ReminderListModel) =>
  `${dayLine('Reminder.lbl_From', StartDate)}\n${dayLine('Reminder.lbl_To', EndDate)}`;

/** "Weekly - Email+SMS" */
function occurrenceOf({ ScheduleType, NotificationType }: ReminderListModel) {
  const occurrence = occurrences.get(ScheduleType);
  const alerts = NotificationType.flatMap((code) => alertKinds.get(code) ?? []).map((text) => strings(text));
  // The blank without width lets a line end after a plus, not within a word.
  return occurrence && `${strings(occurrence)} - ${alerts.join('+\u200b')}`;
}
