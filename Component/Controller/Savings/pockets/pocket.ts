import { SUBWALLET_TYPE } from '@/core/config';
import { compareAmounts, isNothing, percentage } from '@/core/values/amounts';
import { readDate } from '@/core/values/dates';
import { type Words, words } from '@/core/values/words';
import { checkBalanceJSON } from '@/core/wire/operations';
import { isObject, listOf, type Members, textsOf } from '@/core/wire/replies';
import { isTextOf } from '@/strings';

const texts =
  'PocketName Balance Type BalanceType CreateDate TargetDate TargetAmount IsLock WalletUniqueCode';

export type PocketEntry = Record<Words<typeof texts>, string> & {
  /** It goes back as it came, as a text or as a number. */
  PocketID: unknown;
};

/** The two ways in which money moves, by their captions. */
export const LOAD = 'PocketScreenLoadStrings.lbl_PocketScreenLoad_loadmoney';
export const WITHDRAW = 'PocketScreenLoadStrings.lbl_PocketScreenLoad_withdrawmoney';

/** The pockets in a balance reply. */
export const parseGetPocketList = (reply: Members): PocketEntry[] =>
  listOf(reply[checkBalanceJSON.PocketBalance])
    .filter(isObject)
    .map((entry) => ({ ...textsOf(entry, words(texts)), PocketID: entry[checkBalanceJSON.PocketID] }))
    .filter((entry) => !isSavingsBalance(entry));

/** The platform lists the wallet's own savings among the pockets. */
const isSavingsBalance = ({ PocketName, BalanceType }: PocketEntry) =>
  BalanceType !== SUBWALLET_TYPE &&
  isTextOf(PocketName.toLowerCase(), 'PocketScreenStrings.lbl_PocketScreen_savings');

export const hasGoal = ({ Type }: PocketEntry): boolean => Type === '1';

/** How many per cent of its target a pocket holds. It can be more than a hundred. */
export const setValuesOfAmountGoalProgressbar = ({ Balance, TargetAmount }: PocketEntry): number =>
  isNothing(TargetAmount) ? 0 : Number(percentage(Balance, TargetAmount));

/** A lock opens at the target amount or on the target date. Where it has neither, the platform decides. */
export function mayWithdraw(
  { IsLock, Balance, TargetAmount, TargetDate }: PocketEntry,
  now = new Date(),
): boolean {
  const hasTarget = compareAmounts(TargetAmount, 0) > 0;
  const date = readDate(TargetDate);
  if (IsLock !== '1' || (!hasTarget && !date)) return true;
  return (hasTarget && compareAmounts(Balance, TargetAmount) >= 0) || (date !== undefined && now > date);
}
