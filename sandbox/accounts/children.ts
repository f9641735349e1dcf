/*
 * Guards a parent's access to child wallets and builds their limits. Ownership rests on the
 * child's `parent` equalling the sender's phone number.
 */
import { must, type Refusal, type Sender } from '../operation.ts';
import type { Limits, Person } from '../world/people.ts';
import { findWallet } from '../world/wallets.ts';

const notYourChild: Refusal = [
  '421',
  'This is no child wallet of yours.',
  "Ce portefeuille n'est pas à vous.",
];

export const isChildOf = (parent: Person, somebody: Person | undefined): boolean =>
  somebody?.kind === 'childWallet' && somebody.parent === parent.phone;

/** A child wallet of the sender's. Nobody else may change it, empty it or read its journal. */
export function childOf({ me, world }: Sender, Phone = ''): Person {
  // A number without a wallet and somebody else's wallet get the same refusal, so the answer
  // doesn't tell them apart.
  const child = findWallet(world, Phone);
  must(child && isChildOf(me, child), notYourChild);
  return child;
}

/**
 * The amounts stay strings; the minimum is fixed at zero.
 */
export const limitsOf = (Max: string, daily: string, weekly: string, monthly: string): Limits => ({
  NonKyc: {
    Max,
    Min: '0',
    Threshold: { Daily: { Overall: daily }, Weekly: { Overall: weekly }, Monthly: { Overall: monthly } },
  },
});
