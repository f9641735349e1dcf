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
import { handBack, type ReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { askProvider } from '@/core/wire/providers';
import { retryOf } from '@/forms/lookups/useLookup';
import { NumberedCard } from '@/widgets/lists/NumberedCard';
import { SwipeList } from '@/widgets/lists/SwipeList';
import { AppColors } from '@/widgets/look/palette';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

declare module '@/core/routes' {
  interface RouteParams {
    SavedMeterList: BillerParams & { returnData: ReturnData<BillViewItem[]> };
  }
}

/** The numbers that the user has saved with one biller. The bills of one of them go back to the payment. */
export function SavedMeterList({ params, open, leave }: ScreenProps<'SavedMeterList'>) {
  const { ask, change } = usePlatform();
  const meters = useFetched(
    () => askForSavedMeters(params),
    (reply) => parseMeterList(reply, params),
  );

  async function remove(meter: SavedMeterItem) {
    await change(() => askProvider(makeRequestJSONDeleteMeter(params, meter)), { success: 'inList' });
  }

  async function view({ number }: SavedMeterItem) {
    const reply = await ask(() => askForBills(params, number));
    const bills = reply && billsFound(reply);
    if (!bills) return;
    handBack(params.returnData, bills);
    leave();
  }

  return (
    <Screen
      title="BillpaySnelagOperatorStrings.lbl_BillpayScreen_savedmeterlist"
      button="BillpaySnelagOperatorStrings.lbl_BillpayScreen_add"
      onButton={() => open('AddMeter', params)}
      scroll={false}
    >
      <SwipeList
        items={meters.result}
        onRetry={retryOf(meters)}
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
