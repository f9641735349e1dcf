import { base } from '../../builds/base.ts';
import {
  type Feature,
  filled,
  matching,
  must,
  number,
  oneOf,
  providerOperationFor,
  type Refusal,
  remembered,
  type World,
} from '../operation.ts';
import { exceeds, negated, percentOf, sum } from '../world/amounts.ts';
import { move, payable, type Purpose, timeText } from '../world/ledger.ts';
import type { Person } from '../world/people.ts';
import { findWallet } from '../world/wallets.ts';

const overLimit: Refusal = ['L01', 'This is more than you may borrow.'];
const wrongPeriod: Refusal = ['L02', 'No loan is given for this period.'];
const overDebt: Refusal = ['L03', 'This is more than you owe.'];

const terms = {
  allowedPeriods: 31,
  interestPercent: 10,
  commissionType: 'both',
  commissionPercent: 2,
  commissionFixedAmount: 1,
  penaltyPercent: 0.5,
};
const limitOf = (me: Person, { people }: World) => (me === people.kine ? '0' : '500');

/** The provider's account in the ledger. */
const lender = 'Loan provider';
const service = (ProductName: string): Purpose => ({
  ServiceType: '1',
  ServiceID: base.SystemServiceID,
  ProductName,
  ProductCode: base.ProductCode,
});

type Loan = {
  phone: string;
  amount: string;
  debt: string;
  paid: string;
  creditTime: string;
  creditPeriod: number;
  creditClosedDate?: string;
};

const allLoans = remembered('loans', (): Loan[] => []);
/** Oldest first. */
export const loansOf = (world: World, { phone }: Person) =>
  allLoans(world).filter((loan) => loan.phone === phone);
const debtOf = (world: World, me: Person) => sum(...loansOf(world, me).map(({ debt }) => debt));

function creditOf(world: World, me: Person): string {
  const left = sum(limitOf(me, world), negated(debtOf(world, me)));
  return exceeds(left, '0') ? left : '0';
}

const inDays = (days: number) => timeText(new Date(Date.now() + days * 86_400_000));

const periodText = matching(/^\{"period":"\d+"\}$/);

type Asked = { me: Person; world: World; amount: string; period: number };

/** Every request has the same members, and the provider's own answer is a JSON text in the reply. */
const loanOperation = (answer: (asked: Asked) => object) =>
  providerOperationFor(base.LOAN_LOGINID, base.LOAN_PASSWORD)(
    {
      BillPayData: periodText,
      OperatorRequestID: number,
      ProductCode: filled,
      SystemModuleID: filled,
      SystemServiceID: filled,
      CurrencyCode3Char: filled,
      CountryDialingCode: filled,
      MobileNumber: filled,
      TopupValue: filled,
      Quantity: oneOf('0'),
    },
    ({ BillPayData, OperatorRequestID, MobileNumber, TopupValue }, { world }) => {
      const me = findWallet(world, MobileNumber);
      must(me, 'unknownPhone');
      const period = Number(BillPayData.replace(/\D/g, ''));
      const said = answer({ me, world, amount: payable(TopupValue), period });
      const ProviderResponse = JSON.stringify({ code: 200, message: 'Success', ...said });
      return { OperatorRequestID, TopupValue, ProviderResponse };
    },
  );

export const providers = {
  '/loans Loans CheckCredit': loanOperation(({ me, world }) => ({
    maxAllowedAmount: Number(creditOf(world, me)),
    currentDebtAmount: Number(debtOf(world, me)),
    maxLoanAmount: Number(limitOf(me, world)),
    ...terms,
  })),

  '/loans Loans LoanHistory': loanOperation(({ me, world }) => ({
    loans: loansOf(world, me).map(
      ({ amount, debt, paid, creditTime, creditPeriod, creditClosedDate }, index) => ({
        id: index + 1,
        loanStatus: creditClosedDate ? 'closed' : 'open',
        loanAmount: Number(amount),
        debtAmount: Number(debt),
        paidAmount: Number(paid),
        creditTime,
        creditPeriod,
        creditClosedDate: creditClosedDate ?? null,
      }),
    ),
  })),

  '/loans Loans ApplyForCredit': loanOperation(({ me, world, amount, period }) => {
    must(!exceeds(amount, creditOf(world, me)), overLimit);
    must(period > 0 && period <= terms.allowedPeriods, wrongPeriod);
    const interest = percentOf(amount, String(terms.interestPercent));
    const commission = sum(
      percentOf(amount, String(terms.commissionPercent)),
      String(terms.commissionFixedAmount),
    );
    const debt = sum(amount, interest, commission);
    const { RequestDateTime } = move(world, { from: lender, to: me, amount, service: service('Loan') });
    allLoans(world).push({
      phone: me.phone,
      amount,
      debt,
      paid: '0.00',
      creditTime: RequestDateTime,
      creditPeriod: period,
    });
    return {
      loanAmount: Number(amount),
      commissionAmount: Number(commission),
      interestAmount: Number(interest),
      totalPayment: Number(debt),
      penaltyPercent: terms.penaltyPercent,
      creditPeriod: period,
      creditDueDate: inDays(period),
    };
  }),

  '/loans Loans ApplyCredit': loanOperation(({ me, world, amount }) => {
    must(!exceeds(amount, debtOf(world, me)), overDebt);
    const { RequestDateTime } = move(world, {
      from: me,
      to: lender,
      amount,
      service: service('Loan repayment'),
    });
    let left = amount;
    for (const loan of loansOf(world, me)) {
      const part = exceeds(left, loan.debt) ? loan.debt : left;
      left = sum(left, negated(part));
      loan.debt = sum(loan.debt, negated(part));
      loan.paid = sum(loan.paid, part);
      if (!exceeds(loan.debt, '0')) loan.creditClosedDate ??= RequestDateTime;
    }
    return {};
  }),
};

export function addSamples(world: World) {
  const { phone } = world.people.moussa;
  allLoans(world).push(
    {
      phone,
      amount: '50.00',
      debt: '0.00',
      paid: '57.00',
      creditTime: inDays(-90),
      creditPeriod: 14,
      creditClosedDate: inDays(-80),
    },
    { phone, amount: '75.00', debt: '60.00', paid: '25.00', creditTime: inDays(-12), creditPeriod: 7 },
  );
}

export const hints: Feature['hints'] = ({ people: { moussa, kine } }, build) =>
  build.LOANS === 'true' && build.AccessType === '2'
    ? [['Loans', `${moussa.phone} has a repaid and an overdue one, ${kine.phone} gets none`]]
    : [];
