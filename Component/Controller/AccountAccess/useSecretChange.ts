import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import type { TextKey } from '@/strings';
import { usePlatform } from '@/widgets/platform';

/**
 * Sends the request that replaces a secret, and leads on once the user has read that it is done. After a lost answer
 * either secret may be in force, and the user is told so.
 */
export function useSecretChange(success: TextKey, onDone: () => void, onLost?: () => void) {
  const { change } = usePlatform();

  return async (request: Members) => {
    const isDone = await change(() => callPlatform(request), {
      success,
      lost: 'globalStrings.msg_global_secret_unknown',
      onLost,
    });
    if (isDone) onDone();
  };
}
