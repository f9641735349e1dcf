import { StyleSheet, Text, View } from 'react-native';

import { SendReceive } from './SendReceive';
import { BankTransfers } from '@/Component/Controller/Home/menus/BankTransfers';
import { toggleSideMenu } from '@/core/navigation';
import { strings } from '@/strings';
import { DashboardHeaderBar } from '@/widgets/headers';
import { GradientBackground } from '@/widgets/look/GradientBackground';

const nothing = () => {};

/** A picture of the home screen, on which only the menu does something. */
export const TabActiveScreen = () => (
  <View style={styles.page}>
    <GradientBackground />
    <DashboardHeaderBar onMenuClick={toggleSideMenu} />
    <View style={styles.picture}>
      <SendReceive onReceive={nothing} onSend={nothing} />
      <Text style={styles.text}>{strings('HomeStrings.lbl_HomeStrings_check_balance')}</Text>
      <BankTransfers />
      <Text style={styles.text}>My Pockets</Text>
      <Text style={styles.text}>Recent Transactions</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { pointerEvents: 'none' },
  text: { padding: 16, textAlign: 'center' },
});
