import { Fragment } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { soldByOperators } from './shops';
import {
  getServiceMenuInfoForFromInteroperability,
  getServiceMenuInfoForToInteroperability,
} from '@/core/data/database';
import { useMoves } from '@/core/navigation';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';

const directions = [
  {
    text: 'HomeStrings.lbl_from_bank',
    icon: 'from-bank',
    find: getServiceMenuInfoForFromInteroperability,
  },
  { text: 'HomeStrings.lbl_to_bank', icon: 'to-bank', find: getServiceMenuInfoForToInteroperability },
] as const;

/** The ways between the wallet and a bank. */
export function BankTransfers() {
  const { open } = useMoves();

  function choose({ find }: (typeof directions)[number]) {
    const [service] = find();
    if (service?.sysModuleID) {
      open('FromAndToBank', { ...soldByOperators(service), moduleID: service.sysModuleID });
    } else void tell('Comming Soon.!!!');
  }

  return (
    <View style={styles.row}>
      {directions.map((direction, place) => (
        <Fragment key={direction.text}>
          {place > 0 && <Icon name="ic_account_balance_wallet_24px" size={28} style={styles.wallet} />}
          <Pressable
            role="button"
            onPress={() => choose(direction)}
            style={({ pressed }) => [styles.direction, pressed && shared.pressed]}
          >
            <Icon font="services" name={direction.icon} size={30} style={styles.icon} />
            <Text style={styles.text}>{strings(direction.text)}</Text>
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white_color,
  },
  direction: {
    flex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 8,
  },
  icon: { color: AppColors.primary_color },
  wallet: { color: AppColors.secondary_color },
  text: { flexShrink: 1, fontSize: scaled(13), color: AppColors.dark_gray_color },
});
