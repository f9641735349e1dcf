import { completeActivation, type Ending, requestActivation, setCredentials } from './activation';
import { awaitOtp } from '@/Component/Controller/AccountAccess/OtpForm';
import { useMoves } from '@/core/navigation';
import type { Members } from '@/core/wire/replies';
import { useOperation } from '@/widgets/useOperation';

/** The last step of an activation: sends what has been chosen, and makes its user known to the phone. */
export function useLastStep() {
  const run = useOperation();
  const { open, reset } = useMoves();

  /** The platform takes the choice only once, and may have it. Another one-time password finds out. */
  async function findOut() {
    const sent = await run(requestActivation, { refusal: 'warning' });
    if (sent && awaitOtp(sent)) open('OTPScreen');
    else reset('LoginScreen');
  }

  return async (secrets: Members, ending: Ending) => {
    const accepted = await run(() => setCredentials(secrets), {
      lost: 'globalStrings.msg_global_something_went_wrong',
      onLost: findOut,
    });
    if (accepted) await completeActivation(ending);
  };
}
