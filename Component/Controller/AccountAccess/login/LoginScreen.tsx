import { useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { logIn } from './login';
import { LoginPage } from './LoginPage';
import { type SignUpRoute, signUpRoute } from './signUp';
import { isStoreReady } from './storeReady';
import { requestActivation } from '@/Component/Controller/AccountAccess/activation/activation';
import { ImageViewer } from '@/Component/Controller/AccountAccess/ImageViewer';
import { Link } from '@/Component/Controller/AccountAccess/Link';
import { awaitOtp } from '@/Component/Controller/AccountAccess/OtpForm';
import { secretChecks, type SecretField } from '@/Component/Controller/AccountAccess/SecretForm';
import { CurrentUserPhone, forgetCurrentUser, setCurrentUserPhone } from '@/core/account/session';
import {
  buildValue,
  conditionForQuorelDeployment,
  isOn,
  MPINLength,
  PasswordLength,
  PhoneMinLength,
} from '@/core/config';
import { checkUserinfoPhoneNum, Migrate_DB, whenStoreIsOpen } from '@/core/data/database';
import { getData, LOGIN_PHONE_NUMBER } from '@/core/data/storage';
import { NFC_Support, store } from '@/core/data/store';
import type { ScreenProps } from '@/core/navigation';
import { recordPosition } from '@/core/position';
import { getFormattedMasking } from '@/core/values/checks';
import { isNfcSupported } from '@/device/scanning/nfc';
import { leaveApp } from '@/device/window/backKey';
import { forgetIdCard } from '@/forms/fields/idCard';
import { strings } from '@/strings';
import { Button } from '@/widgets/Button';
import { tell } from '@/widgets/dialogs/alerts';
import { useQuestion } from '@/widgets/dialogs/useQuestion';
import { YesNoDialog } from '@/widgets/dialogs/YesNoDialog';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { MpinField } from '@/widgets/fields/MpinField';
import { isTooLong, phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    /** The number to begin with, in place of the remembered one. */
    LoginScreen: { phone: string } | undefined;
  }
}

/** Where every use of the app begins: the number, and the login password or the MPIN. */
export function LoginScreen({ params, open, reset, goHome }: ScreenProps<'LoginScreen'>) {
  const platform = usePlatform();
  const [remembered, setRemembered] = useState(params?.phone ?? '');
  /** Nothing while the remembered number stands in its field, of which only the end is readable. */
  const [typed, setTyped] = useState<string>();
  const [secret, setSecret] = useState('');
  const [ask, question] = useQuestion<undefined, boolean>();

  useEffect(() => {
    whenStoreIsOpen().then(Migrate_DB, () => {}); // whoever presses something is told
    if (!params) void getData(LOGIN_PHONE_NUMBER).then((number) => setRemembered(number ?? ''));
    void isNfcSupported().then((isSupported) => store.dispatch(NFC_Support(isSupported)));
    void recordPosition();
    forgetIdCard(); // the profile of whoever has logged out reads cards too
  }, [params]);

  function changeNumber(text: string) {
    forgetCurrentUser();
    setTyped(typed === undefined && text.includes('*') ? remembered : phoneNumberIn(text));
  }

  async function submit() {
    const phone = typed ?? remembered;
    const isInOrder = passes([
      [
        phone.length < PhoneMinLength || (phone !== remembered && isTooLong(phone)),
        'loginStrings.msg_please_enter_valid_Mobile_No',
      ],
      ...secretChecks({ length, fields: [field] }, { [field.title]: secret }),
    ]);
    if (!isInOrder) return;
    if (!(await isStoreReady())) return;
    if (!checkUserinfoPhoneNum(phone)) return activate(phone);
    const reply = await platform.ask(() => logIn(phone, secret));
    if (reply) await enter(reply.treeProfile);
    // The platform has refused this phone itself, and its user is gone from it.
    if (!reply && phone === CurrentUserPhone && !checkUserinfoPhoneNum(phone)) reset('LoginScreen');
  }

  async function enter(treeProfile?: string) {
    if (!isForTags()) return goHome();
    if (treeProfile === buildValue('NFC_PROFILEID')) return reset('NFCPreActivation');
    setSecret('');
    await tell(strings('globalStrings.msg_nfc_insufficientrights'), 'warning');
    leaveApp();
  }

  async function activate(phone: string) {
    if (!(await ask(undefined))) return;
    setCurrentUserPhone(phone);
    const reply = await platform.ask(requestActivation, { refusal: 'warning', holds: true });
    if (reply && awaitOtp(reply)) open('OTPScreen');
  }

  async function follow(route: LinkedRoute) {
    if (!(await isStoreReady())) return;
    forgetCurrentUser();
    setTyped(undefined);
    open(route);
  }

  return (
    <>
      <LoginPage onRegister={signUp && (() => follow(signUp))} onActivate={() => follow('KYCDetailsScreen')}>
        <AppTextField
          title="loginStrings.lbl_loginscreen_registered_mobile_number"
          type="numeric"
          value={typed ?? getFormattedMasking(remembered, 4)}
          onChangeText={changeNumber}
          right={{ icon: 'ic_call_24px' }}
        />
        <MpinField
          title={field.title}
          value={secret}
          onChangeText={setSecret}
          length={length}
          toggle="lock"
          secret={isOn('LOGIN_PWD') ? 'password' : 'mpin'}
          onSubmit={submit}
        />
        {isOn('LOGIN_PWD') && (
          <Link
            text="loginStrings.lbl_loginscreen_forgot_password"
            onPress={() => follow('ForgotPasswordScreen')}
          />
        )}
        <Button label="loginStrings.lbl_loginscreen_login" onPress={submit} style={styles.button} />
      </LoginPage>
      <ImageViewer />
      {question && (
        <YesNoDialog title={strings('globalStrings.msg_user_not_activated')} onAnswer={question.answer} />
      )}
    </>
  );
}

type LinkedRoute = 'ForgotPasswordScreen' | 'KYCDetailsScreen' | SignUpRoute;

const signUp = signUpRoute();

/** This build prepares tags, and does nothing else. */
const isForTags = () => Platform.OS !== 'ios' && isOn('NFC_PREACTIVATION') && conditionForQuorelDeployment();

const length = isOn('LOGIN_PWD') ? PasswordLength : MPINLength;
const field: SecretField = isOn('LOGIN_PWD')
  ? {
      title: 'loginStrings.lbl_loginscreen_password',
      missing: 'loginStrings.msg_please_enter_valid_password',
      short: 'loginStrings.msg_loginscreen_login_pwd_no_6_digit',
      weak: 'loginStrings.msg_loginscreen_login_pwd_no_match_pwd_policy',
    }
  : {
      title: 'getMoneyString.lbl_getMoney_mpin',
      missing: 'activationcredentialsStrings.lbl_credentialscreen_enter_mpin',
      short: 'activationcredentialsStrings.msg_credentialscreen_mpin_no_4_digit',
    };

const styles = StyleSheet.create({
  button: { marginTop: 8 },
});
