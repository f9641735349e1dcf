import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { DayBoxes, fromAndTo } from './DayBoxes';
import { type Days, noDays } from './periods';
import { TransactionHistoryStyle } from './TransactionHistoryStyle';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { getStatement as wire } from '@/core/wire/operations';
import { METHODNAME } from '@/core/wire/vocabulary';
import { isBlank, mpinChecks } from '@/forms/transaction/checks';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { MpinField } from '@/widgets/fields/MpinField';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

/** Has the platform send a statement of the account by e-mail. */
export function AccountStatement({ leave }: ScreenProps<'AccountStatement'>) {
  const { change } = usePlatform();
  const [days, setDays] = useState(noDays);
  const [email, setEmail] = useState('');
  const [mpin, setMpin] = useState('');

  async function submit() {
    const order = { ...days, email, mpin };
    if (!passes(checks(order))) return;
    if (!(await change(() => callPlatform(makeRequestJSONGetReport(order))))) return;
    await tell(strings('TransactionHistory.Statement_Send_Successfully'));
    leave();
  }

  return (
    <Screen
      title="TransactionHistory.lbl_Email_Account_Statement"
      top={<DayBoxes labels={fromAndTo} days={days} onChange={setDays} />}
      button="globalStrings.btn_global_SENDMAIL"
      onButton={submit}
    >
      <View aria-hidden style={TransactionHistoryStyle.emailBadge}>
        <Text allowFontScaling={false} style={TransactionHistoryStyle.atSign}>
          @
        </Text>
      </View>
      <View style={[shared.containerWidth, AccountStatmentStyle.form]}>
        <Text style={AccountStatmentStyle.offer}>
          {strings('TransactionHistory.Send_me_Account_Statement_via_Email')}
        </Text>
        <AppTextField
          title="TransactionHistory.RegisteredEmail"
          type="email-address"
          value={email}
          onChangeText={setEmail}
        />
        <MpinField
          title="TransactionHistory.MPin"
          toggle="link"
          value={mpin}
          onChangeText={setMpin}
          onSubmit={submit}
        />
      </View>
    </Screen>
  );
}

type Order = Days & { email: string; mpin: string };

/** With an optional separator in the groups, a long text would hang the app. */
const emailPattern = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/;

const checks = ({ email, mpin, startDate, endDate }: Order): Check[] => [
  [isBlank(email), 'TransactionHistory.lbl_enter_Email'],
  [!emailPattern.test(email), 'TransactionHistory.Enter_Valid_Email'],
  ...mpinChecks(mpin, {
    enterMpin: 'TransactionHistory.lbl_enter_current_password',
    shortMpin: 'TransactionHistory.msg_current_pwd_no_4_digit',
  }),
  [startDate === '', 'TransactionHistory.lbl_Select_Start_Date'],
  [endDate === '', 'TransactionHistory.lbl_Select_End_Date'],
];

const makeRequestJSONGetReport = ({ startDate, endDate, email, mpin }: Order) => ({
  [METHODNAME]: wire.MethodName,
  [wire.StartDate]: startDate,
  [wire.EndDate]: endDate,
  [wire.Email]: email,
  [wire.MPin]: mpin,
});

const AccountStatmentStyle = StyleSheet.create({
  form: { gap: 12, marginTop: 16 },
  offer: { fontSize: scaled(14), textAlign: 'center', color: AppColors.text_gray_color },
});
