import { StyleSheet, Text, View } from 'react-native';

import { directionsTo, openExternalApp } from '@/Component/Controller/Home/locator/directions';
import { isOn } from '@/core/config';
import { strings, type TextKey } from '@/strings';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';

interface Way {
  icon: Glyph;
  label: TextKey;
  value: TextKey;
  isPlace?: true;
}

const ways: readonly Way[] = [
  {
    icon: 'wifi-calling',
    label: 'helplineInfoScreenStrings.lbl_helplineinfo_customer_care_number',
    value: 'helplineInfoScreenStrings.lbl_helplineinfo_customer_care_number_value',
  },
  {
    icon: 'ic_email_24px',
    label: 'helplineInfoScreenStrings.lbl_helplineinfo_email_address',
    value: 'helplineInfoScreenStrings.lbl_helplineinfo_email_address_value',
  },
  {
    icon: 'ic_location_on_24px',
    label: 'helplineInfoScreenStrings.lbl_helplineinfo_head_ofc_address',
    value: 'helplineInfoScreenStrings.lbl_helplineinfo_head_ofc_address_value',
    isPlace: true,
  },
];

/** How to reach the people who help. Only one edition has told us yet. */
export const HelpLineInfoScreen = () => (
  <Screen title="helpInfoStrings.lbl_HelpLineInfoScreen">
    <View style={styles.page}>
      {isOn('SARKA') ? (
        ways.map((way) => <Way key={way.label} {...way} />)
      ) : (
        <Text style={styles.text}>{strings('globalStrings.lbl_coming_soon')}</Text>
      )}
    </View>
  </Screen>
);

function Way({ icon, label, value, isPlace }: Way) {
  const directions = isPlace ? directionsTo(strings(value)) : '';
  return (
    <View style={styles.way}>
      <View style={styles.badge}>
        <Icon name={icon} size={25} style={styles.icon} />
      </View>
      <Text style={[styles.text, styles.label]}>{strings(label)}</Text>
      <Text selectable style={styles.text}>
        {strings(value)}
      </Text>
      {directions !== '' && (
        <Text role="link" onPress={() => void openExternalApp(directions)} style={styles.link}>
          {strings('helplineInfoScreenStrings.lbl_helplineinfo_go_to_map')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: 20 },
  way: { alignItems: 'center', gap: 6 },
  badge: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: AppColors.primary_color,
  },
  icon: { color: AppColors.white_color },
  text: { fontSize: scaled(14), textAlign: 'center', color: AppColors.dark_gray_color },
  label: { fontWeight: 'bold' },
  link: {
    padding: 8,
    fontSize: scaled(12),
    textDecorationLine: 'underline',
    color: AppColors.dark_gray_color,
  },
});
