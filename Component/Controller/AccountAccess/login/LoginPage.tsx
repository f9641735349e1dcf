import type { ReactNode } from 'react';
import { Image, KeyboardAvoidingView, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Link } from '@/Component/Controller/AccountAccess/Link';
import footer from '@/Component/Resources/Images/login-footer-img.png';
import { buildValue, isOn } from '@/core/config';
import { accessTypeName } from '@/core/enums';
import { GradientBackground } from '@/widgets/look/GradientBackground';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { ofHeight, ofWidth, scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';

interface Props {
  children: ReactNode;
  /** Missing in builds for those who can't open an account by themselves. */
  onRegister?: () => void;
  onActivate: () => void;
}

/** What stands around the fields of the login: the edition's logo above them, the ways in for newcomers below. */
export const LoginPage = ({ children, onRegister, onActivate }: Props) => (
  <SafeAreaView style={stylesLogin.screen}>
    <GradientBackground />
    <KeyboardAvoidingView style={shared.container} behavior="padding">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={stylesLogin.page}>
        <Text style={stylesLogin.version}>{` Ver 4.2/${buildValue('VersionCode')} `}</Text>
        <View style={stylesLogin.head}>
          {getImageFromPath(shared.imageLogo)}
          {isOn('SARKA') && <Text style={stylesLogin.accessType}>{accessTypeName()}</Text>}
        </View>
        <View style={[shared.containerWidth, stylesLogin.form]}>{children}</View>
        <Image source={footer} style={stylesLogin.footer} />
        <View style={stylesLogin.links}>
          {onRegister && (
            <>
              <Link
                text="loginStrings.lbl_loginscreen_register"
                onPress={onRegister}
                style={stylesLogin.footLink}
              />
              <Text style={stylesLogin.footLink}>|</Text>
            </>
          )}
          <Link
            text="loginStrings.lbl_loginscreen_activate"
            onPress={onActivate}
            style={stylesLogin.footLink}
          />
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  </SafeAreaView>
);

const stylesLogin = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white_color },
  page: { flexGrow: 1 },
  version: { alignSelf: 'flex-end', margin: 8, fontSize: scaled(11), color: AppColors.text_gray_color },
  head: { alignItems: 'center', gap: 8, marginVertical: ofHeight(6) },
  accessType: { fontSize: scaled(14), color: AppColors.dark_gray_color },
  form: { gap: 12 },
  footer: { width: ofWidth(100), height: ofWidth(30.56), marginTop: 'auto' },
  links: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 12,
    // The ground of the picture goes on under them.
    backgroundColor: 'rgba(6, 114, 178, 0.157)',
  },
  footLink: {
    marginHorizontal: 12,
    fontSize: scaled(13),
    // The Sarka edition's ground is dark down here.
    color: isOn('SARKA') ? AppColors.white_color : AppColors.primary_color,
  },
});
