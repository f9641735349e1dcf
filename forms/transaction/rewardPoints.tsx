import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { hasDigit } from './checks';
import { AmountField } from './fields';
import { type Row, row } from './rows';
import { isOn } from '@/core/config';
import { getLoyaltyPoints, update_LoyaltyPoints } from '@/core/data/database';
import { printDebugLog } from '@/core/log';
import { Button } from '@/widgets/Button';
import { FixedField } from '@/widgets/fields/FieldFrame';
import type { Check } from '@/widgets/fields/formChecks';
import { useEntry } from '@/widgets/fields/useEntry';
import type { Label } from '@/widgets/text';

/* Reward points live on the phone alone: no request carries them, and spending them changes no amount. */

const areShown = () => isOn('Demo') && isOn('LOYALTY');
const storedPoints = () => getLoyaltyPoints().at(-1)?.loyaltypoints;

/** The points that the user has now, as the last row of a receipt. */
export function rewardRow(label: Label = 'loyaltyStrings.Reward_Point_balance'): Row {
  const points = areShown() ? storedPoints() : undefined;
  return points !== undefined && row(label, String(points));
}

/** The offer to spend points on a payment: its fields, its checks, and what a success does to the balance. */
export function useRewardPoints() {
  const [isOffered] = useState(() => areShown() && Boolean(storedPoints()));
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const toggle = useEntry(() => setOpen(!isOpen));
  const spent = isOpen && hasDigit(typed) ? Math.trunc(Number(typed)) : 0;

  const checks = (): Check[] => [
    [isOpen && !hasDigit(typed), 'loyaltyStrings.msg_enter_reward_point'],
    [isOpen && spent > (storedPoints() ?? 0), 'loyaltyStrings.msg_reward_point_balance_is_low'],
  ];

  function settle(earned = 0) {
    try {
      const points = storedPoints();
      if (points !== undefined) update_LoyaltyPoints(points + earned - spent);
    } catch (error) {
      // The money has moved, and its receipt matters more.
      printDebugLog(`Reward points were not stored: ${String(error)}`);
    }
  }

  const fields = isOffered && (
    <>
      <Button label="sendmoneyStrings.Use_Reward_Points" isSecondary onPress={toggle} style={styles.offer} />
      {isOpen && (
        <>
          <AmountField title="loyaltyStrings.Enter_Reward_Points" value={typed} onChangeText={setTyped} />
          <FixedField title="loyaltyStrings.Redeem_Reward_Points" value={String(Math.trunc(spent / 2))} />
        </>
      )}
    </>
  );
  return { fields, checks, settle };
}

const styles = StyleSheet.create({
  offer: { marginTop: 16 },
});
