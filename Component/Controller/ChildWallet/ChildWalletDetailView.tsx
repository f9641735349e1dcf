import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { ChildCards } from './ChildCards';
import { type ChildWalletListEntity, merchantCategories } from './children';
import { getServiceList } from './offer';
import { serviceRows } from './services';
import { useDeletion } from './useDeletion';
import { type StoredChild, useStoredChild } from './useStoredChild';
import { conceal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { decoded } from '@/core/wire/replies';
import { cardsOf } from '@/forms/accounts/cards';
import { AwaitedState } from '@/widgets/lists/EmptyState';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletDetailView: { childwallet: ChildWalletListEntity };
  }
}

/** One child wallet, and all that its parent can do with it. */
export function ChildWalletDetailView({ params, open, leave }: ScreenProps<'ChildWalletDetailView'>) {
  const { childwallet } = params;
  const { child, onRetry } = useStoredChild(childwallet.phone);
  const [offer] = useState(getServiceList);
  const deletion = useDeletion(childwallet.phone, leave);

  const transfer = (isWithDraw: boolean) =>
    open('ChildWalletLoadMoneyScreen', { childWallet: childwallet, isWithDraw });
  const report = () => open('ChildWalletViewPassbook', { selectedChildWalletPhone: childwallet.phone });
  const edit = () => child && open('ChildWalletEdit', { child: conceal(child) });

  const footer = (
    <View style={styles.actions}>
      <Action caption="Load" onPress={() => transfer(false)}>
        <Icon font="services" name="Load-in" style={styles.icon} />
      </Action>
      <Action caption="withdraw" onPress={() => transfer(true)}>
        <Icon font="services" name="withdraw" style={styles.icon} />
      </Action>
      <Action caption="Report" onPress={report}>
        <Icon name="ic_restore_page_24px" style={styles.icon} />
      </Action>
      <Action caption="Delete" onPress={deletion.start}>
        <Icon name="ic_delete_24px" style={styles.icon} />
      </Action>
    </View>
  );
  return (
    <Screen
      title="sideMenuStrings.lbl_sidemenu_childwallet"
      footer={footer}
      button="globalStrings.btn_Edit"
      onButton={edit}
      isButtonDisabled={!child}
    >
      {child ? (
        <ChildCards
          sections={sectionsOf(child)}
          form={child.form}
          lookups={child.lookups}
          limits={child.limits}
          services={serviceRows(
            child.record.ServiceInfo,
            offer,
            child.lookups.known(merchantCategories) ?? [],
          )}
        />
      ) : (
        <AwaitedState onRetry={onRetry} />
      )}
      {deletion.dialog}
    </Screen>
  );
}

/** A member of the record that is missing or misshapen has no cards. One that is empty has. */
const sectionsOf = ({ form, record }: StoredChild) =>
  cardsOf(form.fieldList).filter(
    ({ categoryID }) =>
      decoded(categoryID === undefined ? record.GeneralInfo : record.SubscriberInfo) instanceof Object,
  );

interface ActionProps {
  caption: string;
  onPress: () => void;
  children: ReactNode;
}

const Action = ({ caption, onPress, children }: ActionProps) => (
  <Pressable role="button" aria-label={caption} onPress={onPress} style={styles.action}>
    {children}
    <Text style={styles.caption}>{caption}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', backgroundColor: AppColors.light_primary_color },
  action: {
    flex: 1,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    outlineOffset: -2,
  },
  icon: { fontSize: 24, color: AppColors.primary_color },
  caption: { fontSize: scaled(12), color: AppColors.dark_gray_color },
});
