import { CurrentUserPhone } from '@/core/account/session';
import { buildValue } from '@/core/config';
import { unreadable } from '@/core/wire/calls';
import { CheckCredit, Loans } from '@/core/wire/operations';
import { askProvider } from '@/core/wire/providers';
import {
  isAccepted,
  type Members,
  membersOf,
  objectsIn,
  PAID,
  reader,
  type Reply,
  textOf,
} from '@/core/wire/replies';

/* What is said to the loan provider, and what it answers. */

/** Every request names a period and an amount, also those that have no use for them. */
const ANY_PERIOD = 10;
const ANY_AMOUNT = '1.000';

/** The provider's own code of a success, which it writes as a number or as a text. */
const DONE = '200';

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

/** An accepted reply in which the provider refuses contradicts itself: as after a lost one, nobody knows. */
function unlessContradictory(reply: Reply): Reply {
  const { code, message } = membersOf(reply[CheckCredit.ProviderResponse]);
  const isRefused = ![DONE, ''].includes(textOf(code));
  return isAccepted(reply, PAID) && isRefused
    ? { ...unreadable(), user: reply.user, objection: message }
    : reply;
}

/** What the provider said against such a reply. */
export const objectionIn = ({ objection }: Reply) => textOf(objection);

export const checkCredit = () => askLender(Loans.check_credit_MethodName);
export const loanHistory = () => askLender(Loans.loan_history_Methodname);
export const applyForCredit = (amount: string, days: number) =>
  askLender(Loans.check_ApplyForCredit_MethodName, amount, days).then(unlessContradictory);
/** Repays. It names no loan: the provider decides which debt the money is for. */
export const applyCredit = (amount: string) => askLender(Loans.ApplyCredit, amount).then(unlessContradictory);

const loanHead = reader({
  operatorrequestID: CheckCredit.OperatorRequestID,
  topupValue: CheckCredit.TopupValue,
  auditCode: CheckCredit.AuditNo,
  confirmationCode: CheckCredit.ConfirmationCode,
  providerResponse: CheckCredit.ProviderResponse,
});

/** A value of the loan provider, which writes figures as numbers. */
export type LoanValue = string | number;

/** The named members of an answer of the loan provider. Those that it lacks are the empty text. */
const loanValues = <const Name extends string>(answer: Members, names: readonly Name[]) =>
  Object.fromEntries(
    names.map((name) => [name, typeof answer[name] === 'number' ? answer[name] : textOf(answer[name])]),
  ) as Record<Name, LoanValue>;

/** Every reader of the loan provider's replies: the head that they share, and what `more` finds in the answer. */
const loanReader =
  <More>(more: (answer: Members) => More) =>
  (reply: Members) => {
    const head = loanHead(reply);
    const answer = membersOf(head.providerResponse);
    return { ...head, ...loanValues(answer, ['code', 'message']), ...more(answer) };
  };

export type CheckCreditEntity = ReturnType<typeof CheckCreditResponse>;
export const CheckCreditResponse = loanReader((answer) =>
  loanValues({ maxAllowedAmount: 0, maxLoanAmount: 0, ...answer }, [
    'maxAllowedAmount',
    'currentDebtAmount',
    'allowedPeriods',
    'maxLoanAmount',
    'interestPercent',
    'commissionType',
    'commissionPercent',
    'commissionFixedAmount',
    'penaltyPercent',
  ]),
);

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
  loans: textOf(code) === DONE ? objectsIn(loans).map((loan) => loanValues(loan, loanMembers)) : [],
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
