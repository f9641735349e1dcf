import { useState } from 'react';
import { View } from 'react-native';

import { hasGoal, LOAD, type PocketEntry, WITHDRAW } from './pocket';
import { usePocketMove } from './usePocketMove';
import { type Fact, Facts } from '@/Component/Controller/Savings/Facts';
import { formStyles } from '@/Component/Controller/Savings/formStyles';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals, shownAmount } from '@/core/values/amounts';
import { LONG_DAY, rewriteDate } from '@/core/values/dates';
import { operation } from '@/core/wire/calls';
import { loadPocketJSON } from '@/core/wire/operations';
import { hasDigit, mpinChecks } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { sendWords } from '@/forms/transaction/words';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { GroupTitle } from '@/widgets/GroupTitle';
import { Screen } from '@/widgets/Screen';

const methods = { [LOAD]: loadPocketJSON.MethodName, [WITHDRAW]: loadPocketJSON.MethodNameUnload };

declare module '@/core/routes' {
  interface RouteParams {
    PocketLoad: { pocket: PocketEntry; loadUnload: keyof typeof methods };
  }
}

/** Puts money into a pocket, or takes it out. */
export function PocketLoad({ params: { pocket, loadUnload } }: ScreenProps<'PocketLoad'>) {
  const send = usePocketMove();
  const [amount, setAmount] = useState('');
  const [mpin, setMpin] = useState('');

  async function submit() {
    if (!passes(checks(amount, mpin))) return;
    await send(
      operation(methods[loadUnload], {
        [loadPocketJSON.AMOUNT]: amount,
        [loadPocketJSON.POCKET_ID]: pocket.PocketID,
        [loadPocketJSON.MPIN]: mpin,
      }),
    );
  }

  return (
    <Screen
      title="Pocket.lbl_Goal_Based_Pocket"
      button="PocketScreenLoadStrings.lbl_PocketScreenLoad_Save"
      onButton={submit}
    >
      <View style={formStyles.form}>
        <Facts facts={factsOf(pocket)} />
        <GroupTitle title={loadUnload} style={formStyles.heading} />
        <AmountField
          title="PocketScreenLoadStrings.lbl_PocketScreenLoad_enter_amount"
          value={amount}
          onChangeText={setAmount}
        />
        <MoneyMpinField title={sendWords.mpin} value={mpin} onChangeText={setMpin} />
      </View>
    </Screen>
  );
}

const checks = (amount: string, mpin: string): Check[] => [
  [!hasDigit(amount), 'PocketScreenLoadStrings.lbl_PocketScreenLoad_plz_amount'],
  ...mpinChecks(mpin, sendWords),
];

function factsOf(pocket: PocketEntry): Fact[] {
  const { PocketName, Balance, TargetAmount, TargetDate } = pocket;
  const goal: Fact[] = [
    ['PocketScreenLoadStrings.lbl_PocketScreenLoad_targeamount', roundTwoDecimals(TargetAmount)],
    [
      'PocketScreenLoadStrings.lbl_PocketScreenLoad_goaltargetdate',
      rewriteDate(TargetDate, LONG_DAY) ?? TargetDate,
    ],
  ];
  return [
    ['PocketScreenLoadStrings.lbl_PocketScreenLoad_pocketName', PocketName],
    ['PocketScreenLoadStrings.lbl_PocketScreenLoad_currentbal', shownAmount(Balance)],
    ...(hasGoal(pocket) ? goal : []),
  ];
}
