import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  alertKinds,
  blankSchedule,
  DaysOfmonth,
  occurrences,
  type Rules,
  type Schedule,
  scheduleChecks,
  week,
  weekdayCodes,
} from './schedule';
import { formStyles } from '@/Component/Controller/Savings/formStyles';
import { SCHEDULE_TYPE_DAILY, SCHEDULE_TYPE_MONTHLY, SCHEDULE_TYPE_WEEKLY } from '@/core/config';
import { strings, type TextKey } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { ChoiceChips } from '@/widgets/fields/ChoiceChips';
import { DateField } from '@/widgets/fields/DateField';
import { passes } from '@/widgets/fields/formChecks';
import { optionsOf } from '@/widgets/fields/OptionSheet';
import { useFields } from '@/widgets/fields/useFields';
import { GroupTitle } from '@/widgets/GroupTitle';
import { ReminderStyles } from '@/widgets/look/sheets';
import { Screen } from '@/widgets/Screen';

type DayName = (typeof week)[number]['name'] | 'All';

/** What tells a reminder's form from that of a payment. */
export interface ScheduleKind extends Rules {
  title: TextKey;
  name: { title: TextKey; maximumLength?: number };
  description: { title: TextKey; maximumLength?: number };
  offersPastDays: boolean;
  dayLabel: (name: DayName) => string;
}

interface Props extends Pick<ComponentProps<typeof Screen>, 'bar' | 'button'> {
  kind: ScheduleKind;
  stored?: Schedule;
  /** What stands before the name, and after the description. */
  before?: ReactNode;
  after?: ReactNode;
  /** Called with a schedule that has passed its checks. */
  onSubmit: (schedule: Schedule) => unknown;
}

/** The whole screen on which one says when something is repeated, and how one wants to be told. */
export function ScheduleForm({ kind, stored = blankSchedule, before, after, onSubmit, ...frame }: Props) {
  const [schedule, set] = useFields(stored);
  const { alerts, occurrence, monthDays } = schedule;
  const [earliest] = useState(() => (kind.offersPastDays ? undefined : new Date()));
  const submit = () => passes(scheduleChecks(schedule, kind)) && onSubmit(schedule);

  return (
    <Screen title={kind.title} onButton={submit} {...frame}>
      <View style={formStyles.form}>
        {before}
        <AppTextField {...kind.name} value={schedule.name} onChangeText={set.name} />
        <AppTextField {...kind.description} value={schedule.description} onChangeText={set.description} />
        {after}
        <Chips
          title="Reminder.lbl_Reminder_Notification_Type"
          options={optionsOf(alertKinds)}
          chosen={[...alerts]}
          onPress={(code) => set.alerts(toggled(alerts, code))}
        />
        <View>
          <AppTextField
            title="Reminder.lbl_Reminder_Email_ID"
            type="email-address"
            value={schedule.email}
            onChangeText={set.email}
          />
          <Text style={ReminderStyles.instruction}>{strings('Reminder.lbl_Email_info')}</Text>
        </View>
        <Chips
          title="Schedule.lbl_schedule_Occurance"
          options={optionsOf(occurrences)}
          chosen={occurrence}
          onPress={(code) => set.occurrence(code === occurrence ? SCHEDULE_TYPE_DAILY : code)}
        />
        {occurrence === SCHEDULE_TYPE_WEEKLY && (
          <Weekdays labelOf={kind.dayLabel} chosen={schedule.weekdays} onChange={set.weekdays} />
        )}
        {occurrence === SCHEDULE_TYPE_MONTHLY && (
          <Chips
            title="Schedule.lbl_schedule_Week"
            columns={7}
            hasBoxes={false}
            heads={week.map(({ short }) => strings(`Reminder.lbl_${short}`))}
            options={DaysOfmonth.map((day) => ({ id: day, label: day }))}
            chosen={[...monthDays]}
            onPress={(day) => set.monthDays(toggled(monthDays, day))}
          />
        )}
        <View style={ReminderStyles.ScheduleTwoColumn}>
          <View style={ReminderStyles.ScheduleInputFeildsSpaceHalf}>
            <DateField
              title="Schedule.lbl_schedule_Start_Date"
              earliest={earliest}
              value={schedule.start}
              onChange={set.start}
            />
          </View>
          <View style={ReminderStyles.ScheduleInputFeildsSpaceHalf}>
            <DateField
              title="Schedule.lbl_schedule_End_Date"
              earliest={earliest}
              value={schedule.end}
              onChange={set.end}
            />
          </View>
        </View>
        <DateField
          title="Schedule.lbl_schedule_Select_Time"
          mode="time"
          value={schedule.time}
          onChange={set.time}
        />
      </View>
    </Screen>
  );
}

const ALL = 'all';

interface WeekdaysProps {
  labelOf: ScheduleKind['dayLabel'];
  chosen: ReadonlySet<string>;
  onChange: (chosen: ReadonlySet<string>) => void;
}

function Weekdays({ labelOf, chosen, onChange }: WeekdaysProps) {
  const isAll = weekdayCodes.every((code) => chosen.has(code));
  return (
    <Chips
      title="Schedule.lbl_schedule_Week"
      columns={4}
      hasBoxes={false}
      options={[
        ...week.map(({ code, name }) => ({ id: code, label: labelOf(name) })),
        { id: ALL, label: labelOf('All') },
      ]}
      chosen={isAll ? [...chosen, ALL] : [...chosen]}
      onPress={(id) => onChange(id === ALL ? new Set(isAll ? [] : weekdayCodes) : toggled(chosen, id))}
    />
  );
}

const Chips = ({ title, ...chips }: { title: TextKey } & ComponentProps<typeof ChoiceChips>) => (
  <View style={styles.chips}>
    <GroupTitle title={title} style={formStyles.heading} />
    <ChoiceChips {...chips} />
  </View>
);

function toggled(set: ReadonlySet<string>, member: string): ReadonlySet<string> {
  const changed = new Set(set);
  if (!changed.delete(member)) changed.add(member);
  return changed;
}

const styles = StyleSheet.create({
  chips: { gap: 6 },
});
