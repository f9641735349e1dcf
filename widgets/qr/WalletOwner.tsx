import { StyleSheet, Text, View } from 'react-native';

import { generalInfoField } from '@/core/account/profile';
import { CurrentUserPhone } from '@/core/account/session';
import { QR_FIRST_NAME, QR_LAST_NAME } from '@/core/wire/vocabulary';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { ofWidth, scaled } from '@/widgets/look/sizes';

/** Whose QR code stands below: the edition's logo, the name and the phone number. */
export const WalletOwner = () => (
  <View style={styles.owner}>
    {getImageFromPath(styles.logo)}
    <Text style={styles.name}>
      {generalInfoField(QR_FIRST_NAME)}
      {'  '}
      {generalInfoField(QR_LAST_NAME)}
    </Text>
    <Text style={styles.phone}>{CurrentUserPhone}</Text>
  </View>
);

const styles = StyleSheet.create({
  owner: { alignItems: 'center', paddingHorizontal: 20, paddingVertical: 20 },
  logo: { width: ofWidth(40), height: 40 },
  name: { marginTop: 16, fontSize: scaled(16), textAlign: 'center', color: AppColors.dark_gray_color },
  phone: { marginTop: 4, fontSize: scaled(22), fontWeight: 'bold', color: AppColors.dark_gray_color },
});
