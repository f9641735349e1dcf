import { Pressable, StyleSheet, Text, View } from 'react-native';

import { listChildren, nameOf, parseGetChildList } from './children';
import type { ScreenProps } from '@/core/navigation';
import { priceOf, roundTwoDecimals } from '@/core/values/amounts';
import { retryOf } from '@/forms/lookups/useLookup';
import { FetchedState } from '@/widgets/lists/EmptyState';
import { NumberedCard } from '@/widgets/lists/NumberedCard';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

/** The wallets that the user holds for others. */
export function ChildWalletScreen({ open, goHome }: ScreenProps<'ChildWalletScreen'>) {
  const children = useFetched(listChildren, parseGetChildList);
  return (
    <Screen
      title="sideMenuStrings.lbl_sidemenu_childwallet"
      onBack={goHome}
      button="globalStrings.lbl_add_child_wallet"
      onButton={() => open('ChildWalletCreation')}
    >
      <FetchedState
        rows={children.result}
        text="ChildWalletStrings.lbl_no_child_wallet"
        onRetry={retryOf(children)}
      />
      <View style={shared.cardList}>
        {children.result?.map((childwallet, index) => (
          <Pressable
            key={index}
            role="button"
            onPress={() => open('ChildWalletDetailView', { childwallet })}
            style={ReminderStyles.ScheduleType}
          >
            <NumberedCard index={index} title={nameOf(childwallet)} details={[childwallet.walletuniqueid]}>
              <Text style={styles.balance}>{priceOf(roundTwoDecimals(childwallet.balance))}</Text>
            </NumberedCard>
          </Pressable>
        ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  balance: {
    alignSelf: 'center',
    fontSize: scaled(14),
    fontWeight: 'bold',
    color: AppColors.dark_gray_color,
  },
});
