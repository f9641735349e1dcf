import { StyleSheet, Text, View } from 'react-native';

import { ownKind } from '@/core/account/accountKinds';
import { refresh, type SyncedPart } from '@/core/data/dataSync';
import type { ScreenProps } from '@/core/navigation';
import { strings, type TextKey } from '@/strings';
import { showAlertDialog, tell } from '@/widgets/dialogs/alerts';
import { GroupTitle } from '@/widgets/GroupTitle';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';
import { GuardedPressable } from '@/widgets/withPreventDoubleClick';

interface Row {
  part: SyncedPart;
  label: TextKey;
  title: TextKey;
  question: TextKey;
  done: TextKey;
}

const products: readonly Row[] = [
  {
    part: 'internal',
    label: 'SettingScreen.lbl_SettingsScreen_internalproduct',
    title: 'SettingScreen.Internal_Product',
    question: 'SettingScreen.Do_you_want_to_update_internal_product',
    done: 'SettingScreen.Internal_Product_Updated_Successful',
  },
  {
    part: 'external',
    label: 'SettingScreen.lbl_SettingsScreen_externalproduct',
    title: 'SettingScreen.External_Product',
    question: 'SettingScreen.Do_you_want_to_update_external_product',
    done: 'SettingScreen.External_Product_Updated_Successful',
  },
  {
    part: 'goods',
    label: 'SettingScreen.lbl_SettingsScreen_goodsproduct',
    title: 'SettingScreen.Goods_Sell_Product',
    question: 'SettingScreen.Do_you_want_to_update_Goods_Sell_product',
    done: 'SettingScreen.Good_Sell_Product_Updated_Successful',
  },
];
const account: readonly Row[] = [
  {
    part: 'personal',
    label: 'SettingScreen.lbl_SettingsScreen_myaccount',
    title: 'SettingScreen.Personal_Info',
    question: 'SettingScreen.Do_you_want_to_update_PersonalInfo',
    done: 'SettingScreen.Personal_Info_Updated_Successful',
  },
];

/** Fetches afresh what the phone keeps a copy of, one part at a time. */
export function SettingScreen({ goHome }: ScreenProps<'SettingScreen'>) {
  const { ask } = usePlatform();

  async function update({ part, title, question, done }: Row) {
    const [yes, no] = [strings('SettingScreen.Yes'), strings('SettingScreen.No')];
    if (!(await showAlertDialog(strings(title), strings(question), yes, no))) return;
    if (await ask(() => refresh(part))) await tell(strings(done));
  }

  const group = (heading: TextKey, rows: readonly Row[]) => (
    <View style={[shared.containerWidth, styles.group]}>
      <GroupTitle title={heading} style={styles.heading} />
      {rows.map((row) => (
        <GuardedPressable key={row.part} role="button" onPress={() => void update(row)} style={styles.row}>
          <Icon name="ic_check_circle_24px" style={styles.icon} />
          <Text style={styles.label}>{strings(row.label)}</Text>
        </GuardedPressable>
      ))}
    </View>
  );

  // Home is built anew, from what is stored by then.
  return (
    <Screen title="SettingScreen.lbl_settings" onBack={goHome}>
      {group('SettingScreen.lbl_SettingsScreen_product_settings', products)}
      {ownKind() && group('SettingScreen.lbl_SettingsScreen_myaccount_settings', account)}
    </Screen>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 24 },
  heading: { marginBottom: 8 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { color: AppColors.success_color },
  label: { flex: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
});
