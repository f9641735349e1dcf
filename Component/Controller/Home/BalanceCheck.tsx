import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { ownKind } from '@/core/account/accountKinds';
import { generalInfoField } from '@/core/account/profile';
import { CurrentUserPhone } from '@/core/account/session';
import type { ScreenProps } from '@/core/navigation';
import { addAmounts, priceOf, roundTwoDecimals } from '@/core/values/amounts';
import { writeDate } from '@/core/values/dates';
import { getBalanceResponse, type Reply } from '@/core/wire/replies';
import { FIRSTNAME_KEY, LASTNAME_KEY } from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';
import { Dialog } from '@/widgets/dialogs/Dialog';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

export interface Balances {
  balance: string;
  availablebalance: string;
  pocketbalance: string;
  totalbalance: string;
}

/** The sums of a balance reply. The total is what can be had: the available balance and the pockets. */
export function balancesIn(reply: Reply): Balances {
  const { balance, availablebalance, arrBalance } = getBalanceResponse(reply);
  const pocketbalance = addAmounts(...arrBalance);
  return {
    balance: roundTwoDecimals(balance),
    availablebalance: roundTwoDecimals(availablebalance),
    pocketbalance: roundTwoDecimals(pocketbalance),
    totalbalance: roundTwoDecimals(addAmounts(pocketbalance, availablebalance)),
  };
}

/** What the user's wallet holds at this moment. */
export function BalanceCheck({ onClose, ...balances }: Balances & { onClose: () => void }) {
  const [time] = useState(() => writeDate(new Date(), 'DD-MM-YYYY | hh:mm a'));
  const name = `${generalInfoField(FIRSTNAME_KEY)} ${generalInfoField(LASTNAME_KEY)}`.trim();
  return (
    <Dialog label={strings('BalanceCheckingString.lblTotalBalance')} onClose={onClose}>
      <View style={styles.head}>
        {getImageFromPath(styles.logo)}
        <Text style={styles.small}>
          {strings('BalanceCheckingString.lbl_balanceChecking_date')} {time}
        </Text>
      </View>
      {name !== '' && <Text style={styles.name}>{name}</Text>}
      <Text style={styles.small}>
        {strings('BalanceCheckingString.lbl_balanceChecking_walletId')} {CurrentUserPhone}
      </Text>
      <View style={styles.rows}>
        <Sum label="BalanceCheckingString.lbl_balanceChecking_MainBalance" amount={balances.balance} />
        <Sum
          label="BalanceCheckingString.lbl_balanceChecking_AvailableBalance"
          amount={balances.availablebalance}
        />
        {!ownKind()?.hidesPockets && (
          <Sum
            label="BalanceCheckingString.lbl_balanceChecking_PocketBalance"
            amount={balances.pocketbalance}
          />
        )}
      </View>
      <Sum label="BalanceCheckingString.lblTotalBalance" amount={balances.totalbalance} isTotal />
    </Dialog>
  );
}

/** The same card as a screen of its own, which nothing opens and which knows no sums. */
export const BalanceCheckScreen = ({ leave }: ScreenProps<'BalanceCheck'>) => (
  <BalanceCheck balance="" availablebalance="" pocketbalance="" totalbalance="" onClose={leave} />
);

interface SumProps {
  label: TextKey;
  amount: string;
  isTotal?: boolean;
}

const Sum = ({ label, amount, isTotal = false }: SumProps) => (
  <View style={[styles.sum, isTotal && styles.total]}>
    <Text style={[styles.label, isTotal && styles.totalText]}>{strings(label)}</Text>
    <Text style={[styles.amount, isTotal && styles.totalText]}>{priceOf(amount)}</Text>
  </View>
);

const cardPadding = 20;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    marginBottom: 16,
  },
  logo: { width: 90, height: 22 },
  small: { fontSize: scaled(11), color: AppColors.text_gray_color },
  name: { fontSize: scaled(17), fontWeight: 'bold', color: AppColors.dark_gray_color },
  rows: {
    marginTop: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: AppColors.light_gray_color,
  },
  sum: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingVertical: 7,
  },
  label: { fontSize: scaled(13), color: AppColors.text_gray_color },
  amount: {
    marginLeft: 'auto',
    fontSize: scaled(14),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: AppColors.dark_gray_color,
  },
  total: {
    marginHorizontal: -cardPadding,
    marginBottom: -cardPadding,
    paddingHorizontal: cardPadding,
    paddingVertical: 16,
    backgroundColor: AppColors.primary_color,
  },
  totalText: { fontSize: scaled(16), fontWeight: 'bold', color: AppColors.white_color },
});
