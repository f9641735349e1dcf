import { View } from 'react-native';

import { type BillerParams, makeRequestJSONAddMeter } from './billerCalls';
import { billers } from './billers';
import type { ScreenProps } from '@/core/navigation';
import { askProvider } from '@/core/wire/providers';
import { isBlank } from '@/forms/transaction/checks';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { useFields } from '@/widgets/fields/useFields';
import { styles } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    AddMeter: BillerParams;
  }
}

const add = 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_add';
const enterNickname = 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_nickname';

/** Saves a number with its biller, under a nickname. */
export function AddMeter({ params, leave }: ScreenProps<'AddMeter'>) {
  const { change } = usePlatform();
  const [meter, set] = useFields({ alias: '', number: '' });
  const { enterNumber } = billers[params.productCode];

  async function submit() {
    const isFilled = passes([
      [isBlank(meter.alias), enterNickname],
      [isBlank(meter.number), enterNumber],
    ]);
    if (!isFilled) return;
    const request = makeRequestJSONAddMeter(params, meter);
    if (await change(() => askProvider(request), { success: 'inList', onLost: leave })) leave();
  }

  return (
    <Screen title={add} button={add} onButton={submit}>
      <View style={styles.form}>
        <AppTextField title={enterNickname} value={meter.alias} onChangeText={set.alias} />
        <AppTextField title={enterNumber} value={meter.number} onChangeText={set.number} onSubmit={submit} />
      </View>
    </Screen>
  );
}
