import { loadAsync } from 'expo-font';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import androidIcons from '@/Component/Resources/Generated/android-icon.ttf';
import { AndroidIconSelection, ServicesIconSelection } from '@/Component/Resources/Generated/glyphs';
import servicesIcons from '@/Component/Resources/Generated/kovalta-services.ttf';
import { liveValue } from '@/core/live';
import { printDebugLog } from '@/core/log';

/** A picture of the app itself: arrows, ticks, bells. */
export type Glyph = (typeof AndroidIconSelection.icons)[number]['properties']['name'];

type Props = {
  size?: number;
  style?: StyleProp<TextStyle>;
} & (
  | { font?: 'app'; name: Glyph | `ms-icon-${Glyph}` }
  /** A service's picture, by the image code that the platform gives it. */
  | { font: 'services'; name: string }
);

interface Selection {
  icons: readonly { properties: { name: string; code: number } }[];
}

const charactersOf = ({ icons }: Selection): ReadonlyMap<string, string> =>
  new Map(icons.map(({ properties: { name, code } }) => [name, String.fromCodePoint(code)]));

const fonts = {
  app: { family: 'android-icon', characters: charactersOf(AndroidIconSelection) },
  services: { family: 'kovalta-services', characters: charactersOf(ServicesIconSelection) },
};

const areFontsLoaded = liveValue(false);
loadAsync({ [fonts.app.family]: androidIcons, [fonts.services.family]: servicesIcons })
  .catch((error: unknown) => printDebugLog(`Icon fonts: ${String(error)}`))
  .finally(() => areFontsLoaded.set(true));

/** One picture of the icon fonts. It says nothing to a screen reader: the button around it does. */
export function Icon({ name, font = 'app', size = 20, style }: Props) {
  const isLoaded = areFontsLoaded.use();
  const { family, characters } = fonts[font];
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      // Until the fonts are there the place stays empty, where the phone would draw a box.
      style={[styles.icon, { fontSize: size }, style, { fontFamily: family }, !isLoaded && styles.awaited]}
    >
      {characters.get(name.replace('ms-icon-', '')) ?? characters.get('service')}
    </Text>
  );
}

const styles = StyleSheet.create({
  icon: { fontWeight: 'normal', textAlign: 'center' },
  awaited: { opacity: 0 },
});
