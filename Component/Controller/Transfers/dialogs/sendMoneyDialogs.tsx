import { type Answers, sumText, TransferDialog } from './TransferDialog';
import { formatAmountWithSpaces } from '@/core/values/amounts';
import { row } from '@/forms/transaction/rows';
import { sendWords } from '@/forms/transaction/words';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { ScheduleButton } from '@/widgets/receipts/TransactionSuccessDialog';

type Told<Name extends string> = Answers &
  Partial<Record<Name | 'receivername' | 'phone' | 'desc' | 'amount', string>>;

const details = 'sendmoneyStrings.lbl_sendmoneyscreen_transaction_details';

export function ConfirmSendMoneyDialog(props: Told<'wallettype'>) {
  const { receivername = '', wallettype = '', phone = '', desc = '', amount = '' } = props;
  return (
    <TransferDialog
      title="sendmoneyStrings.lbl_sendmoneyscreen_confirmation_notification"
      details={details}
      rows={[
        row(sendWords.otherSide, receivername),
        row('sendmoneyStrings.lbl_sendmoneyscreen_wallet_Type', wallettype),
        row(sendWords.phone, phone),
        row(sendWords.reference, desc),
        row(sendWords.amount, formatAmountWithSpaces(amount)),
      ]}
      confirm="sendmoneyStrings.btn_global_confirm"
      answers={props}
    />
  );
}

export function SendMoneySuccessDialog(
  props: Told<'transstatus' | 'transactionID' | 'requestDateTime' | 'balance' | 'walletname'>,
) {
  const { transstatus = '', transactionID = '', requestDateTime = '', receivername = '' } = props;
  const { phone = '', desc = '', amount, balance = '', walletname, handleOkPress } = props;
  const sentence = [
    strings('sendmoneyStrings.msg_sendmoneyscreen_paid_to'),
    walletname,
    strings('sendmoneyStrings.msg_sendmoneyscreen_mobilenumber'),
    phone,
    strings('sendmoneyStrings.msg_sendmoneyscreen_of'),
    sumText(amount),
    strings('sendmoneyStrings.msg_sendmoneyscreen_done_succesfully'),
  ].join(' ');
  return (
    <TransferDialog
      title="sendmoneyStrings.lbl_sendmoneyscreen_transaction_notification"
      details={details}
      rows={[
        { ...row('sendmoneyStrings.lbl_sendmoneyscreen_transaction_status', transstatus), fieldID: 'status' },
        row(sendWords.transactionID, transactionID),
        row(sendWords.dateTime, requestDateTime),
        row(sendWords.otherSide, receivername),
        row(sendWords.phone, phone),
        row(sendWords.reference, desc),
        row(sendWords.amount, sumText(amount)),
        row('sendmoneyStrings.lbl_sendmoneyscreen_Update_blalnce', formatAmountWithSpaces(balance)),
      ]}
      result={{
        badge: AppColors.success_color,
        message: `${sentence}\n${strings('sendmoneyStrings.msg_sendmoneyscreen_thank_you')}`,
        corner: (
          <ScheduleButton text="sendmoneyStrings.lbl_sendmoneyscreen_schedule" onPress={handleOkPress} />
        ),
      }}
      answers={props}
    />
  );
}
