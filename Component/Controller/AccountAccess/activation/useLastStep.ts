import { completeActivation, type Ending, requestActivation, setCredentials } from './activation';
import { awaitOtp } from '@/Component/Controller/AccountAccess/OtpForm';
import { CurrentUserPhone } from '@/core/account/session';
import { useMoves } from '@/core/navigation';
import type { Members } from '@/core/wire/replies';
import { usePlatform } from '@/widgets/platform';

/** The last step of an activation: sends what has been chosen, and makes its user known to the phone. */
export function useLastStep() {
  const { ask, change } = usePlatform();
  const { open, reset } = useMoves();

  /** The platform takes the choice only once, and may have it. Another one-time password finds out. */
  async function findOut() {
    const sent = await ask(requestActivation, { refusal: 'warning', holds: true });
    if (sent && awaitOtp(sent)) open('OTPScreen');
    else reset('LoginScreen', { phone: CurrentUserPhone });
  }

  return async (secrets: Members, ending: Ending) => {
    const accepted = await change(() => setCredentials(secrets), {
      lost: 'globalStrings.msg_global_something_went_wrong',
      onLost: findOut,
    });
    if (accepted) await completeActivation(ending);
  };
}
