import { type ComponentProps, useReducer } from 'react';

import { isOn } from '@/core/config';
import { SetOTP, SetReqID, store, useShared } from '@/core/data/store';
import { useOnOpen } from '@/core/navigation';
import { getActivationOtpResponse, type Reply } from '@/core/wire/replies';
import { OtpPanel } from '@/widgets/dialogs/OtpDialog';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

/** Notes which one-time password is awaited from now on. False when the reply names none. */
export function awaitOtp(reply: Reply): boolean {
  const { otp, otpRequestID } = getActivationOtpResponse(reply);
  if (otpRequestID === '') return false;
  // Only activation and registration show it, and their replies are for no user yet.
  store.dispatch(SetOTP(isOn('otpshow') && reply.user === undefined ? otp : ''));
  store.dispatch(SetReqID(otpRequestID));
  return true;
}

interface Props extends Pick<ComponentProps<typeof Screen>, 'title' | 'bar' | 'onBack' | 'onBackKey'> {
  /** Has a one-time password sent. */
  request: () => Promise<Reply>;
  /** Has the first one sent too, which otherwise is on its way when the screen opens. */
  isFirst?: boolean;
  /** Treats an expired session as any refusal. */
  expiry?: 'refusal';
  /** Fills in what the platform has told, for installations without messages to phones. */
  isShown?: boolean;
  onCode: (otp: string, otpRequestID: string) => void;
}

/** A screen that takes a one-time password, and has another one sent once the countdown has ended. */
export function OtpForm({ request, isFirst, expiry, isShown, onCode, ...frame }: Props) {
  const { otp, otpReqId } = useShared(({ kycdetail }) => kycdetail);
  const { ask } = usePlatform();
  const [sent, countSent] = useReducer((before: number) => before + 1, 0);

  async function send() {
    const reply = await ask(request, { refusal: 'leave', expiry, holds: true });
    if (!reply) return;
    awaitOtp(reply);
    countSent();
  }
  useOnOpen(() => isFirst && send());

  const known = isShown ? otp : '';
  return (
    <Screen {...frame} scroll={false}>
      <OtpPanel
        key={`${otpReqId} ${sent}`}
        prefill={known}
        onCode={(typed) => onCode(known || typed, otpReqId)}
        onResend={send}
      />
    </Screen>
  );
}
