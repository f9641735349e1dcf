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
import { NumberedCard } from '@/widgets/lists/NumberedCard';
import { SwipeList } from '@/widgets/lists/SwipeList';
import { AppColors } from '@/widgets/look/palette';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    SavedMeterList: BillerParams & { returnData: ReturnData<BillViewItem[]> };
  }
}

/** The numbers that the user has saved with one biller. The bills of one of them go back to the payment. */
export function SavedMeterList({ params, open, leave }: ScreenProps<'SavedMeterList'>) {
  const run = useOperation();
  const [meters, load] = useFetched(
    () => askForSavedMeters(params),
    (reply) => parseMeterList(reply, params),
  );
  const returnData = useReturnData(() => load());

  async function remove(meter: SavedMeterItem) {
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
        onDelete={remove}
        actions={(meter) => [
          {
            label: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_view',
            color: AppColors.green_color,
            onPress: () => void view(meter),
          },
        ]}
      />
    </Screen>
  );
}

const drawMeter = ({ alias, number }: SavedMeterItem, index: number) => (
  <NumberedCard index={index} title={alias} details={[number]} lines={2} />
);
