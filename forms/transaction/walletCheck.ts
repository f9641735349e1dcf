import { callPlatform, operation } from '@/core/wire/calls';
import { getTransacionWalletDetail } from '@/core/wire/operations';
import type { getTransactionWalletDetailsResponse } from '@/core/wire/replies';

export type WalletDetailResponseEntity = ReturnType<typeof getTransactionWalletDetailsResponse>;

/** Says that the money is to come from the other wallet. */
export const TYPE_GET = 'G';

/** Asks whose wallet a number or a card stands for, and what moving an amount would cost. */
export const checkWallet = (members: {
  Phone: string;
  Amount: string;
  Type?: typeof TYPE_GET;
  MPin?: string;
}) => callPlatform(operation(getTransacionWalletDetail.MethodName, members));
