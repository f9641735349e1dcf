import { StyleSheet, Text, View } from 'react-native';

import {
  hasGoal,
  LOAD,
  mayWithdraw,
  parseGetPocketList,
  type PocketEntry,
  setValuesOfAmountGoalProgressbar,
  WITHDRAW,
} from './pocket';
import { ActionList, type ListKind } from '@/Component/Controller/Savings/ActionList';
import type { ScreenProps } from '@/core/navigation';
import { isNothing, shownAmount } from '@/core/values/amounts';
import { operation } from '@/core/wire/calls';
import { checkBalanceJSON, deletePocketJSON } from '@/core/wire/operations';
import { strings } from '@/strings';
import { passes } from '@/widgets/fields/formChecks';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { WithdrawPocketStyle } from '@/widgets/look/sheets';

/** The user's pockets, from where they are made, loaded, emptied and deleted. */
export function PocketSet({ open }: ScreenProps<'PocketSet'>) {
  const load = (pocket: PocketEntry) => open('PocketLoad', { pocket, loadUnload: LOAD });

  function withdraw(pocket: PocketEntry) {
    if (passes([[!mayWithdraw(pocket), 'PocketScreenLoadStrings.lbl_PocketScreenLoad_unload_warning']]))
      open('PocketLoad', { pocket, loadUnload: WITHDRAW });
  }

  return (
    <ActionList
      kind={pockets}
      actions={(pocket) => [
        { label: 'Pocket.lbl_load', color: '#1da36f', onPress: () => load(pocket) },
        { label: 'Pocket.lbl_unload', color: '#21bf82', onPress: () => withdraw(pocket) },
      ]}
      button="Pocket.btn_ADD_POCKET"
      onButton={() => open('PocketInputs')}
    />
  );
}

const pockets: ListKind<PocketEntry> = {
  title: 'Pocket.lbl_pocket',
  empty: 'Pocket.lbl_no_pocket',
  request: operation(checkBalanceJSON.MethodName),
  read: parseGetPocketList,
  draw: (pocket) => <PocketCard pocket={pocket} />,
  deletionChecks: ({ Balance }) => [[!isNothing(Balance), 'Pocket.lbl_need_zero_for_delete']],
  deletion: ({ PocketID }) =>
    operation(deletePocketJSON.MethodName, {
      [deletePocketJSON.POCKET_ID]: PocketID,
      [deletePocketJSON.MPIN]: '',
    }),
  refusal: 'warning',
  outlastsSession: 'deletion',
};

function PocketCard({ pocket }: { pocket: PocketEntry }) {
  const isOpen = pocket.IsLock === '0';
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text style={[WithdrawPocketStyle.ScheduleTitle, styles.name]}>{pocket.PocketName}</Text>
        <View style={WithdrawPocketStyle.Locked}>
          <Icon name={isOpen ? 'ic_unlock_24px' : 'ic_lock_24px'} size={12} style={styles.lock} />
          <Text style={WithdrawPocketStyle.LockedText}>
            {strings(isOpen ? 'Pocket.lbl_UnLocked' : 'Pocket.lbl_Locked')}
          </Text>
        </View>
      </View>
      <View style={styles.line}>
        <Text style={[WithdrawPocketStyle.ProgressBarText, styles.balance]}>
          {shownAmount(pocket.Balance)}
        </Text>
        {hasGoal(pocket) && (
          <>
            <GoalBar percent={setValuesOfAmountGoalProgressbar(pocket)} />
            <Text style={WithdrawPocketStyle.ProgressBarText}>{shownAmount(pocket.TargetAmount)}</Text>
          </>
        )}
      </View>
    </View>
  );
}

const GoalBar = ({ percent }: { percent: number }) => (
  <View accessible role="img" aria-label={`${percent} %`} style={WithdrawPocketStyle.ProgressBarouter}>
    <View
      style={[WithdrawPocketStyle.ProgressBarInner, { width: `${Math.max(0, Math.min(percent, 100))}%` }]}
    />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  lock: { color: AppColors.white_color },
  balance: { fontWeight: 'bold', color: AppColors.dark_gray_color },
});
