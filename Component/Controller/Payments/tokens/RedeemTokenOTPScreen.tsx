import { useState } from 'react';

import {
  getRedeemTokenConfirmResponse,
  makeRequestJSONRedeemTokenConfirm,
  makeRequestJSONResendOTP,
  type Receiver,
  type Redemption,
} from './redemption';
import { type Concealed, handBack, type ReturnData, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals } from '@/core/values/amounts';
import { callPlatform } from '@/core/wire/calls';
import type { Reply } from '@/core/wire/replies';
import { hasDigit } from '@/forms/transaction/checks';
import { descriptionRow, isFee, row } from '@/forms/transaction/rows';
import { type Receipt, useTransfer } from '@/forms/transaction/useTransfer';
import { getWords } from '@/forms/transaction/words';
import { OtpPanel } from '@/widgets/dialogs/OtpDialog';
import { statusRow } from '@/widgets/receipts/statusRow';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    RedeemTokenOTPScreen: Receiver & {
      transactionID: string;
      redemption: Concealed<Redemption>;
      /** Empties the lookup. */
      startAfresh: ReturnData;
    };
  }
}

/** Cashes the token with the receiver's one-time password. The agent hands over banknotes on this receipt's word. */
export function RedeemTokenOTPScreen({ params, open, goHome }: ScreenProps<'RedeemTokenOTPScreen'>) {
  const { transactionID, redemption, startAfresh, ...receiver } = params;
  const { start, dialog } = useTransfer();
  const [resends, setResends] = useState(0);

  const confirm = (otp: string) =>
    void start(async ({ pay, receipt }) => {
      const request = makeRequestJSONRedeemTokenConfirm(otp, transactionID, receiver);
      const reply = await pay(() => callPlatform(request));
      const isPaid = await receipt(reply, receiptOf(reply));
      // After a lost answer the token may be spent, and the transactions at home tell.
      if (isPaid || reply.outcome === 'unknown') return goHome();
      handBack(startAfresh);
      open('RedeemTokenScreen');
    });

  const resend = () =>
    void start(async ({ ask }) => {
      await ask(() => callPlatform(makeRequestJSONResendOTP(reveal(redemption), receiver)), {
        refusal: 'leave',
        holds: true,
      });
      setResends((count) => count + 1);
    });

  return (
    <Screen title="RedeemTokenString.lbl_redeemtoken_otp" bar="beforeLogin" onBack={goHome} scroll={false}>
      <OtpPanel key={resends} onCode={confirm} onResend={resend} />
      {dialog}
    </Screen>
  );
}

function receiptOf(reply: Reply): Receipt {
  const { accessID, requestDateTime, walletName, transactionFee, balance } =
    getRedeemTokenConfirmResponse(reply);
  return {
    rows: [
      row(getWords.transactionID, accessID),
      statusRow(reply, { label: 'getMoneyString.lbl_getMoney_transaction_status' }),
      row(getWords.dateTime, requestDateTime),
      row('getMoneyString.lbl_getmoneywithcodescreen_received_from', walletName),
      isFee(transactionFee) && row('getMoneyString.lbl_Transaction_Fee', roundTwoDecimals(transactionFee)),
      hasDigit(balance) && row('getMoneyString.lbl_getMoney_Update_blalnce', roundTwoDecimals(balance)),
    ],
    failure: { rows: [statusRow(reply), descriptionRow(reply)] },
  };
}
