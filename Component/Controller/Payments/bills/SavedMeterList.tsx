import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  askForBills,
  askForSavedMeters,
  type BillerParams,
  billsFound,
  makeRequestJSONDeleteMeter,
  parseMeterList,
  type SavedMeterItem,
} from './billerCalls';
import type { BillViewItem } from './billers';
import { handBack, type ReturnData, useReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { askProvider } from '@/core/wire/providers';
import { isAccepted } from '@/core/wire/replies';
import { strings } from '@/strings';
import { useQuestion } from '@/widgets/dialogs/useQuestion';
import { YesNoDialog } from '@/widgets/dialogs/YesNoDialog';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';
import { SwipeList } from '@/widgets/SwipeList';
import { deleteAction } from '@/widgets/SwipeRow';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    SavedMeterList: BillerParams & { returnData: ReturnData<BillViewItem[]> };
  }
}

/** The numbers that the user has saved with one biller. The bills of one of them go back to the payment. */
export function SavedMeterList({ params, open, leave }: ScreenProps<'SavedMeterList'>) {
  const run = useOperation();
  const [meters, setMeters] = useState<SavedMeterItem[]>();
  const [ask, question] = useQuestion<void, boolean>();

  // The rows are taken here, so that they arrive even if the user has gone on to add one without waiting.
  async function fetchMeters() {
    const reply = await askForSavedMeters(params);
    if (isAccepted(reply)) setMeters(parseMeterList(reply, params));
    return reply;
  }
  const load = () => run(fetchMeters, { restarts: true });
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  const returnData = useReturnData(load);

  async function remove(meter: SavedMeterItem) {
    if (!(await ask())) return;
    if (await run(() => askProvider(makeRequestJSONDeleteMeter(params, meter)), { restarts: true }))
      await load();
  }

  async function view({ number }: SavedMeterItem) {
    const reply = await run(() => askForBills(params, number), { restarts: true });
    const bills = reply && billsFound(reply);
    if (!bills) return;
    handBack(params.returnData, bills);
    leave();
  }

  return (
    <Screen
      title="BillpaySnelagOperatorStrings.lbl_BillpayScreen_savedmeterlist"
      button="BillpaySnelagOperatorStrings.lbl_BillpayScreen_add"
      onButton={() => open('AddMeter', { ...params, returnData })}
      scroll={false}
    >
      <SwipeList
        items={meters}
        empty="BillpaySnelagOperatorStrings.lbl_BillpayScreen_nometeradded"
        draw={drawMeter}
        actions={(meter) => [
          deleteAction(() => void remove(meter)),
          {
            label: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_view',
            color: AppColors.green_color,
            onPress: () => void view(meter),
          },
        ]}
      />
      {question && (
        <YesNoDialog title={strings('Reminder.msg_sure_want_to_delete')} onAnswer={question.answer} />
      )}
    </Screen>
  );
}

const drawMeter = ({ alias, number }: SavedMeterItem, index: number) => (
  <View style={styles.meter}>
    <Text style={ReminderStyles.ScheduleDigit}>{index + 1}</Text>
    <View style={styles.lines}>
      <Text numberOfLines={2} style={ReminderStyles.ScheduleTitle}>
        {alias}
      </Text>
      <Text numberOfLines={1} style={styles.number}>
        {number}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  meter: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, gap: 2 },
  number: { fontSize: scaled(13), color: AppColors.text_gray_color },
});
