import { useEffect, useState } from 'react';
import { Image, Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { useTapShield } from './tapShield';
import picture from '@/Component/Resources/Images/otpbg.png';
import { FLAVORWISE_OTP_COUNTER, isOn } from '@/core/config';
import { strings } from '@/strings';
import { Button } from '@/widgets/Button';
import { CodeField } from '@/widgets/fields/CodeField';
import { passes } from '@/widgets/fields/formChecks';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';

interface PanelProps {
  /** Six boxes for one character each, or one box for the longer passwords of outside providers. */
  boxes?: 1;
  /** A password that is known already. */
  prefill?: string;
  onCode: (code: string) => void;
  /** Offers a new password once the countdown has ended. A new `key` then empties the boxes and counts again. */
  onResend?: () => void;
}

/** Asks for a one-time password over the screen that waits for it. Its owner shows it by drawing it. */
export function OtpDialog({ onClose, ...panel }: PanelProps & { onClose: () => void }) {
  useTapShield();
  return (
    <Modal animationType="slide" aria-label={strings('otpStrings.lbl_otpscreen_otp')}>
      <Screen
        title="otpStrings.lbl_otpscreen_otp"
        // The owner may be waiting for an answer, and the press is none.
        onBack={() => onClose()}
        onBackKey={() => {}}
        scroll={false}
      >
        <OtpPanel {...panel} />
      </Screen>
    </Modal>
  );
}

/** What every screen that asks for a one-time password shows under its title. */
export function OtpPanel({ boxes, prefill = '', onCode, onResend }: PanelProps) {
  const [code, setCode] = useState(prefill);
  const seconds = useCountdown(FLAVORWISE_OTP_COUNTER);
  const submit = () => {
    if (passes([[code === '', 'otpStrings.lbl_otpscreen_enter_otp']])) onCode(code);
  };
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text style={styles.prompt}>{strings('otpStrings.lbl_otpscreen_enter_otp')}</Text>
        <CodeField boxes={boxes} code={code} onChange={setCode} onSubmit={submit} />
        <Countdown seconds={seconds} />
      </ScrollView>
      <View style={styles.foot}>
        {onResend && <Resend isReady={seconds === 0} onPress={onResend} />}
        <View style={shared.fixedButton}>
          <Button label="globalStrings.btn_global_next" onPress={submit} />
        </View>
      </View>
    </>
  );
}

/** The seconds that are left. A phone that slept has missed none of them. */
function useCountdown(from: number): number {
  const [end] = useState(() => Date.now() + from * 1000);
  const [seconds, setSeconds] = useState(from);
  const isOver = seconds === 0;
  useEffect(() => {
    if (isOver) return;
    const tick = () => {
      const byTheClock = Math.ceil((end - Date.now()) / 1000);
      setSeconds((last) => Math.max(0, Math.min(last - 1, byTheClock)));
    };
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [end, isOver]);
  return seconds;
}

const Countdown = ({ seconds }: { seconds: number }) => (
  <View style={styles.countdown}>
    {!isOn('SARKA') && <Image source={picture} style={styles.picture} />}
    <View style={styles.clouds}>
      <Icon name="ic_cloud_24px" size={90} style={styles.cloud} />
      <Icon name="ic_cloud_24px" size={90} style={styles.cloud} />
      <Text role="timer" style={styles.seconds}>
        {seconds}
      </Text>
    </View>
    {!isOn('SARKA') && <Image source={picture} style={styles.picture} />}
  </View>
);

const Resend = ({ isReady, onPress }: { isReady: boolean; onPress: () => void }) => (
  <>
    {isOn('SARKA') && <Text style={shared.ResendOtpMsg}>{strings('otpStrings.lbl_resend_otp_msg')}</Text>}
    <Pressable role="button" disabled={!isReady} onPress={() => onPress()} style={styles.resend}>
      <Text style={isReady ? [shared.ResendOtp, styles.ready] : [shared.ResendOtpDisable, styles.waiting]}>
        {strings('otpStrings.lbl_resend_otp')}
      </Text>
    </Pressable>
  </>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingTop: 32 },
  prompt: { fontSize: scaled(16), color: AppColors.text_gray_color },
  countdown: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 32 },
  picture: { width: 72, height: 72 },
  clouds: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  cloud: { marginHorizontal: -14, color: AppColors.light_gray_color },
  seconds: {
    position: 'absolute',
    fontSize: scaled(30),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: AppColors.primary_color,
  },
  foot: { alignItems: 'center' },
  ready: { textDecorationLine: 'underline' },
  resend: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  // Thin letters of so faint a colour are lost on Sarka's blue.
  waiting: { fontWeight: isOn('SARKA') ? 'bold' : 'normal' },
});
