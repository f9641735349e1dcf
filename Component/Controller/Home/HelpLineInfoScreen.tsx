import { StyleSheet, Text, View } from 'react-native';

import { isOn } from '../../../core/config';
import { strings, type TextKey } from '../../../strings';
import { type Glyph, Icon } from '../../../widgets/icons';
import { AppColors } from '../../../widgets/palette';
import { Screen } from '../../../widgets/Screen';
import { scaled } from '../../../widgets/sizes';
import { directionsTo, openExternalApp } from './directions';

const address = 'helplineInfoScreenStrings.lbl_helplineinfo_head_ofc_address_value';

const ways: readonly [icon: Glyph, label: TextKey, value: TextKey][] = [
  [
    'wifi-calling',
    'helplineInfoScreenStrings.lbl_helplineinfo_customer_care_number',
    'helplineInfoScreenStrings.lbl_helplineinfo_customer_care_number_value',
  ],
  [
    'ic_email_24px',
    'helplineInfoScreenStrings.lbl_helplineinfo_email_address',
    'helplineInfoScreenStrings.lbl_helplineinfo_email_address_value',
  ],
  ['ic_location_on_24px', 'helplineInfoScreenStrings.lbl_helplineinfo_head_ofc_address', address],
];

/** How to reach the people who help. Only one edition has told us yet. */
export const HelpLineInfoScreen = () => (
  <Screen title="helpInfoStrings.lbl_HelpLineInfoScreen">
    <View style={styles.page}>
      {isOn('SARKA') ? <Ways /> : <Text>{strings('globalStrings.lbl_coming_soon')}</Text>}
    </View>
  </Screen>
);

const Ways = () => (
  <>
    {ways.map(([icon, label, value]) => (
      <View key={label} style={styles.way}>
        <View style={styles.badge}>
          <Icon name={icon} size={25} style={styles.icon} />
        </View>
        <Text style={styles.label}>{strings(label)}</Text>
        <Text selectable style={styles.value}>
          {strings(value)}
        </Text>
      </View>
    ))}
    <Text
      role="link"
      onPress={() => void openExternalApp(directionsTo(strings(address)))}
      style={styles.link}
    >
      {strings('helplineInfoScreenStrings.lbl_helplineinfo_go_to_map')}
    </Text>
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: 20 },
  way: { alignItems: 'center' },
  badge: { padding: 14, borderRadius: 28, backgroundColor: AppColors.primary_color },
  icon: { color: AppColors.white_color },
  label: { marginTop: 10, fontSize: scaled(14), fontWeight: 'bold', color: AppColors.dark_gray_color },
  value: { marginTop: 4, fontSize: scaled(14), textAlign: 'center', color: AppColors.dark_gray_color },
  link: {
    padding: 12,
    fontSize: scaled(12),
    textDecorationLine: 'underline',
    color: AppColors.dark_gray_color,
  },
});
