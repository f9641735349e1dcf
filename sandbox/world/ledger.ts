import { must, remembered, type Refusal, type World } from '../operation.ts';
import { exceeds, isPayable, negated, percentOf, sum } from './amounts.ts';
import { type Person, type Pocket, userTypeOf } from './people.ts';

/**
 * Where money can be: a wallet, a pocket, or an account that is known by its name alone, such as "codes" or an
 * outside provider's. Those open with their first move, and only they may be overdrawn.
 */
export type Account = Person | Pocket | string;

/** What money moves for. Type and id are those by which the history is filtered. */
export type Purpose = {
  readonly ServiceType: '0' | '1' | '2';
  readonly ServiceID: string;
  readonly ProductName: string;
  readonly ProductCode: string;
};

export type Move = {
  readonly from: Account;
  readonly to: Account;
  readonly amount: string;
  readonly service: Purpose;
  /** What the payer pays on top of the amount. */
  readonly fee?: string;
  /** What the receiver pays out of the amount. */
  readonly receiverFee?: string;
  /** What the reports name as the other side, if not its phone or name: a meter, say. */
  readonly reference?: string;
  readonly remark?: string;
};

/** A move as one wallet sees it. */
export type Entry = Purpose & {
  /** The phone of the wallet. */
  readonly wallet: string;
  readonly AccessID: string;
  readonly time: string;
  readonly reference: string;
  readonly direction: 'DR' | 'CR';
  readonly amount: string;
  readonly fee: string;
  readonly commission: string;
  readonly remark: string;
  /** How the move ended: the platform's status, which is empty for a plain result, and its response code. */
  readonly status: string;
  readonly code: string;
  /** After the amount and the fee. */
  readonly closingBalance: string;
};

const noAmount: Refusal = ['401', 'This is no valid amount.', "Ce montant n'est pas valide."];
const tooMuch: Refusal = ['402', 'The balance is too low.', 'Le solde est insuffisant.'];
const sameAccount: Refusal = ['403', 'This is your own wallet.', "C'est votre propre portefeuille."];

const books = remembered('ledger', () => ({
  accounts: {} as Record<string, string>,
  journal: [] as Entry[],
  lastAccessID: 100_000,
}));

/** Of all wallets, oldest first. */
export const journal = (world: World): Entry[] => books(world).journal;

/** Sample entries also tell of moves that failed. */
export const hasMoved = ({ code }: Entry): boolean => code === '000' || code === '099';

/** By how much an entry changed the balance. */
export const changeOf = (entry: Entry): string =>
  hasMoved(entry)
    ? sum(entry.direction === 'DR' ? negated(entry.amount) : entry.amount, negated(entry.fee))
    : '0';

export const newAccessID = (world: World): string => String(++books(world).lastAccessID);

/** Local time as the platform writes it: "2024-03-05 14:05:09". */
export const timeText = (time = new Date()): string =>
  new Date(time.getTime() - time.getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ');

/** The amount of a request with two decimals. Refuses what can't be paid. */
export function payable(amount: string): string {
  must(isPayable(amount), noAmount);
  return sum(amount);
}

export const available = ({ balance, held }: Person): string => sum(balance, negated(held));

/** An agent earns half of the fees. It is paid out after the month, so the balance doesn't show it. */
export const commissionOf = (wallet: Person, fees: string): string =>
  userTypeOf(wallet) === '1' ? percentOf(fees, '50') : '0.00';

/**
 * Moves money, or refuses and changes nothing: so call it before anything else is changed. The result is what
 * every receipt holds.
 */
export function move(world: World, asked: Move) {
  const { from, to, service, fee = '0', receiverFee = '0', reference, remark = '' } = asked;
  const amount = payable(asked.amount);
  const [paid, received, fees] = [sum(amount, fee), sum(amount, negated(receiverFee)), sum(fee, receiverFee)];
  must(from !== to, sameAccount);
  must(!exceeds(receiverFee, amount), noAmount);
  must(typeof from === 'string' || !exceeds(paid, isWallet(from) ? available(from) : from.Balance), tooMuch);

  add(world, from, negated(paid));
  add(world, to, received);
  add(world, 'fees', fees);

  const receipt = { AccessID: newAccessID(world), RequestDateTime: timeText() };
  const sides = [
    [from, to, 'DR', fee],
    [to, from, 'CR', receiverFee],
  ] as const;
  for (const [wallet, other, direction, ownFee] of sides) {
    if (!isWallet(wallet)) continue;
    const commission = commissionOf(wallet, fees);
    wallet.commission = sum(wallet.commission, commission);
    journal(world).push({
      ...service,
      wallet: wallet.phone,
      AccessID: receipt.AccessID,
      time: receipt.RequestDateTime,
      reference: reference ?? labelOf(other),
      direction,
      amount,
      fee: sum(ownFee),
      commission,
      remark,
      status: '',
      code: '000',
      closingBalance: wallet.balance,
    });
  }
  return receipt;
}

/** All the money that there is. No move changes it. */
export const total = (world: World): string =>
  sum(
    ...Object.values(world.people).flatMap(({ balance, pockets }) => [
      balance,
      ...pockets.map(({ Balance }) => Balance),
    ]),
    ...Object.values(books(world).accounts),
  );

const isWallet = (account: Account): account is Person => typeof account !== 'string' && 'phone' in account;

function labelOf(account: Account): string {
  if (typeof account === 'string') return account;
  return isWallet(account) ? account.phone : account.PocketName;
}

function add(world: World, account: Account, amount: string) {
  const { accounts } = books(world);
  if (typeof account === 'string') accounts[account] = sum(accounts[account] ?? '0', amount);
  else if (isWallet(account)) account.balance = sum(account.balance, amount);
  else account.Balance = sum(account.Balance, amount);
}
