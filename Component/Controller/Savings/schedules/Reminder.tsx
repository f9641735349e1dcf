import { recordOf, type Schedule, scheduleOf } from './schedule';
import { ScheduleForm, type ScheduleKind } from './ScheduleForm';
import { addRequest, type ReminderListModel, updateRequest } from './storedRequests';
import {
  ReminderDescriptionMaxLenght,
  ReminderTitleMaxLenght,
  REQUEST_TYPE_ALARM_REMINDER,
} from '@/core/config';
import { type ScreenProps, useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { strings } from '@/strings';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    ReminderEdit: { reminderItem: ReminderListModel };
  }
}

/** Stores a new reminder. */
export function Reminder() {
  const store = useStoring();
  return (
    <ScheduleForm
      kind={reminder}
      button="Reminder.btn_ADD_REMINDER"
      onSubmit={(schedule) => store(makeRequestJSONCreateReminder(schedule))}
    />
  );
}

/** Replaces a stored reminder. Days that have passed stay, as long as nobody picks others. */
export function ReminderEdit({ params: { reminderItem } }: ScreenProps<'ReminderEdit'>) {
  const store = useStoring();
  return (
    <ScheduleForm
      kind={reminder}
      bar="beforeLogin"
      stored={scheduleOf(reminderItem)}
      button="Reminder.lbl_Update"
      onSubmit={(schedule) => store(makeRequestJSONUpdateReminder(schedule, reminderItem))}
    />
  );
}

const makeRequestJSONCreateReminder = (schedule: Schedule) =>
  addRequest(REQUEST_TYPE_ALARM_REMINDER, recordOf(schedule));

const makeRequestJSONUpdateReminder = (schedule: Schedule, { Id }: ReminderListModel) =>
  updateRequest(REQUEST_TYPE_ALARM_REMINDER, recordOf(schedule, Id));

function useStoring() {
  const { change } = usePlatform();
  const { leave } = useMoves();
  return async (request: Members) => {
    if (await change(() => callPlatform(request), { success: 'inList', onLost: leave })) leave();
  };
}

const reminder: ScheduleKind = {
  title: 'Reminder.lbl_Reminder_Reminder',
  name: { title: 'Reminder.lbl_Reminder_Reminder_Name', maximumLength: ReminderTitleMaxLenght },
  description: {
    title: 'Reminder.lbl_Reminder_Reminder_Description',
    maximumLength: ReminderDescriptionMaxLenght,
  },
  noName: 'Reminder.msg_enter_reminder_name',
  needsEmail: true,
  offersPastDays: false,
  dayLabel: (name) => strings(`Reminder.lbl_${name}`),
};
