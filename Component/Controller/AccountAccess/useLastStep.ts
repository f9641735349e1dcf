import { useMoves } from '../../../core/navigation';
import type { Members } from '../../../core/replies';
import { useOperation } from '../../../widgets/useOperation';
import { completeActivation, type Ending, setCredentials } from './activation';

/** The last step of an activation: sends what has been chosen, and makes its user known to the phone. */
export function useLastStep() {
  const run = useOperation();
  const { open } = useMoves();
  return async (secrets: Members, ending: Ending) => {
    let isLost = false;
    const accepted = await run(async () => {
      const reply = await setCredentials(secrets);
      isLost = reply.outcome === 'unknown';
      return reply;
    });
    if (accepted) await completeActivation(ending);
    // The platform takes them only once, and may have them. A one-time password finds out.
    else if (isLost) open('OTPScreen');
  };
}
