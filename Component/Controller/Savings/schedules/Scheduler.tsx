import { recordOf, type Schedule } from './schedule';
import { ScheduleForm, type ScheduleKind } from './ScheduleForm';
import { addRequest } from './storedRequests';
import { Facts } from '@/Component/Controller/Savings/Facts';
import { REQUEST_TYPE_AUTOPAY } from '@/core/config';
import { reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { createReminderJSON } from '@/core/wire/operations';
import { type Members, textOf } from '@/core/wire/replies';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { usePlatform } from '@/widgets/platform';

/** Lets a payment that has just been made repeat itself. */
export function Scheduler({ params, reset }: ScreenProps<'Scheduler'>) {
  const { JsonForTransactionData, service, mobileNumber, operatorName } = reveal(params.payment);
  const { change } = usePlatform();
  const showList = () => reset('SchedulerList');

  async function store(schedule: Schedule) {
    const request = makeRequestJSONCreatescheduler(schedule, JsonForTransactionData);
    // A second try could store a second schedule, which would pay twice on every date.
    const isStored = await change(() => callPlatform(request), {
      success: 'inList',
      lost: 'Schedule.msg_schedule_unknown',
      onLost: showList,
    });
    if (isStored) showList();
  }

  return (
    <ScheduleForm
      kind={autopay}
      before={
        <Facts
          facts={[
            ['Schedule.lbl_schedule_Service', service],
            ['Schedule.lbl_schedule_Mobile_Number', mobileNumber],
            ['Schedule.lbl_schedule_Operator_Name', operatorName],
          ]}
        />
      }
      after={<FixedField title="Schedule.lbl_Enter_Amount" value={textOf(JsonForTransactionData.Amount)} />}
      button="Schedule.btn_ADD_SCHEDULE"
      onSubmit={store}
    />
  );
}

const makeRequestJSONCreatescheduler = (schedule: Schedule, payment: Members) =>
  addRequest(REQUEST_TYPE_AUTOPAY, { ...recordOf(schedule), [createReminderJSON.TRANSACTIONDATA]: payment });

const autopay: ScheduleKind = {
  title: 'Schedule.lbl_schedule_Heading',
  name: { title: 'Schedule.lbl_schedule_Schedule_Name' },
  description: { title: 'Schedule.lbl_schedule_Schedule_Description' },
  noName: 'Schedule.msg_enter_schedule_name',
  needsEmail: false,
  offersPastDays: true,
  dayLabel: (name) => name,
};
