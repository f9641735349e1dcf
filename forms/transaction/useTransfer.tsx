import { type ComponentProps, type ReactNode, useRef, useState } from 'react';

import type { Row } from './rows';
import type { SchedulerHandOffParams } from './scheduling';
import { conceal } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { isAccepted, type Reply } from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { isLoading } from '@/widgets/dialogs/loading';
import { OtpDialog } from '@/widgets/dialogs/OtpDialog';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { type Asking, type Changing, usePlatform } from '@/widgets/platform';
import { ConfirmTransactionDialog } from '@/widgets/receipts/ConfirmTransactionDialog';
import { TransactionSuccessDialog } from '@/widgets/receipts/TransactionSuccessDialog';
import { outcomeUnknown, warn } from '@/widgets/verdict';

/** One that brings nothing ends the transfer without a word. */
type Call = () => Promise<Reply | undefined>;

/**
 * What a transfer is made of. A step that fails, or that the user backs out of, ends the transfer there and leaves the
 * form as it was: no screen can forget to look, and pay all the same. It does so by throwing, so a script catches nothing.
 */
export interface Steps {
  /** Tells the user of the first check that fails. */
  check: (checks: readonly Check[]) => void;
  /** A call on the way, such as the price check. After the confirmation, nobody leaves its waiting page. */
  ask: (call: Call, how?: Pick<Asking, 'refusal' | 'loader' | 'holds'>) => Promise<Reply>;
  confirm: (rows: readonly Row[], details?: string) => Promise<void>;
  askOtp: (look?: { boxes: 1 }) => Promise<string>;
  /**
   * The call that moves the money, or asks for it. A refusal and a lost answer come back too, unless `refusal` says
   * otherwise.
   */
  pay: (call: Call, how?: Pick<Changing, 'refusal' | 'expiry' | 'loader' | 'lost'>) => Promise<Reply>;
  /** Shows how it went. True once the receipt of a success has been closed; Autopay ends the transfer. */
  receipt: (reply: Reply, content: Receipt) => Promise<boolean>;
}

interface Page {
  rows: readonly Row[];
  message?: string;
}

/** The page of a success. A lost answer shows those of its rows that are filled. */
export interface Receipt extends Page {
  /** The page of a refusal, or an alert in its place. */
  failure: Page | 'warning';
  /** Offers Autopay. */
  schedule?: SchedulerHandOffParams;
}

interface Options {
  /** After a success or a lost answer, so that paying again is a decision. */
  emptyMpin?: () => void;
  /** The codes with which a payment has succeeded. */
  accept?: Changing['accept'];
  variant?: ComponentProps<typeof ConfirmTransactionDialog>['variant'];
}

class Ended extends Error {}

function goOn<Value>(value: Value | false | undefined): Value {
  if (!value) throw new Ended();
  return value;
}

/**
 * The road of every payment. `start` runs a screen's script of steps, one transfer at a time, and the screen draws
 * `dialog`. The script sees the form as it was when it started, so what was confirmed is what is sent.
 */
export function useTransfer({ emptyMpin, accept, variant }: Options = {}) {
  const platform = usePlatform();
  const { open } = useMoves();
  const [dialog, setDialog] = useState<ReactNode>();
  const current = useRef<{ isAsking: boolean }>(undefined);

  const show = <Answer,>(draw: (answer: (answer?: Answer) => void) => ReactNode) =>
    new Promise<Answer | undefined>((resolve) => setDialog(draw(resolve))).finally(() =>
      setDialog(undefined),
    );

  async function start(script: (steps: Steps) => Promise<unknown>) {
    // Whoever has left the waiting page of a question may start anew.
    if (current.current && (isLoading() || !current.current.isAsking)) return;
    const transfer = { isAsking: false, isConfirmed: false, mayHavePaid: false, lost: outcomeUnknown };
    current.current = transfer;

    const steps: Steps = {
      check: (checks) => void goOn(passes(checks)),
      async ask(work, how) {
        transfer.isAsking = true;
        const reply = await platform.ask(work, { ...how, holds: how?.holds || transfer.isConfirmed });
        transfer.isAsking = false;
        // A newer start may have ended already, at one of its checks.
        return goOn(current.current === transfer && reply);
      },
      async confirm(rows, details) {
        const page = { rows: present(rows), details, variant };
        goOn(await show<boolean>((answer) => <ConfirmTransactionDialog {...page} onAnswer={answer} />));
        transfer.isConfirmed = true;
      },
      askOtp: async (look) =>
        goOn(await show<string>((answer) => <OtpDialog {...look} onCode={answer} onClose={answer} />)),
      async pay(work, how) {
        transfer.mayHavePaid = true;
        transfer.lost = how?.lost ?? outcomeUnknown;
        const telling = { loader: 'money', refusal: 'return', accept, onLost: emptyMpin } as const;
        return goOn(await platform.change(work, { ...telling, ...how, lost: transfer.lost }));
      },
      async receipt(reply, content) {
        const isSuccess = isAccepted(reply, accept);
        const otherwise = reply.outcome === 'unknown' ? pending(content, transfer.lost) : content.failure;
        const page = isSuccess ? content : otherwise;
        if (isSuccess) emptyMpin?.();
        if (page === 'warning') return warn(reply).then(() => false);
        const payment = await show<SchedulerHandOffParams>((answer) => (
          <TransactionSuccessDialog
            reply={reply}
            rows={present(page.rows)}
            message={page.message}
            variant={variant}
            accept={accept}
            onSchedule={content.schedule && (() => answer(content.schedule))}
            onClose={answer}
          />
        ));
        if (payment) open('Scheduler', { payment: conceal(payment) });
        goOn(!payment);
        return isSuccess;
      },
    };

    try {
      await script(steps);
    } catch (error) {
      if (error instanceof Ended) return;
      if (transfer.mayHavePaid) emptyMpin?.();
      await tell(transfer.mayHavePaid ? strings(transfer.lost) : String(error));
    } finally {
      if (current.current === transfer) current.current = undefined;
    }
  }

  return { start, dialog };
}

const present = (rows: readonly Row[]) => rows.filter((row) => row !== false);

const pending = ({ rows }: Page, lost: TextKey): Page => ({
  rows: present(rows).filter(({ fieldValue }) => fieldValue !== ''),
  message: strings(lost),
});
