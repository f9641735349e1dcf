import { useDeferredValue, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { isFor, whoAmI } from './audience';
import { follow } from './destinations';
import { sideMenu, type SideMenuAction, type SideMenuRow } from './sideMenuRows';
import { LanguageChange, storeDataInAsyncStorage } from '@/core/data/storage';
import { useShared } from '@/core/data/store';
import { closeSideMenu, useMoves } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { getCommision } from '@/core/wire/operations';
import { getCommanResponse } from '@/core/wire/replies';
import { currentLanguage, strings, switchLanguage } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { useCoveredBackKey } from '@/widgets/dialogs/Dialog';
import { OptionSheet, optionsOf } from '@/widgets/fields/OptionSheet';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { usePlatform } from '@/widgets/platform';

/** The menu that slides in beside the screens behind the login. */
export function SideMenu({ isOpen }: { isOpen: boolean }) {
  const moves = useMoves();
  const { ask } = usePlatform();
  const me = whoAmI(useShared(({ login }) => login));
  const [isChoosingLanguage, setChoosingLanguage] = useState(false);
  // The screen beside the menu is drawn first.
  const rows = useDeferredValue(sideMenu, []);

  const actions: Record<SideMenuAction, () => unknown> = {
    async showCommissions() {
      const reply = await ask(() => callPlatform(makeRequestJSONGetCommision()), { expiry: 'refusal' });
      if (!reply) return;
      const { TotalCommission: commisionamount } = getCommanResponse(reply);
      await tell(strings('globalStrings.lbl_commissions_info', { commisionamount }));
    },
    changeLanguage: () => setChoosingLanguage(true),
    logOut: () => moves.reset('LoginScreen'),
  };

  function choose(row: SideMenuRow) {
    closeSideMenu();
    if ('does' in row) actions[row.does]();
    else follow(moves, row);
  }

  return (
    <SafeAreaView role="navigation" aria-hidden={!isOpen} style={styles.menu}>
      {isOpen && <BackKeyCloses />}
      <ScrollView>
        {rows
          .filter((row) => isFor(row, me))
          .map((row) => (
            <Pressable
              key={row.text}
              role="button"
              tabIndex={isOpen ? 0 : -1}
              onPress={() => choose(row)}
              style={({ pressed }) => [
                styles.row,
                'does' in row && row.does === 'logOut' && styles.logOut,
                pressed && styles.pressed,
              ]}
            >
              <Icon name={row.icon} size={22} style={styles.icon} />
              <Text style={styles.text}>{strings(row.text).trim()}</Text>
            </Pressable>
          ))}
      </ScrollView>
      {isChoosingLanguage && (
        <OptionSheet
          title="sideMenuStrings.lbl_sideMenu_language_screen"
          options={optionsOf([
            ['en', 'globalStrings.lbl_english'],
            ['fr', 'globalStrings.lbl_French'],
          ])}
          value={currentLanguage()}
          onClose={(language) => {
            void storeDataInAsyncStorage(LanguageChange, 'KYCDetailsScreen');
            if (language === 'en' || language === 'fr') switchLanguage(language);
            // Everything behind the login is built anew, in the language that is chosen now.
            moves.goHome();
          }}
        />
      )}
    </SafeAreaView>
  );
}

const makeRequestJSONGetCommision = () =>
  operation(getCommision.MethodName, { [getCommision.REPORT_CODE]: '11', [getCommision.CONDITION]: {} });

function BackKeyCloses() {
  useCoveredBackKey(closeSideMenu);
  return null;
}

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: AppColors.white_color },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.light_gray_color,
  },
  logOut: { backgroundColor: AppColors.Light_White },
  pressed: { backgroundColor: AppColors.light_primary_color },
  icon: { color: AppColors.primary_color },
  text: { flex: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
});
