import { useMoves } from '../../../core/navigation';
import type { Members } from '../../../core/replies';
import { useOperation } from '../../../widgets/useOperation';
import { completeActivation, type Ending, requestActivation, setCredentials } from './activation';
import { awaitOtp } from './OtpForm';

/** The last step of an activation: sends what has been chosen, and makes its user known to the phone. */
export function useLastStep() {
  const run = useOperation();
  const { open, reset } = useMoves();
  return async (secrets: Members, ending: Ending) => {
    let isLost = false;
    const accepted = await run(
      async () => {
        const reply = await setCredentials(secrets);
        isLost = reply.outcome === 'unknown';
        return reply;
      },
      { lost: 'globalStrings.msg_global_something_went_wrong' },
    );
    if (accepted) return completeActivation(ending);
    if (!isLost) return;
    // The platform takes them only once, and may have them. Another one-time password finds out.
    const sent = await run(requestActivation, { refusal: 'warning' });
    if (sent && awaitOtp(sent)) open('OTPScreen');
    else reset('LoginScreen');
  };
}
