import type { CheckCreditEntity, LoanRecord, LoanValue } from './provider';
import {
  addAmounts,
  type Amount,
  compareAmounts,
  multiplyAmounts,
  percentage,
  roundTwoDecimals,
} from '@/core/values/amounts';
import { addDays, addMonths, daysBetween, readDate } from '@/core/values/dates';

export const isFigure = (value: LoanValue) =>
  String(value).trim() !== '' && !Number.isNaN(compareAmounts(value, 0));

/** An amount of the provider with two decimals, or nothing where it gave no number. */
export const figure = (value: LoanValue) => (isFigure(value) ? roundTwoDecimals(value) : undefined);

const less = (amount: Amount, part: Amount) =>
  roundTwoDecimals(addAmounts(amount, multiplyAmounts(part, -1)));

// A new loan

type Rates = Pick<
  CheckCreditEntity,
  'interestPercent' | 'commissionType' | 'commissionPercent' | 'commissionFixedAmount'
>;

/** What it costs to borrow an amount. The total is the sum of the rounded parts, which the user sees above it. */
export function costOf(amount: Amount, rates: Rates) {
  const share = (percent: Amount) => multiplyAmounts(amount, percent, '0.01');
  const interest = roundTwoDecimals(share(rates.interestPercent));
  const fee = roundTwoDecimals(addAmounts(share(rates.commissionPercent), rates.commissionFixedAmount));
  const isFeeOwed = rates.commissionType === 'both' || rates.commissionType === 'percent';
  return { interest, fee, total: roundTwoDecimals(addAmounts(amount, interest, isFeeOwed ? fee : 0)) };
}

/** Whether the provider has said for how long it lends, and at what cost. */
export const hasTerms = (terms: CheckCreditEntity) =>
  isFigure(terms.allowedPeriods) && Object.values(costOf(1, terms)).every(isFigure);

/** The durations on offer. Their labels are the same in every language. */
export const dictLoanDuration = [
  { id: '2d', label: '2 Days', days: 2 },
  { id: '4d', label: '4 Days', days: 4 },
  { id: '6d', label: '6 Days', days: 6 },
  { id: '1w', label: '1 Week', days: 7 },
  { id: '2w', label: '2 Week', days: 14 },
  { id: '3w', label: '3 Week', days: 21 },
  { id: '1m', label: '1 Month', months: 1 },
  { id: '3m', label: '3 Month', months: 3 },
  { id: '6m', label: '6 Month', months: 6 },
  { id: '1y', label: '1 Year', months: 12 },
];

/** When a loan that is taken now is due, and in how many days. Nothing until a duration is chosen. */
export function termOf(durationID: string, now: Date) {
  const duration = dictLoanDuration.find(({ id }) => id === durationID);
  if (!duration) return undefined;
  const due = addDays(addMonths(now, duration.months ?? 0), duration.days ?? 0);
  return { due, period: daysBetween(now, due) };
}

// Loans that were taken

/** What is owed of a debt once an amount has been paid, and never less than nothing. Empty where either is no number. */
export function remainderOf(debt: LoanValue, paid: Amount = 0): string {
  const left = isFigure(debt) ? figure(less(debt, paid)) : undefined;
  if (left === undefined) return '';
  return compareAmounts(left, 0) > 0 ? left : '0.00';
}

type Dated = Pick<LoanRecord, 'creditTime' | 'creditPeriod'>;

export const issueOf = ({ creditTime }: Dated) => readDate(String(creditTime));

export function dueDateOf(loan: Dated): Date | undefined {
  const issue = issueOf(loan);
  return issue && isFigure(loan.creditPeriod) ? addDays(issue, Number(loan.creditPeriod)) : undefined;
}

const toSeconds = (date: Date) => Math.floor(date.getTime() / 1000);

/** Whole days until a date, or below zero since it. A part of a day doesn't count. */
export function daysLeft(due: Date, now: Date): number {
  const days = daysBetween(now, due);
  const isLastDayPartial = Math.sign(toSeconds(addDays(now, days)) - toSeconds(due)) === Math.sign(days);
  return isLastDayPartial ? days - Math.sign(days) : days;
}

/** How much of the credit is used, and how much is left. A total of 0 has no percentages. */
export function sharesOf(limit: LoanValue, loans: readonly Pick<LoanRecord, 'debtAmount'>[]) {
  const available = figure(limit) ?? '0.00';
  const used = roundTwoDecimals(addAmounts(...loans.map(({ debtAmount }) => remainderOf(debtAmount))));
  const total = addAmounts(available, used);
  const usedPercent = percentage(used, total, 2);
  const percents = { total: '100', used: usedPercent, available: less(100, usedPercent) };
  return { total, used, available, percents: compareAmounts(total, 0) > 0 ? percents : undefined };
}
