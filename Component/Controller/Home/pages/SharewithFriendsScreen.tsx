import { StyleSheet, Text, View } from 'react-native';

import { buildValue, System } from '@/core/config';
import { strings } from '@/strings';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { ofWidth, scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { shareMessage } from '@/widgets/receipts/sharing';
import { Screen } from '@/widgets/Screen';

/** Invites people to the app. */
export function SharewithFriendsScreen() {
  const currency = System.currencyCode3Char;
  const bonus = `${strings('ShareWithFriendsStrings.msg_ShareWithFriendsScreen_share_content_earn_bonus')} ${currency}10`;
  const deposit = `${strings('ShareWithFriendsStrings.msg_ShareWithFriendsScreen_share_content_deposit')} ${currency} 50`;
  const shareContent = () =>
    shareMessage(
      `${bonus} ${deposit} ${buildValue('InvitationURL')}`.trim(),
      strings('ShareWithFriendsStrings.msg_ShareWithFriendsScreen_share_content_dialog'),
    );
  return (
    <Screen
      title="ShareWithFriendsStrings.lbl_ShareWithFriendsScreen_header"
      button="ShareWithFriendsStrings.lbl_ShareWithFriendsScreen_share"
      onButton={() => void shareContent()}
    >
      <View style={[shared.containerWidth, styles.page]}>
        {getImageFromPath(styles.logo)}
        <Text role="heading" style={styles.heading}>
          {strings('ShareWithFriendsStrings.lbl_ShareWithFriendsScreen_header')}
        </Text>
        <Text style={styles.text}>{`${bonus}  ${deposit}`}</Text>
        <Text style={styles.text}>
          {strings('ShareWithFriendsStrings.msg_ShareWithFriendsScreen_share_content_sms_contacts')}
        </Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 20, paddingTop: 24 },
  logo: { width: ofWidth(40), height: 40 },
  heading: { fontSize: scaled(18), fontWeight: 'bold', color: AppColors.primary_color },
  text: { fontSize: scaled(14), textAlign: 'center', color: AppColors.dark_gray_color },
});
