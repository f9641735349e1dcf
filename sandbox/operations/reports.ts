/*
 * Answers `GetReport` from the journal: the entries of one wallet are filtered, turned newest
 * first, made into rows by the view for the `ReportCode`, and cut to the page asked for. The views
 * only read entries, so a new report needs a view and a line in `views`. `GetStatement` stands
 * apart and just sends a message. `addSamples` gives two people a past, so that the reports have
 * something to show.
 */
import { childOf } from '../accounts/children.ts';
import {
  absent,
  columns,
  digits,
  filled,
  matching,
  must,
  numeral,
  oneOf,
  operation,
  optional,
  type Refusal,
  type Reply,
  type Sender,
  shaped,
  text,
  type World,
} from '../operation.ts';
import { exceeds, negated, sum } from '../world/amounts.ts';
import { internalService, soldService } from '../world/catalogue.ts';
import { hasMoved, journal, type Entry } from '../world/ledger.ts';
import { addPast, type Past } from '../world/past.ts';
import { type Person, userTypeOf } from '../world/people.ts';
import { findWallet, nameOf } from '../world/wallets.ts';

const noReport: Refusal = ['420', 'There is no such report.'];
const wrongEmail: Refusal = [
  '422',
  'This is not the e-mail address of your account.',
  "Ce n'est pas l'adresse e-mail de votre compte.",
];

/**
 * The patterns test digits and separators, not the calendar. Their fixed width also lets times be
 * compared as text.
 */
const day = matching(/^\d{4}-\d\d-\d\d$/);
const time = matching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
const condition = shaped({
  RecordCount: optional(digits),
  StartPosition: optional(numeral),
  StartTime: optional(time),
  EndTime: optional(time),
  In: optional(oneOf('1')),
  Out: optional(oneOf('1')),
  ServiceID: optional(filled),
  ServiceType: optional(oneOf('0', '1', '2')),
});

// The views of the journal. Each makes its rows of a wallet's entries, newest first.

type View = (entries: readonly Entry[], sender: Sender) => Reply[];

/**
 * The members that the transactions and the passbook have in common.
 */
const named = ({ AccessID, ProductName, reference, time: TransactionDate }: Entry) => ({
  TransactionID: `T${AccessID}`,
  AccessLogID: AccessID,
  ProductName,
  TxReference: reference,
  TransactionDate,
});

const transactions: View = (entries) =>
  entries.map((entry) => ({
    ...named(entry),
    ProductCode: entry.ProductCode,
    Amount: entry.amount,
    ResponseCodeID: entry.code,
    Type: entry.direction,
    Status: entry.status,
    Remark: entry.remark,
  }));

/** A fee is a line of its own, so that each closing balance follows from the one before. */
const passbook: View = (entries) =>
  entries.filter(hasMoved).flatMap((entry) => {
    const { direction, amount, fee, closingBalance } = entry;
    // The opening balance is worked out backwards from the closing one: a debit is added again and
    // a credit is taken off.
    const line = (TrFlag: string, CrDr: Entry['direction'], size: string, ClosingBalance: string) => ({
      ...named(entry),
      TransactionType: TrFlag,
      Description: entry.remark,
      CreditInfoID: `${TrFlag[0]}${entry.AccessID}`,
      CrDr,
      TrFlag,
      OpeningBalance: sum(ClosingBalance, CrDr === 'DR' ? size : negated(size)),
      CrAmount: CrDr === 'CR' ? size : '0.00',
      DrAmount: CrDr === 'DR' ? size : '0.00',
      ClosingBalance,
    });
    // The entry's closing balance already includes the fee, so the payment closes one fee higher.
    // Sending 20.00 with a fee of 0.20 down to 79.80 gives a payment from 100.00 to 80.00 and a
    // fee from 80.00 to 79.80.
    const payment = line('Payment', direction, amount, sum(closingBalance, fee));
    // The fee is taken after the payment, so in a list with the newest first it stands before it.
    // Without a fee there is one line.
    return exceeds(fee, '0') ? [line('Fee', 'DR', fee, closingBalance), payment] : payment;
  });

/** Through whom a commission was earned: the agent on the other side, or else the one who asks. */
function resellerOf({ reference }: Entry, { me, world }: Sender): Person {
  // The reference need not be a wallet, as with a customer number at a provider. In that case, or
  // when the wallet is not an agent's, the commission counts for the one who asks.
  const other = findWallet(world, reference);
  return other && userTypeOf(other) === '1' ? other : me;
}

const commissions: View = (entries, sender) =>
  entries
    .filter(({ commission }) => commission !== '0.00')
    .map((entry) => {
      const reseller = resellerOf(entry, sender);
      const { ResellerName: AccountName, FirstName, LastName } = reseller.general;
      // The sign of the commission moves into `CrDR`: "-3.75" becomes "3.75" with "DR".
      return {
        TransactionID: entry.AccessID,
        TransactionDate: entry.time,
        ProductName: entry.ProductName,
        CommissionAmount: entry.commission.replace('-', ''),
        CrDR: exceeds(entry.commission, '0') ? 'CR' : 'DR',
        AccountName,
        FirstName,
        LastName,
        Phone: reseller.phone,
        ResellerLevel: String(reseller.level ?? ''),
      };
    });

/**
 * Groups entries by the person that `resellerOf` returns, compared by identity. The set keeps the
 * order of first appearance, so the reseller with the newest entry comes first.
 */
const commissionsByReseller: View = (entries, sender) =>
  [...new Set(entries.map((entry) => resellerOf(entry, sender)))].map((reseller) => {
    const all = entries.filter((entry) => resellerOf(entry, sender) === reseller);
    const done = all.filter(hasMoved);
    // The amount adds up only the entries that moved money, while the commission adds up the whole
    // group. A commission taken back lowers it: 3.75 and -3.75 make zero.
    return {
      ResellerID: reseller.id,
      ResellerName: nameOf(reseller),
      ResellerLevel: String(reseller.level ?? ''),
      TotalRequest: String(all.length),
      Success: String(done.length),
      Fail: String(all.length - done.length),
      TopupAmount: sum(...done.map(({ amount }) => amount)),
      TotalCommission: sum(...all.map(({ commission }) => commission)),
    };
  });

/** By `ReportCode`. */
const views = new Map([
  ['1', transactions],
  ['4', transactions],
  ['5', passbook],
  ['14', commissions],
  ['15', commissionsByReseller],
]);
/**
 * Gives the same rows as report "1", but from the wallet of a child.
 */
const CHILD_WALLET = '4';
const TOTAL_COMMISSION = '11';

export const signedIn = {
  GetReport: operation(
    { function: optional(text), ReportCode: text, Phone: optional(text), Condition: condition },
    ({ ReportCode, Phone, Condition }, sender) => {
      // This report is a single figure without rows, so it is answered before `views` is searched,
      // and neither the condition nor the page affects it.
      if (ReportCode === TOTAL_COMMISSION) return { TotalCommission: sender.me.commission };
      // A map knows just the keys put into it, so a code such as "constructor" finds nothing and
      // is refused.
      const view = views.get(ReportCode);
      must(view, noReport);
      // `childOf` decides whether the sender may see the wallet, so the phone number of the
      // request must not reach the filter without it. Other reports ignore `Phone`.
      const { phone } = ReportCode === CHILD_WALLET ? childOf(sender, Phone) : sender.me;
      const { StartTime, EndTime, In, Out, ServiceID, ServiceType } = Condition;
      // Times are compared as text, year first, and both ends are included. `In` and `Out`
      // together leave nothing, since an entry has one direction. `ServiceID` needs the matching
      // `ServiceType` beside it, while a `ServiceType` alone filters nothing.
      const entries = journal(sender.world).filter(
        (entry) =>
          entry.wallet === phone &&
          (!StartTime || entry.time >= StartTime) &&
          (!EndTime || entry.time <= EndTime) &&
          (!In || entry.direction === 'CR') &&
          (!Out || entry.direction === 'DR') &&
          (!ServiceID || (entry.ServiceID === ServiceID && entry.ServiceType === ServiceType)),
      );
      // Positions count from zero and count rows, not entries: in the passbook a payment with a
      // fee takes two. Start 20 with a count of 10 gives rows 20 to 29.
      const first = Number(Condition.StartPosition ?? 0);
      // `filter` has made a new array, so reversing it in place leaves the journal in its order.
      // The whole view is built before the cut, because the number of rows is known only then.
      return columns(
        view(entries.reverse(), sender).slice(first, first + Number(Condition.RecordCount ?? 10)),
      );
    },
  ),
  GetStatement: operation(
    { function: absent, StartDate: day, EndDate: day, Email: filled, MPin: text },
    ({ StartDate, EndDate, Email, MPin }, { me, world }) => {
      must(MPin === me.mpin, 'wrongMpin');
      // Capitals do not matter in the comparison, but the message goes to the address as it was
      // typed.
      must(Email.toLowerCase() === String(me.general.Email).toLowerCase(), wrongEmail);
      world.sendSms(Email, `Your account statement from ${StartDate} to ${EndDate}`);
    },
  ),
};

// The sample past

const cashIn = internalService('cashIn');
const transfer = internalService('p2pTransfer');
const float = internalService('agentTransfer');
const airtime = soldService('ZELTEL');

/** Three weeks of a customer, which end on the given day. */
const threeWeeks = (end: number, repaid: string): Past[] => [
  [end + 20, cashIn, '771000002', '150'],
  [end + 18, soldService('LUMINA'), '40017725', '-35', { fee: '0.50' }],
  [end + 15, transfer, '770000004', '-20', { fee: '0.20', remark: 'School books' }],
  [end + 13, airtime, '770000001', '-5'],
  [end + 10, soldService('GROCERIES'), '770000001', '-40'],
  [end + 8, transfer, '770000004', repaid, { remark: 'Thank you' }],
  [end + 5, internalService('merchantPayment'), '773000004', '-18'],
  [end + 3, airtime, '770000003', '-2'],
  [end + 1, soldService('GAMORA'), '770000001', '-10'],
  [end, transfer, '770000004', '-10', { fee: '0.10', remark: 'Taxi' }],
];

/**
 * Day 2 falls between days 3 and 1 of the last three weeks, which is one reason why `addSamples`
 * has to sort.
 */
const refused: Past = [2, transfer, '770000004', '-200', { code: '402', remark: 'Rent' }];

const resellers = ['771000002', '771000006', '771000008'];
/**
 * Written from the oldest day to the newest, and passed on without sorting, so a new line must go
 * in its place. Each reseller comes seven days after the one before: days 30 to 25, then 23 to 18,
 * then 16 to 11. The single lines from day 8 on follow them.
 */
const agentsPast: Past[] = [
  ...resellers.flatMap((reseller, place): Past[] => [
    [30 - place * 7, float, reseller, '12500', { commission: '25.00', remark: 'Cash handed in' }],
    [29 - place * 7, float, reseller, '-6000', { commission: '12.00', remark: 'Float' }],
    [27 - place * 7, float, reseller, '-5000', { commission: '10.00', remark: 'Float' }],
    [25 - place * 7, airtime, reseller, '-1500', { commission: '3.75', remark: 'Airtime for resale' }],
  ]),
  [8, float, '771000002', '4500', { commission: '9.00', remark: 'Cash handed in' }],
  [6, airtime, '771000002', '-200', { status: '5', code: '105', remark: 'Operator not reached' }],
  [5, airtime, '771000006', '-300', { code: '402', remark: 'Number unknown' }],
  [4, airtime, '771000006', '1500', { status: '6', commission: '-3.75', remark: 'Airtime given back' }],
  [3, airtime, '771000008', '-1200', { status: '4', remark: 'Sent to a wrong number' }],
  [2, airtime, '771000008', '-1800', { status: '2', code: '099', remark: 'Waiting for the operator' }],
  [1, airtime, '771000002', '-1500', { status: '1', remark: 'Airtime for resale' }],
  [0, float, '771000006', '-1500', { commission: '3.00' }],
];

export function addSamples(world: World) {
  const { awa, mariam } = world.people;
  // Each block covers 20 days, so ends of 44, 22 and 0 give days 64 to 44, 42 to 22 and 20 to 0,
  // without overlap.
  const past = [...threeWeeks(44, '15'), ...threeWeeks(22, '25'), ...threeWeeks(0, '12.50'), refused];
  addPast(
    world,
    awa,
    past.sort(([one], [other]) => other - one),
  );
  addPast(world, mariam, agentsPast);
}
