import { Pressable, StyleSheet, Text, View } from 'react-native';

import { type ChildWalletListEntity, listChildren, nameOf, parseGetChildList } from './children';
import { System } from '@/core/config';
import { useReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { formatAmountWithSpaces, roundTwoDecimals } from '@/core/values/amounts';
import { EmptyState } from '@/widgets/EmptyState';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

/** The wallets that the user holds for others. */
export function ChildWalletScreen({ open, reset }: ScreenProps<'ChildWalletScreen'>) {
  const [children, load] = useFetched(listChildren, parseGetChildList);
  const returnData = useReturnData(load);
  return (
    <Screen
      title="sideMenuStrings.lbl_sidemenu_childwallet"
      onBack={() => reset('DrawerStack')}
      button="globalStrings.lbl_add_child_wallet"
      onButton={() => open('ChildWalletCreation', { returnData })}
    >
      {children?.length === 0 && <EmptyState text="ChildWalletStrings.lbl_no_child_wallet" />}
      <View style={styles.list}>
        {children?.map((childwallet, index) => (
          <ChildRow
            key={index}
            number={index + 1}
            child={childwallet}
            onPress={() => open('ChildWalletDetailView', { childwallet, returnData })}
          />
        ))}
      </View>
    </Screen>
  );
}

interface RowProps {
  number: number;
  child: ChildWalletListEntity;
  onPress: () => void;
}

const ChildRow = ({ number, child, onPress }: RowProps) => (
  <Pressable role="button" onPress={onPress} style={[ReminderStyles.ScheduleType, styles.row]}>
    <Text style={ReminderStyles.ScheduleDigit}>{number}</Text>
    <View style={styles.who}>
      <Text numberOfLines={2} style={ReminderStyles.ScheduleTitle}>
        {nameOf(child)}
      </Text>
      <Text numberOfLines={1} style={styles.wallet}>
        {child.walletuniqueid}
      </Text>
    </View>
    <Text style={styles.balance}>
      {`${System.currencyCode3Char} ${formatAmountWithSpaces(roundTwoDecimals(child.balance))}`}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  list: { gap: 10, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  who: { flex: 1, gap: 2 },
  wallet: { fontSize: scaled(12), color: AppColors.text_gray_color },
  balance: { fontSize: scaled(14), fontWeight: 'bold', color: AppColors.dark_gray_color },
});
