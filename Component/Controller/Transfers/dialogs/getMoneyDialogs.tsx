import { useState } from 'react';

import { type Answers, sumText, TransferDialog } from './TransferDialog';
import { getWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import type { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';
import { ScheduleButton } from '@/widgets/receipts/TransactionSuccessDialog';

interface Listed extends Answers {
  /** Read once, when the dialog opens. */
  arrayConfirmationList?: readonly ConfirmationRow[];
}

interface Result
  extends Listed, Partial<Record<'transstatus' | 'receivername' | 'phone' | 'amount', string>> {
  isSuccessResponse?: boolean;
}

const details = 'getMoneyString.lbl_getMoney_transaction_details';

export function ConfirmGetMoneyWithCodeDialog(props: Listed) {
  const [rows] = useState(props.arrayConfirmationList ?? []);
  return (
    <TransferDialog
      title="getMoneyString.lbl_getMoney_confirmation_notification"
      details={details}
      rows={rows}
      confirm="getMoneyString.btn_global_confirm"
      answers={props}
    />
  );
}

export function GetMoneyWithCodeSuccessDialog(props: Result) {
  const { isSuccessResponse, transstatus = '', receivername, phone, amount } = props;
  const [rows] = useState(props.arrayConfirmationList ?? []);
  const sentence = [
    receivername,
    strings('getMoneyString.msg_getMoney_paid_to_you'),
    strings(getWords.phone),
    phone,
    strings('getMoneyString.msg_getMoney_of'),
    sumText(amount),
    strings('getMoneyString.msg_getMonemsg_getMoney_has_done_succesfully'),
  ].join(' ');
  return (
    <TransferDialog
      title="getMoneyString.lbl_getMoney_transaction_notification"
      details={details}
      rows={[{ fieldName: 'Transaction Status', fieldValue: transstatus, fieldID: 'status' }, ...rows]}
      result={{
        badge: isSuccessResponse ? AppColors.success_color : AppColors.error_color,
        message: isSuccessResponse
          ? `${sentence}\n${strings('getMoneyString.msg_getMoney_thank_you')}`
          : strings('getMoneyString.Fail'),
        corner: <ScheduleButton />,
      }}
      answers={props}
    />
  );
}
