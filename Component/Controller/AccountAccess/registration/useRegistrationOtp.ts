import { awaitOtp } from '@/Component/Controller/AccountAccess/OtpForm';
import type { FLAGFROM_SELF_SIGNUP } from '@/core/config';
import { conceal, type Concealed, reveal } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { getRequestUniqueID } from '@/core/phone';
import { callRegistration } from '@/core/wire/calls';
import { isAccepted, type Members } from '@/core/wire/replies';
import { REQUEST_UNIQUE_ID } from '@/core/wire/vocabulary';
import { usePlatform } from '@/widgets/platform';
import { warn } from '@/widgets/verdict';

/** A registration that waits for its one-time password. Both requests hold the newcomer's identity documents. */
export interface SignUp {
  flagFrom: typeof FLAGFROM_SELF_SIGNUP;
  /** Has the one-time password sent. */
  requestJsonForOTP: Concealed<Members>;
  /** Registers the new account, once the one-time password is in it. */
  requestJsonForSubReg: Concealed<Members>;
}

/** Has the one-time password sent, and opens its screen. A failure resolves once the user has read it. */
export function useRegistrationOtp() {
  const { open } = useMoves();
  const { ask } = usePlatform();
  return async (signUp: SignUp): Promise<{ hasFailed: boolean }> => {
    const request = { ...reveal(signUp.requestJsonForOTP), [REQUEST_UNIQUE_ID]: getRequestUniqueID() };
    const reply = await ask(() => callRegistration(request), {
      refusal: 'return',
      // Whoever left the waiting page could change the form, and would be registered with what it said before.
      holds: true,
    });
    if (reply && !isAccepted(reply)) return warn(reply).then(() => ({ hasFailed: true }));
    if (reply && awaitOtp(reply)) open('OTPScreen', { ...signUp, requestJsonForOTP: conceal(request) });
    return { hasFailed: false };
  };
}
