import { remembered, type World } from '../operation.ts';
import { randomDigits } from './digits.ts';

/** Money that was sent to a number without a wallet. It waits in the account "unclaimed". */
export type Unclaimed = {
  readonly phone: string;
  readonly token: string;
  readonly amount: string;
  readonly senderName: string;
  /** The platform names no fee for it at all. */
  readonly isFree?: boolean;
  /** Begun by an agent, and waiting for the receiver's one-time password. */
  payout?: { readonly AccessID: string; readonly agent: string; OTPRequestID: string };
};

export const unclaimed = remembered('tokens', (): Unclaimed[] => []);

export function issueToken(world: World, held: Omit<Unclaimed, 'token'>): string {
  const token = randomDigits(6);
  unclaimed(world).push({ ...held, token });
  return token;
}
