import { Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { styles as shared } from './styles';
import type { BuildKey } from '@/builds/build';
import { AppNameAndEnviroment, isOn } from '@/core/config';

interface Pictures {
  launcher: number;
  whiteLogo: number;
  colorLogo: number;
  splash: number;
}

const sarka: Pictures = {
  launcher: require('@/Component/Resources/Images/Sarka/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Sarka/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Sarka/color-logo.png'),
  splash: require('@/Component/Resources/Images/Sarka/splash_background.png'),
};
const quorel: Pictures = {
  launcher: require('@/Component/Resources/Images/Quorel/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Quorel/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Quorel/color-logo.png'),
  splash: require('@/Component/Resources/Images/Quorel/splash_background.jpg'),
};
const ulvek: Pictures = {
  launcher: require('@/Component/Resources/Images/Ulvek/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Ulvek/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Ulvek/color-logo.png'),
  splash: require('@/Component/Resources/Images/Ulvek/splash_background.jpg'),
};
const dravenstoke: Pictures = {
  launcher: require('@/Component/Resources/Images/Dravenstoke/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Dravenstoke/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Dravenstoke/color-logo.png'),
  splash: require('@/Component/Resources/Images/Dravenstoke/splash_background.jpg'),
};
const dulo: Pictures = {
  launcher: require('@/Component/Resources/Images/Dulo/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Dulo/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Dulo/color-logo.png'),
  splash: require('@/Component/Resources/Images/Dulo/splash_background.png'),
};
const kovalta: Pictures = {
  launcher: require('@/Component/Resources/Images/Kovalta_Roadmap/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Kovalta_Roadmap/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Kovalta_Roadmap/color-logo.png'),
  splash: require('@/Component/Resources/Images/Kovalta_Roadmap/splash_background.png'),
};
const pinemar: Pictures = {
  launcher: require('@/Component/Resources/Images/Pinemar/ic_launcher.png'),
  whiteLogo: require('@/Component/Resources/Images/Pinemar/white-logo.png'),
  colorLogo: require('@/Component/Resources/Images/Pinemar/color-logo.png'),
  splash: require('@/Component/Resources/Images/Pinemar/splash_background.png'),
};

/** The switch of each edition and its pictures. Where several are on, the first one counts; the bundler leaves out the rest. */
const editions: readonly [BuildKey, Pictures][] = [
  ['SARKA', sarka],
  ['QUOREL', quorel],
  ['Ulvek', ulvek],
  ['Dravenstoke', dravenstoke],
  ['DULO', dulo],
  ['Kovalta_Roadmap', kovalta],
  ['Demo', kovalta],
  ['PINEMAR', pinemar],
];

const pictures = editions.find(([edition]) => isOn(edition))?.[1];

type Style = StyleProp<ImageStyle>;

const logo = (source: number | undefined, style: Style) =>
  source !== undefined && (
    <Image
      accessible
      source={source}
      style={style}
      resizeMode="contain"
      role="img"
      aria-label={AppNameAndEnviroment}
    />
  );

/** The edition's logo in its colours. Dulo's has the same size everywhere. */
export const getImageFromPath = (style: Style) =>
  logo(pictures?.colorLogo, isOn('DULO') ? shared.imageLogo : style);

/** The edition's logo for a coloured ground. */
export const getWhiteImageFromPath = (style: Style) => logo(pictures?.whiteLogo, style);

/** The ground of the splash screen. Without a size in its style it fills its place, whatever the picture's own size. */
export const getSplashImageFromPath = (style: Style) =>
  pictures && <Image source={pictures.splash} style={[styles.filling, style]} resizeMode="cover" />;

/** The edition's launcher icon, as an image source. */
export const getOnlyImageFromPath = () => pictures?.launcher;

const styles = StyleSheet.create({
  filling: { width: '100%', height: '100%' },
});
