import { CurrentUserPhone } from '@/core/account/session';
import { buildValue } from '@/core/config';
import { Loans } from '@/core/wire/operations';
import { askProvider } from '@/core/wire/providers';
import { loanReader, loanValues, objectsIn, textOf } from '@/core/wire/replies';

/* What is said to the loan provider, and what it answers. */

/** Every request names a period and an amount, also those that have no use for them. */
const ANY_PERIOD = 10;
const ANY_AMOUNT = '1.000';

const buildMembers = [
  'ProductCode',
  'SystemModuleID',
  'SystemServiceID',
  'CurrencyCode3Char',
  'CountryDialingCode',
] as const;

/** Sends a `LoanProviderRequest`. */
const askLender = (type: string, amount = ANY_AMOUNT, period = ANY_PERIOD) =>
  askProvider({
    type,
    url: buildValue('LOAN_URL'),
    context: buildValue('LOAN_CONTEXT'),
    account: { LoginID: buildValue('LOAN_LOGINID'), LoginPassword: buildValue('LOAN_PASSWORD') },
    beforeNumber: { [Loans.BillPayData]: JSON.stringify({ [Loans.PERIOD]: String(period) }) },
    data: {
      ...Object.fromEntries(buildMembers.map((key) => [Loans[key], buildValue(key) || undefined])),
      [Loans.MobileNumber]: CurrentUserPhone,
      [Loans.TopupValue]: amount,
      [Loans.Quantity]: '0',
    },
  });

export const checkCredit = () => askLender(Loans.check_credit_MethodName);
export const loanHistory = () => askLender(Loans.loan_history_Methodname);
export const applyForCredit = (amount: string, days: number) =>
  askLender(Loans.check_ApplyForCredit_MethodName, amount, days);
/** Repays. It names no loan: the provider decides which debt the money is for. */
export const applyCredit = (amount: string) => askLender(Loans.ApplyCredit, amount);

const loanMembers = [
  'id',
  'loanStatus',
  'loanAmount',
  'debtAmount',
  'paidAmount',
  'creditTime',
  'creditPeriod',
  'creditClosedDate',
] as const;

export type LoanRecord = ReturnType<typeof LoanHistoryModel>['loans'][number];
export const LoanHistoryModel = loanReader(({ code, loans }) => ({
  loans: textOf(code) === '200' ? objectsIn(loans).map((loan) => loanValues(loan, loanMembers)) : [],
}));

export const ApplyForCreditModel = loanReader((answer) =>
  loanValues(answer, [
    'loanAmount',
    'commissionAmount',
    'interestAmount',
    'penaltyPercent',
    'creditPeriod',
    'creditDueDate',
    'totalPayment',
  ]),
);
