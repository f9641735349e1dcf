/*
 * Writes invented history into the journal for a sample wallet. The entries are built without
 * closing balances, which are then worked out from the balance that the wallet already has.
 */
import type { World } from '../operation.ts';
import { negated, sum } from './amounts.ts';
import { changeOf, journal, newAccessID, timeText, type Entry, type Purpose } from './ledger.ts';
import type { Person } from './people.ts';

/** A "-" before the amount makes it a debit. */
export type Past = readonly [
  daysAgo: number,
  Purpose,
  reference: string,
  amount: string,
  more?: Partial<Entry>,
];

/** Gives a sample wallet a past, told oldest first, that ends at the balance it has. No money moves. */
export function addPast(world: World, { phone, balance }: Person, past: readonly Past[]) {
  // What an entry brings in `more` overrides these defaults; with the code of a failure it no
  // longer changes the balance.
  const entries = past.map(([daysAgo, purpose, reference, amount, more], place) => ({
    ...purpose,
    wallet: phone,
    AccessID: newAccessID(world),
    time: timeText(someTime(daysAgo, place)),
    reference,
    direction: amount.startsWith('-') ? ('DR' as const) : ('CR' as const),
    amount: sum(amount.replace('-', '')),
    fee: '0.00',
    commission: '0.00',
    remark: '',
    status: '',
    code: '000',
    closingBalance: '',
    ...more,
  }));
  const later = journal(world).filter(({ wallet }) => wallet === phone);
  // Works back to the balance before the first entry: 100.00 now, after +30.00 and -10.00, means a
  // start at 80.00.
  let reached = sum(balance, negated(sum(...[...entries, ...later].map(changeOf))));
  for (const entry of entries) entry.closingBalance = reached = sum(reached, changeOf(entry));
  // The journal runs oldest first, so the past goes in front.
  journal(world).unshift(...entries);
}

function someTime(daysAgo: number, place: number): Date {
  const time = new Date();
  time.setDate(time.getDate() - daysAgo);
  // Spreads entries between 8:00 and 18:59 by their place: 0 gives 8:00, 1 gives 15:13.
  time.setHours(8 + ((place * 7) % 11), (place * 13) % 60, 0);
  return new Date(Math.min(time.getTime(), Date.now()));
}
