import { memo, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

import noPicture from '@/Component/Resources/Images/ic_userprofile.png';
import { CurrentUserPhone } from '@/core/account/session';
import { get_ProfilePicture, update_ProfilePicture } from '@/core/data/database';
import { liveValue } from '@/core/live';
import { pickFile } from '@/device/picking/pickers';
import type { PickedFile } from '@/device/picking/pickerTypes';
import { MyAccountStyle } from '@/forms/MyAccountStyle';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { OptionSheet, optionsOf } from '@/widgets/fields/OptionSheet';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';

let picks = 0;
/** The pick whose picture is shown. The view lies under the editor, and has to show a new one too. */
const shownPick = liveValue(picks);

const TITLE = 'MyAccount.lbl_MyAccountScreen_select_profile_pic';

/** The user's picture and KYC status. The picture is kept on this phone only, and as soon as it is picked. */
export function ProfilePicture({ kycName, canChange }: { kycName: string; canChange?: boolean }) {
  const [isAsking, setAsking] = useState(false);

  async function changeProfilePicture(source?: string) {
    setAsking(false);
    if (source !== 'gallery' && source !== 'camera') return;
    const pick = ++picks;
    const owner = CurrentUserPhone;
    function take({ base64 }: PickedFile) {
      // A large picture can take so long to read that the user has chosen another, or that it is somebody else by now.
      if (pick < shownPick.get() || owner !== CurrentUserPhone) return;
      update_ProfilePicture(base64);
      shownPick.set(pick);
    }
    await pickFile(source, take, {
      onNoCamera: () => void tell(strings('globalStrings.msg_photo_refused')),
    });
  }

  return (
    <View style={styles.top}>
      <View>
        <Picture />
        {canChange && (
          <Pressable
            role="button"
            aria-label={strings(TITLE)}
            onPress={() => setAsking(true)}
            style={styles.change}
          >
            <Icon name="ic_camera_alt_24px" size={20} style={styles.camera} />
          </Pressable>
        )}
      </View>
      <View style={MyAccountStyle.KYCStatus}>
        <Text style={MyAccountStyle.textLabel}>{strings('MyAccount.lbl_MyAccountScreen_kycStatus')}</Text>
        <Text style={MyAccountStyle.FullText}>{kycName || strings('globalStrings.lbl_na')}</Text>
      </View>
      {isAsking && (
        <OptionSheet
          title={TITLE}
          options={optionsOf([
            ['gallery', 'SelfsignupScreenStrings.lbl_Gallery'],
            ['camera', 'SelfsignupScreenStrings.lbl_Camera'],
          ])}
          onClose={changeProfilePicture}
        />
      )}
    </View>
  );
}

/** Typing in the form below draws all of its page anew, but not what may be large. */
const Picture = memo(function Picture() {
  shownPick.use();
  const picture = get_ProfilePicture();
  return (
    <Image
      source={picture ? { uri: `data:image/jpeg;base64,${picture}` } : noPicture}
      style={styles.picture}
    />
  );
});

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 12, marginVertical: 12 },
  picture: { width: 96, height: 96, borderRadius: 48 },
  change: {
    position: 'absolute',
    right: -16,
    bottom: -4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 22,
    borderColor: AppColors.white_color,
    backgroundColor: AppColors.primary_color,
  },
  camera: { color: AppColors.white_color },
});
