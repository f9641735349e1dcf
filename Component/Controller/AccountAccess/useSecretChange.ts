import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { useOperation } from '@/widgets/useOperation';

/**
 * Sends the request that replaces a secret, and leads on once the user has read that it is done. After a lost answer
 * either secret may be in force, and the user is told so.
 */
export function useSecretChange(success: TextKey, onDone: () => void, onLost?: () => void) {
  const run = useOperation();

  return async (request: Members) => {
    const reply = await run(() => callPlatform(request), {
      lost: 'globalStrings.msg_global_secret_unknown',
      onLost,
    });
    if (!reply) return;
    await tell(strings(success), 'success');
    onDone();
  };
}
