import { View } from 'react-native';

import { usePocketMove } from './usePocketMove';
import { formStyles } from '@/Component/Controller/Savings/formStyles';
import { operation } from '@/core/wire/calls';
import { createPocketJSON } from '@/core/wire/operations';
import { hasDigit, isBlank } from '@/forms/transaction/checks';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { DateField } from '@/widgets/fields/DateField';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { TickRow } from '@/widgets/fields/TickRow';
import { useFields } from '@/widgets/fields/useFields';
import { Screen } from '@/widgets/Screen';

const blank = { name: '', amount: '', hasGoal: false, target: '', date: '', isLocked: false, mpin: '' };
type NewPocket = typeof blank;

/** Makes a pocket, with or without a goal, and puts the first money into it. */
export function PocketInputs() {
  const send = usePocketMove();
  const [pocket, set] = useFields(blank);

  async function submit() {
    if (passes(checks(pocket))) await send(requestFor(pocket));
  }

  return (
    <Screen title="Pocket.lbl_Goal_Based_Pocket" button="Pocket.btn_NEXT" onButton={submit}>
      <View style={formStyles.form}>
        <AppTextField title="Pocket.lbl_Pocket_Pocket_Name" value={pocket.name} onChangeText={set.name} />
        <AmountField title="Pocket.lbl_amount_to_charge" value={pocket.amount} onChangeText={set.amount} />
        <TickRow
          label="Pocket.lbl_I_have_goal_mind"
          isFilled
          isTicked={pocket.hasGoal}
          onChange={set.hasGoal}
        />
        {pocket.hasGoal && (
          <>
            <AmountField title="Pocket.lbl_Target_Amount" value={pocket.target} onChangeText={set.target} />
            <DateField title="Pocket.lbl_Goal_Target_Date" value={pocket.date} onChange={set.date} />
            <TickRow
              label="Pocket.lbl_I_want_to_lock_this_pocket"
              isFilled
              isTicked={pocket.isLocked}
              onChange={set.isLocked}
            />
          </>
        )}
        <MoneyMpinField title="Pocket.lbl_MPIN" value={pocket.mpin} onChangeText={set.mpin} />
      </View>
    </Screen>
  );
}

const checks = ({ name, amount, hasGoal, target, date, mpin }: NewPocket): Check[] => [
  [isBlank(name), 'Pocket.msg_enter_pocket_name'],
  [!hasDigit(amount), 'Pocket.msg_enter_pocket_amount_charge'],
  [hasGoal && !hasDigit(target), 'Pocket.msg_enter_pocket_amount'],
  [hasGoal && date === '', 'Pocket.msg_enter_date'],
  [mpin === '', 'Pocket.lbl_Enter_MPIN'],
];

const requestFor = ({ name, amount, hasGoal, target, date, isLocked, mpin }: NewPocket) =>
  operation(createPocketJSON.MethodName, {
    [createPocketJSON.WALLET_NAME]: name,
    [createPocketJSON.POCKET_TYPE]: hasGoal ? '1' : '0',
    [createPocketJSON.UNLOCK_TIME]: hasGoal ? date : '',
    [createPocketJSON.AMOUNT]: amount,
    ...(hasGoal && { [createPocketJSON.TARGET_AMOUNT]: target }),
    [createPocketJSON.POCKET_STATUS]: hasGoal && isLocked ? '1' : '0',
    [createPocketJSON.MPin]: mpin,
  });
