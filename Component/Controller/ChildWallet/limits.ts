import { System, THRESHOLD_MINIMUM_TRANSACTION_LIMIT } from '@/core/config';
import { compareAmounts } from '@/core/values/amounts';
import { decoded, isObject, textOf } from '@/core/wire/replies';
import { row } from '@/forms/transaction/rows';
import type { Check } from '@/widgets/fields/formChecks';

/** The limits of a wallet. An empty one limits nothing. */
export type SubThresholdInfoEntity = Readonly<Record<(typeof limitFields)[number]['name'], string>>;

export const noLimits: SubThresholdInfoEntity = {
  max: '',
  dailyoverall: '',
  weeklyoverall: '',
  monthlyoverall: '',
};

export const limitFields = [
  {
    name: 'max',
    title: 'ChildWalletStrings.lbl_ChildWalletStrings_max_balance_limit',
    invalid: 'ChildWalletStrings.msg_ChildWalletStrings_enter_valid_max_balance_limit',
  },
  {
    name: 'dailyoverall',
    title: 'ChildWalletStrings.lbl_ChildWalletStrings_daily_transaction_limit',
    invalid: 'ChildWalletStrings.msg_ChildWalletStrings_enter_valid_max_daily_balance_limit',
  },
  {
    name: 'weeklyoverall',
    title: 'ChildWalletStrings.lbl_ChildWalletStrings_weekly_balance_limit',
    invalid: 'ChildWalletStrings.msg_ChildWalletStrings_enter_valid_max_weekly_balance_limit',
  },
  {
    name: 'monthlyoverall',
    title: 'ChildWalletStrings.lbl_ChildWalletStrings_monthly_balance_limit',
    invalid: 'ChildWalletStrings.msg_ChildWalletStrings_enter_valid_max_monthly_balance_limit',
  },
] as const;

const at = (record: unknown, ...path: string[]): unknown =>
  path.reduce((within, name) => (isObject(within) ? within[name] : undefined), record);

/** Reads a `ChildThresholdInfo`, or its JSON text. Nothing if it is neither. */
export function readLimits(info: unknown): SubThresholdInfoEntity | undefined {
  const NonKyc = at(decoded(info), 'NonKyc');
  if (!isObject(NonKyc)) return undefined;
  const total = (period: string) => textOf(at(NonKyc, 'Threshold', period, 'Overall')).trim();
  return {
    max: textOf(NonKyc.Max).trim(),
    dailyoverall: total('Daily'),
    weeklyoverall: total('Weekly'),
    monthlyoverall: total('Monthly'),
  };
}

/** Makes a `ChildThresholdInfo`. */
export const writeLimits = (limits: SubThresholdInfoEntity) => ({
  NonKyc: {
    Max: limits.max,
    Min: THRESHOLD_MINIMUM_TRANSACTION_LIMIT,
    Threshold: {
      Daily: { Overall: limits.dailyoverall },
      Weekly: { Overall: limits.weeklyoverall },
      Monthly: { Overall: limits.monthlyoverall },
    },
  },
});

/** Each limit is a number, and not above the parent's own where that is known. */
export const limitChecks = (limits: SubThresholdInfoEntity, parent = noLimits): Check[] =>
  limitFields.map(({ name, invalid }) => {
    const isNumber = !Number.isNaN(compareAmounts(limits[name], 0));
    const isAbove = parent[name] !== '' && compareAmounts(limits[name], parent[name]) > 0;
    return [!isNumber || isAbove, invalid];
  });

const shown = (limit: string) => limit && `${limit} ${System.currencyCode3Char}`;

export const limitRows = (limits: SubThresholdInfoEntity) => [
  row('ChildWalletStrings.lbl_ChildWalletStrings_daily_limit', shown(limits.dailyoverall)),
  row('ChildWalletStrings.lbl_ChildWalletStrings_weekly_limit', shown(limits.weeklyoverall)),
  row('ChildWalletStrings.lbl_ChildWalletStrings_monthly_limit', shown(limits.monthlyoverall)),
  row('ChildWalletStrings.lbl_ChildWalletStrings_balance_limit', shown(limits.max)),
];
