import { StyleSheet, Text, View } from 'react-native';

import type { Hindrance } from '@/device/window/start';
import { GradientBackground } from '@/widgets/look/GradientBackground';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { styles as shared } from '@/widgets/look/styles';

// The app has not started, so nobody knows the reader's language.
const notices: Record<Hindrance, readonly (readonly [title: string, advice: string])[]> = {
  otherTab: [
    [
      'The wallet is open in another tab',
      'Close it there to go on here. For a second account at the same time, open a private window.',
    ],
    [
      'Le portefeuille est ouvert dans un autre onglet',
      'Fermez-le pour continuer ici. Pour un deuxième compte en même temps, ouvrez une fenêtre privée.',
    ],
  ],
  plainHttp: [
    ['The wallet needs HTTPS', 'Open it at an address that begins with https://'],
    ['Le portefeuille a besoin de HTTPS', 'Ouvrez-le à une adresse qui commence par https://'],
  ],
};

/** What a browser shows in place of the app, and why. */
export const StartNotice = ({ why }: { why: Hindrance }) => (
  <View style={styles.page}>
    <GradientBackground />
    {getImageFromPath(shared.imageLogo)}
    {notices[why].map(([title, advice]) => (
      <View key={title} style={styles.card}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.advice}>{advice}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: AppColors.white_color,
  },
  card: {
    alignSelf: 'stretch',
    gap: 8,
    padding: 20,
    borderRadius: 12,
    backgroundColor: AppColors.light_primary_color,
  },
  title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center', color: AppColors.dark_primary_color },
  advice: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: AppColors.dark_gray_color },
});
