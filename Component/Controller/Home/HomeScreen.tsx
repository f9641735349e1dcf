import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { BalanceCheck, type Balances, balancesIn } from './BalanceCheck';
import { type CreationRoute, follow } from './menus/destinations';
import { SendReceive } from './SendReceive';
import { BankTransfers } from '@/Component/Controller/Home/menus/BankTransfers';
import type { Lead, Options } from '@/Component/Controller/Home/menus/onboardingOptions';
import { OnboardingSheet } from '@/Component/Controller/Home/menus/OnboardingSheet';
import { ServiceMenu } from '@/Component/Controller/Home/menus/ServiceMenu';
import { openServiceMenu } from '@/Component/Controller/Home/menus/serviceMenuRows';
import { AppUserType } from '@/core/account/session';
import { conditionForQuorelDeployment, isOn } from '@/core/config';
import { checkInternalProducts, get_PersonalInfo } from '@/core/data/database';
import { store } from '@/core/data/store';
import { accessType, AccessTypeEnum, AppUserTypeEnum, InternalTransactionMenuEnm } from '@/core/enums';
import { type ScreenProps, toggleSideMenu } from '@/core/navigation';
import { recordPosition } from '@/core/position';
import { callPlatform, operation } from '@/core/wire/calls';
import { checkBalanceJSON } from '@/core/wire/operations';
import { strings, type TextKey } from '@/strings';
import { passes } from '@/widgets/fields/formChecks';
import { DashboardHeaderBar } from '@/widgets/headers';
import { GradientBackground } from '@/widgets/look/GradientBackground';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import type { Label } from '@/widgets/text';

/** What people see every day: their money, and everything that they can do here. */
export function HomeScreen(moves: ScreenProps<'HomeScreen'>) {
  const { open } = moves;
  const { ask } = usePlatform();
  const [menu] = useState(openServiceMenu);
  const [balances, setBalances] = useState<Balances>();
  const [asked, setAsked] = useState<{ title: Label; options: Options }>();
  useEffect(() => void recordPosition(), []);

  async function checkBalance() {
    const reply = await ask(() => callPlatform(makeRequestJSONCheckBalance()), { refusal: 'warning' });
    if (reply) setBalances(balancesIn(reply));
  }

  function send() {
    const isPossible = passes([
      [!checkInternalProducts(), 'HomeStrings.lbl_nointernalproducts'],
      [AppUserType === AppUserTypeEnum.merchantTerminal, 'globalStrings.lbl_sorry_this_service_unavailable'],
    ]);
    if (!isPossible) return;
    if (!conditionForQuorelDeployment()) return open('SendMoney');
    open('SendMoneyDetailsScreen', {
      internalTransactionMenu: InternalTransactionMenuEnm.SendMoneyReg,
      isscan: false,
    });
  }

  function receive() {
    if (!conditionForQuorelDeployment()) return open('GetMoney');
    const hasNfc = store.getState().login.isNFCsupport;
    if (!passes([[!hasNfc, 'globalStrings.msg_nfc_not_supported_in_device']])) return;
    open('TapNFCForTransaction', {
      internalTransactionMenu: InternalTransactionMenuEnm.ReceiveMoney,
      header: 'getMoneyString.lbl_getMoney_header',
    });
  }

  function lead(title: Label, to?: Lead) {
    setAsked(undefined);
    if (!to) return;
    if ('route' in to) follow(moves, to);
    else if ('below' in to) createBelow(to.below);
    else setAsked({ title, options: to });
  }

  function createBelow(route: CreationRoute) {
    const [MyAccountAgentInfo] = get_PersonalInfo();
    if (MyAccountAgentInfo) open(route, { MyAccountAgentInfo });
  }

  return (
    <SafeAreaView style={styles.page}>
      <GradientBackground />
      <DashboardHeaderBar
        onMenuClick={toggleSideMenu}
        onQRClick={() => open('MyQRCode')}
        onProfileClick={() => open('MyAccount')}
        onNotificationClick={() => open('NotificationList')}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <SendReceive onReceive={receive} onSend={send} />
        <Pressable role="button" onPress={() => void checkBalance()} style={styles.balance}>
          <Text style={styles.balanceText}>{strings('HomeStrings.lbl_HomeStrings_check_balance')}</Text>
        </Pressable>
        <View style={styles.services}>
          {(isOn('Kovalta_Roadmap') || isOn('SARKA')) && <BankTransfers />}
          <ServiceMenu
            groups={menu}
            onChoose={({ name, opens }) => lead(name, typeof opens === 'function' ? opens() : opens)}
          />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        {hasPockets() && <FooterLink text="HomeStrings.lbl_My_Pockets" onPress={() => open('PocketSet')} />}
        <FooterLink
          text="HomeStrings.lbl_Recent_Transactions"
          onPress={() => open('TransactionHistory', { isHomeScreen: true })}
        />
      </View>
      {balances && <BalanceCheck {...balances} onClose={() => setBalances(undefined)} />}
      {asked && <OnboardingSheet {...asked} onChoose={(to) => lead(asked.title, to)} />}
    </SafeAreaView>
  );
}

const makeRequestJSONCheckBalance = () => operation(checkBalanceJSON.MethodName);

const { reseller, subscriber, merchant } = AccessTypeEnum;
const hasPockets = () => [reseller, subscriber, merchant].some((type) => type === accessType());

const FooterLink = ({ text, onPress }: { text: TextKey; onPress: () => void }) => (
  <Pressable
    role="link"
    onPress={onPress}
    style={({ pressed }) => [styles.footerLink, pressed && shared.pressed]}
  >
    <Text style={styles.footerText}>{strings(text)}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.Light_White },
  content: { paddingBottom: 16 },
  balance: {
    minHeight: 44,
    justifyContent: 'center',
    alignSelf: 'center',
    marginTop: -22,
    paddingHorizontal: 28,
    borderWidth: 2,
    borderRadius: 22,
    borderColor: AppColors.white_color,
    backgroundColor: AppColors.primary_color,
  },
  balanceText: { fontSize: scaled(13), fontWeight: 'bold', color: AppColors.white_color },
  services: { paddingHorizontal: 12 },
  footer: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderColor: AppColors.light_gray_color,
    backgroundColor: AppColors.white_color,
  },
  footerLink: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', padding: 6 },
  footerText: {
    fontSize: scaled(13),
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.primary_color,
  },
});
