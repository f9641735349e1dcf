import { figure, isFigure } from './figures';
import type { LoanValue } from './provider';
import { SHOWN_DAY, writeDate } from '@/core/values/dates';
import { strings } from '@/strings';

/* How the loan screens write things. */

/** Stands for what the provider left out or garbled. */
export const DASH = '–';

export const amountText = (value: LoanValue) => figure(value) ?? DASH;
export const plainText = (value: LoanValue) => (isFigure(value) ? String(value) : DASH);

export const DATE_DASH_TIME = 'DD MMM YYYY - HH:mm';
export const DATE_COMMA_TIME = 'DD MMM YYYY, HH:mm';
export const dateText = (date: Date | undefined, pattern = SHOWN_DAY) =>
  date ? writeDate(date, pattern) : DASH;

export const loanTitle = (number: number) => `${strings('MyLoanStrings.lbl_Loan')} ${number}`;
