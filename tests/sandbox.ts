import { judge, type Reply } from '@/sandbox/operation';
import { signedIn, type Platform } from '@/sandbox/platform';
import type { Person } from '@/sandbox/world/people';

/** The number at the end of the latest message to a phone: a password, a token or a code. */
export const codeSentTo = ({ messagesTo }: Platform, phone: string): string =>
  /\d+$/.exec(messagesTo(phone).at(-1) ?? '')?.[0] ?? '';

/** Lets somebody act who is not at the phone under test: the other side of a payment, say. */
export const callAs =
  ({ world }: Platform, me: Person) =>
  (MethodName: string, members: Reply = {}): Reply => {
    const operation = signedIn.get(MethodName);
    if (!operation) throw new Error(`The sandbox has no ${MethodName}.`);
    const request = {
      MethodName,
      function: MethodName,
      AppVersionCode: '1',
      RequestUniqueID: 1,
      Mac: '',
      Latitude: '0.0',
      Longitude: '0.0',
      RequestLanguage: 'en',
      ...members,
    };
    const terminal = { phone: me.phone, requestID: '', session: '', answered: false };
    return judge(() => operation(request, { me, terminal, world }));
  };
