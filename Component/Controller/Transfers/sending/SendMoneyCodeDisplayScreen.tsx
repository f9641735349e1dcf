import { Pressable, StyleSheet, Text, View } from 'react-native';

import { buildValue } from '@/core/config';
import { type Concealed, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { priceOf } from '@/core/values/amounts';
import { copyText } from '@/device/sharing/share';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { getImageFromPath } from '@/widgets/look/images';
import { AppColors } from '@/widgets/look/palette';
import { ofWidth, scaled } from '@/widgets/look/sizes';
import { QrCard } from '@/widgets/qr/QrCard';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    SendMoneyCodeDisplayScreen: { token: Concealed<string>; amount: string };
  }
}

const smsNotice =
  'SendMoneyCodeDisplayScreenStrings.lbl_SendMoneyCodeDisplayScreenStrings_receive_sms_contain_payment_code_on_register_number_kovalta';

/** Shows the code that has just been bought. The QR code below it names the buyer and the amount, never the code. */
export function SendMoneyCodeDisplayScreen({ params, goHome }: ScreenProps<'SendMoneyCodeDisplayScreen'>) {
  const token = reveal(params.token);
  const writeToClipboard = () =>
    copyText(token).then(
      () => tell(strings('dummyStrings.msg_copied')),
      (error) => tell(String(error)),
    );
  return (
    <Screen title="sendmoneyStrings.lbl_sendmoneyscreen_send_using_code" onBackKey={goHome}>
      <View style={stylesQR.page}>
        {getImageFromPath(stylesQR.logo)}
        <Text style={stylesQR.label}>{strings('globalStrings.btn_global_Amount')}</Text>
        <Text style={stylesQR.amount}>{priceOf(params.amount)}</Text>
        <Text style={stylesQR.notice}>{`${strings(smsNotice)} ${buildValue('DEPLOYMENT_NAME')}`}</Text>
        <Text style={stylesQR.label}>{strings('qrcodeStrings.lbl_qrscreen_Payment_Code')}</Text>
        <View style={stylesQR.box}>
          <Text selectable style={stylesQR.code}>
            {token}
          </Text>
        </View>
        <Pressable role="button" onPress={() => void writeToClipboard()} style={stylesQR.copy}>
          <Text style={stylesQR.copyText}>{strings('qrcodeStrings.lbl_qrscreen_copy_code')}</Text>
        </Pressable>
      </View>
      <QrCard
        amount={params.amount}
        shareLabel="SendMoneyCodeDisplayScreenStrings.lbl_SendMoneyCodeDisplayScreenStrings_share"
      />
    </Screen>
  );
}

const stylesQR = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: 24, paddingTop: 12 },
  logo: { width: ofWidth(30), height: 28 },
  label: { marginTop: 8, fontSize: scaled(12), color: AppColors.text_gray_color },
  amount: { fontSize: scaled(22), fontWeight: 'bold', color: AppColors.primary_color },
  notice: { marginTop: 4, fontSize: scaled(12), textAlign: 'center', color: AppColors.dark_gray_color },
  box: {
    minWidth: ofWidth(50),
    marginTop: 4,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderStyle: 'dashed',
    borderColor: AppColors.primary_color,
  },
  code: {
    fontSize: scaled(22),
    fontWeight: 'bold',
    letterSpacing: 2,
    textAlign: 'center',
    color: AppColors.dark_gray_color,
  },
  copy: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  copyText: { fontSize: scaled(13), fontWeight: 'bold', color: AppColors.text_tint_color },
});
