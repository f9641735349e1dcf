import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NotificationListItem } from './requests';
import type { GoBack } from '@/Component/Controller/Transfers/walletForm';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { createNotificationJSON } from '@/core/wire/operations';
import { getSendMoneyDetailsResponse as NotificationDetailsResponse } from '@/core/wire/replies';
import { mpinChecks } from '@/forms/transaction/checks';
import { MoneyMpinField } from '@/forms/transaction/fields';
import { descriptionRow, paymentSentence, row } from '@/forms/transaction/rows';
import { useTransfer } from '@/forms/transaction/useTransfer';
import { getWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { Button } from '@/widgets/Button';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { AppColors } from '@/widgets/look/palette';
import { styles as shared } from '@/widgets/look/styles';
import { statusRow } from '@/widgets/receipts/statusRow';
import { Screen } from '@/widgets/Screen';
import { changeUnknown, outcomeUnknown } from '@/widgets/verdict';

declare module '@/core/routes' {
  interface RouteParams {
    NotificationPayDecline: GoBack & { itemModel: NotificationListItem };
  }
}

const PAY = 1;
const DECLINE = 2;

/** Answers a request for money. The platform knows it by its number alone, so nothing about it can be changed. */
export function NotificationPayDecline({ params, leavePast }: ScreenProps<'NotificationPayDecline'>) {
  const { AccessLogID, Name, Phone, Amount, Reference } = params.itemModel;
  const [mpin, setMpin] = useState('');
  const { start, dialog } = useTransfer({ emptyMpin: () => setMpin('') });

  const answer = (IsPay: typeof PAY | typeof DECLINE) =>
    start(async ({ check, pay, receipt }) => {
      check(mpinChecks(mpin, getWords));
      const request = operation(createNotificationJSON.MethodNameRedeem, { AccessLogID, IsPay, MPin: mpin });
      const reply = await pay(() => callPlatform(request), {
        expiry: 'refusal',
        lost: IsPay === PAY ? outcomeUnknown : changeUnknown,
      });
      const rows = [
        row(getWords.transactionID, NotificationDetailsResponse(reply).accessID),
        statusRow(reply, { label: 'globalStrings.lbl_transaction_status' }),
      ];
      const message =
        IsPay === PAY
          ? paymentSentence('paid', Name, Phone, Amount)
          : strings('NotificationScreenStrings.msg_Your_Request_Has_Been_Declined');
      const failure = { rows: [...rows, descriptionRow(reply)], message: strings('globalStrings.Faild') };
      if (await receipt(reply, { rows, message, failure })) leavePast(params.go_back_key);
    });

  return (
    <Screen title="NotificationScreenStrings.lbl_RequestMoney" bar="beforeLogin">
      <View style={shared.form}>
        <FixedField title="NotificationScreenStrings.lbl_Name" value={Name} />
        <FixedField title="NotificationScreenStrings.lbl_Number" value={Phone} />
        <FixedField title="NotificationScreenStrings.lbl_Amount" value={Amount} />
        <FixedField title="NotificationScreenStrings.lbl_Description" value={Reference} />
        <MoneyMpinField title={getWords.mpin} value={mpin} onChangeText={setMpin} />
        <View style={NotificationPayDeclineStyle.buttons}>
          <Button
            label="NotificationScreenStrings.lbl_Pay"
            onPress={() => void answer(PAY)}
            style={NotificationPayDeclineStyle.pay}
          />
          <Button
            label="NotificationScreenStrings.lbl_Decline"
            onPress={() => void answer(DECLINE)}
            style={NotificationPayDeclineStyle.decline}
          />
        </View>
      </View>
      {dialog}
    </Screen>
  );
}

const NotificationPayDeclineStyle = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 32 },
  pay: { width: '46%', backgroundColor: AppColors.success_color },
  decline: { width: '46%', backgroundColor: AppColors.orange_heading_color },
});
