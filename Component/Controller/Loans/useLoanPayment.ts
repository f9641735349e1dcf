import { objectionIn } from './provider';
import { loanTitle } from './words';
import { CurrentUserPhone } from '@/core/account/session';
import { callPlatform, operation } from '@/core/wire/calls';
import { ValidateDeviceMPINJSON } from '@/core/wire/operations';
import { PAID, type Reply } from '@/core/wire/replies';
import { mpinChecks } from '@/forms/transaction/checks';
import { descriptionRow, row, type Row } from '@/forms/transaction/rows';
import { useTransfer } from '@/forms/transaction/useTransfer';
import { strings } from '@/strings';
import type { Check } from '@/widgets/fields/formChecks';
import { countChange } from '@/widgets/platform';
import { statusRow } from '@/widgets/receipts/statusRow';

/** A loan or a repayment, as it stood when the user pressed Submit. */
interface Payment {
  /** What is looked at before the MPIN. */
  checks: readonly Check[];
  mpin: string;
  /** The loan's place in the list, from 1. */
  number: number;
  rows: readonly Row[];
  send: () => Promise<Reply>;
  /** What the receipt of a success says under its status, and before its thanks. */
  result: (reply: Reply) => { rows: readonly Row[]; sentence?: readonly string[] };
}

interface Options {
  variant: 'loan' | 'repayment';
  emptyMpin: () => void;
  /** The receipt has been closed, whatever it said. */
  onDone: () => void;
}

const mpinTexts = {
  enterMpin: 'MyLoanStrings.msg_Enter_MPIN',
  shortMpin: 'MyLoanStrings.msg_Mpin_no_4_digit',
} as const;

/** The road of borrowing and repaying. The provider never sees the MPIN, so the platform is asked about it first. */
export function useLoanPayment({ variant, emptyMpin, onDone }: Options) {
  const { start, dialog } = useTransfer({ variant, accept: PAID, emptyMpin });
  const loader = variant === 'loan' ? 'money' : 'plain';

  const submit = ({ checks, mpin, number, rows, send, result }: Payment) =>
    start(async ({ check, confirm, ask, pay, receipt }) => {
      check([...checks, ...mpinChecks(mpin, mpinTexts)]);
      await confirm(rows, loanTitle(number));
      const owner = operation(ValidateDeviceMPINJSON.MethodName, { MPin: mpin, Phone: CurrentUserPhone });
      await ask(() => callPlatform(owner), { refusal: 'warning', loader });
      const reply = await pay(send, { loader });

      const status = statusRow(reply, { accept: PAID, label: 'MyLoanStrings.msg_Loan_Status' });
      const { rows: details, sentence } = result(reply);
      const objection =
        reply.outcome === 'unknown' && row('globalStrings.lbl_Description', objectionIn(reply));
      await receipt(reply, {
        rows: [status, objection, ...details],
        message: sentence && `${sentence.join(' ')}\n${strings('MyLoanStrings.msg_Thank_You')}`,
        failure: { rows: [status, descriptionRow(reply)] },
      });
      // A refusal too may come from a debt that the list doesn't show yet.
      countChange();
      onDone();
    });

  return { submit, dialog };
}
