import { type ReactNode, useEffect } from 'react';
import { Pressable, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { type Label, labelText } from './text';
import { recordPosition } from '@/core/position';
import { type Glyph, Icon } from '@/widgets/look/icons';
import { getWhiteImageFromPath } from '@/widgets/look/images';
import { styles as shared } from '@/widgets/look/styles';

interface TitleProps {
  title: Label;
  onBackClick?: () => void;
}

/** The bar of a screen behind the login. */
export function HeaderBar(props: TitleProps) {
  useEffect(() => void recordPosition(), []);
  return <TitleBar {...props} />;
}

/** The same bar for screens that can be open before the login. */
export function BeforeLoginHeaderBar(props: TitleProps) {
  useEffect(() => void recordPosition({ isStored: false }), []);
  return <TitleBar {...props} />;
}

const TitleBar = ({ title, onBackClick }: TitleProps) => (
  <Bar icon="ic_arrow_back_24px" label="globalStrings.lbl_global_Back" onPress={onBackClick}>
    <View style={[shared.beforeloginHeadertitle, styles.title]}>
      <Text role="heading" numberOfLines={2} style={[shared.beforeloginHeadertext, styles.titleText]}>
        {labelText(title)}
      </Text>
    </View>
  </Bar>
);

interface DashboardProps {
  onMenuClick?: () => void;
  onQRClick?: () => void;
  onProfileClick?: () => void;
  onNotificationClick?: () => void;
}

/** The bar of the home screen. */
export const DashboardHeaderBar = ({
  onMenuClick,
  onQRClick,
  onProfileClick,
  onNotificationClick,
}: DashboardProps) => (
  <Bar icon="ic_menu_24px" label={{ text: 'Menu' }} onPress={onMenuClick}>
    <View style={shared.headertitleText}>
      <View style={shared.headerLogo}>{getWhiteImageFromPath(shared.headerimageLogo)}</View>
    </View>
    <View style={shared.qrIconWidth}>
      <BarButton
        icon="qrcode"
        label="qrcodeStrings.lbl_qrscreen_Myqrcode"
        onPress={onQRClick}
        style={shared.qrIcon}
      />
      <BarButton
        icon="ic_person_24px"
        label="MyAccount.lbl_MyAccountScreen_header"
        onPress={onProfileClick}
        style={shared.profileIcon}
      />
      <BarButton
        icon="ic_notifications_24px"
        label="NotificationScreenStrings.lbl_Notification_header"
        onPress={onNotificationClick}
        style={shared.bellIcon}
      />
    </View>
  </Bar>
);

interface BarButtonProps {
  icon: Glyph;
  label: Label;
  onPress?: () => void;
  style?: TextStyle;
}

/** The row of every bar: its first button, and what stands beside it. */
const Bar = ({ children, ...first }: BarButtonProps & { children: ReactNode }) => (
  <View style={shared.topbar}>
    <View style={shared.menuIcon}>
      <BarButton {...first} />
    </View>
    {children}
  </View>
);

const BarButton = ({ icon, label, onPress, style }: BarButtonProps) => (
  <Pressable role="button" aria-label={labelText(label)} onPress={onPress} style={styles.button}>
    <Icon name={icon} style={[style, shared.headerIcon]} />
  </Pressable>
);

const styles = StyleSheet.create({
  title: { justifyContent: 'center' },
  // A long title takes two lines, so the bar centres it, and not the height of its line.
  titleText: { lineHeight: shared.beforeloginHeadertext.fontSize * 1.2 },
  button: { minWidth: 44, alignItems: 'center' },
});
