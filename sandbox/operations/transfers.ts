/*
 * Moves money between wallets: sent directly, cashed with a bought code, taken from a payer, or
 * asked for and then paid or declined. The operations check the MPIN where one is given, settle
 * who is on the other side and what the fee is, and leave the booking to move. Whatever has to
 * wait between two requests sits in lists remembered for the world, namely codes, takings, open
 * requests and declined requests. An entry leaves its list once it is settled, after the money has
 * moved, so a repeated request finds nothing and is refused.
 */
import { childOf, isChildOf } from '../accounts/children.ts';
import {
  columns,
  digits,
  type Feature,
  filled,
  must,
  oneOf,
  operation,
  type Operation,
  optional,
  type Refusal,
  remembered,
  remove,
  type Sender,
  text,
  type World,
} from '../operation.ts';
import { percentOf } from '../world/amounts.ts';
import { internalService, serviceBetween } from '../world/catalogue.ts';
import { randomDigits } from '../world/digits.ts';
import { commissionOf, move, newAccessID, payable, timeText } from '../world/ledger.ts';
import { confirmOtp, sendOtp, spendOtp } from '../world/oneTimePasswords.ts';
import { kinds, type Person } from '../world/people.ts';
import { issueToken } from '../world/unclaimed.ts';
import { findWallet, nameOf } from '../world/wallets.ts';

const ownWallet: Refusal = ['410', 'This is your own number.', "C'est votre propre numéro."];
const noCode: Refusal = ['411', 'The code is wrong or has been used.', 'Le code est faux ou a déjà servi.'];
const notOpen: Refusal = ['412', 'This request is not open any more.', "Cette demande n'est plus ouverte."];
const wrongCustomerMpin: Refusal = [
  '413',
  "The customer's MPIN is wrong.",
  'Le MPIN du client est incorrect.',
];

/** Whoever starts a transfer pays for it, also when the money comes to them. */
const feeOn = (amount: string) => percentOf(payable(amount), '1');

/** Between a parent and a child there is none, or the child's wallet could never be emptied. */
const feeBetween = (me: Person, other: Person | undefined, amount: string) =>
  isChildOf(me, other) ? percentOf(payable(amount), '0') : feeOn(amount);

const payment = { Phone: filled, Amount: text, MPin: text };

/**
 * Finds the wallet on the other side and refuses the caller's own. The comparison is by object, so
 * it relies on findWallet returning the same Person object that the sender holds.
 */
function otherWallet({ me, world }: Sender, Phone: string): Person {
  const other = findWallet(world, Phone);
  must(other, 'unknownPhone');
  must(other !== me, ownWallet);
  return other;
}

/** Money moves to the one who asked for it. */
const collect = (world: World, from: Person, to: Person, amount: string, remark: string) =>
  move(world, { from, to, amount, receiverFee: feeOn(amount), service: serviceBetween(from, to), remark });

// Sending

type Sending = { Phone: string; Amount: string; MPin: string; Remark?: string; SenderName?: string };

/**
 * Serves both forms of SendMoney. With a wallet at the number the money goes straight there;
 * without one it goes to the unclaimed account, and the number gets a token by SMS with which an
 * agent can pay it out.
 */
function send({ Phone, Amount, MPin, Remark = '', SenderName }: Sending, { me, world }: Sender) {
  must(MPin === me.mpin, 'wrongMpin');
  const receiver = findWallet(world, Phone);
  // An existing wallet is enough. Otherwise the number itself has to pass the digits check, as a
  // token will be sent to it.
  must(receiver ?? digits(Phone), 'unknownPhone');
  // The fee comes on top of the amount and is paid by the sender: sending 15 costs 15.15, or 15.00
  // between parent and child.
  const sent = { from: me, amount: Amount, fee: feeBetween(me, receiver, Amount), remark: Remark };
  const receipt = move(
    world,
    receiver
      ? { ...sent, to: receiver, service: serviceBetween(me, receiver) }
      : { ...sent, to: 'unclaimed', service: internalService('p2pTransfer'), reference: Phone },
  );
  // This comes after move, so a transfer that throws leaves no entry and sends no token.
  if (!receiver) {
    // The amount is kept in its normal form, '15' as '15.00'. A transfer for a customer names that
    // customer as the sender, otherwise the caller is named.
    const held = { phone: Phone, amount: payable(Amount), senderName: SenderName ?? nameOf(me) };
    world.sendSms(
      Phone,
      `${held.senderName} sent you ${held.amount}. Your token is ${issueToken(world, held)}`,
    );
  }
  return { ...receipt, Balance: me.balance };
}

const senderDetails = {
  SenderPhone: filled,
  SenderIDType: filled,
  SenderName: filled,
  SenderIDNumber: filled,
  Service: oneOf(6),
  ServiceType: oneOf(''),
};
const ownPayment = { ...payment, Remark: text, TxReference: optional(text) };
const sendOwnMoney = operation(ownPayment, send);
const sendForCustomer = operation({ ...payment, ...senderDetails }, send);
/**
 * The presence of SenderPhone picks the form, and the chosen operation then checks the members
 * against its own list.
 */
const SendMoney: Operation<Sender> = (request, sender) =>
  ('SenderPhone' in request ? sendForCustomer : sendOwnMoney)(request, sender);

// Codes

/** Bought and not yet cashed. The money is in the account "codes". */
const codes = remembered('codes', (): { buyer: string; Token: string; amount: string }[] => []);

/**
 * The code belongs to the number that bought it, so number and code must match together. An
 * unknown number and a wrong code get the same refusal, which does not tell the caller which of
 * the two was wrong.
 */
function findCode(world: World, { Phone, Token }: { Phone: string; Token: string }) {
  const buyer = findWallet(world, Phone);
  const code = codes(world).find((bought) => bought.buyer === buyer?.phone && bought.Token === Token);
  must(buyer && code, noCode);
  return { code, details: { WalletName: nameOf(buyer), TransactionFee: feeOn(code.amount) } };
}

// Asking for money

type Asking = { AccessLogID: string; asker: string; payer: string; Amount: string; Reference: string };

/** Wait for the payer's one-time password. */
const takings = remembered('takings', (): (Asking & { OTPRequestID: string })[] => []);
/**
 * Asked and not yet answered. Paying removes an entry, declining moves it to declinedRequests.
 */
const openRequests = remembered('openRequests', (): (Asking & { RequestedDateTime: string })[] => []);
/** Kept until the asker has seen them. */
const declinedRequests = remembered('declinedRequests', (): (Asking & { RejectedDateTime: string })[] => []);

/**
 * The common start of taking money with consent and of requesting it. It stores nothing and moves
 * nothing: the caller puts the result into its own list. The AccessLogID is drawn last, after the
 * MPIN, the other wallet and the amount have been dealt with, so a refusal there uses up no ID.
 */
function ask(
  sender: Sender,
  asked: { Phone: string; Amount: string; MPin: string },
  Reference: string,
): Asking {
  must(asked.MPin === sender.me.mpin, 'wrongMpin');
  return {
    payer: otherWallet(sender, asked.Phone).phone,
    asker: sender.me.phone,
    Amount: payable(asked.Amount),
    Reference,
    AccessLogID: newAccessID(sender.world),
  };
}

/** The caller's requests as the inbox shows them: each under the name of the other side. */
function inbox(requests: readonly Asking[], { me, world }: Sender, own: 'asker' | 'payer', time: string) {
  // An empty array drops the row. That happens to requests of other people, and to those whose
  // other side has no wallet any more.
  const rows = requests.flatMap((request) => {
    const other = findWallet(world, own === 'asker' ? request.payer : request.asker);
    return other && request[own] === me.phone ? { ...request, Name: nameOf(other), Phone: other.phone } : [];
  });
  // The rows become one list per member, as in AccessLogID: [first, second]. Without rows the
  // lists are empty.
  return columns(rows, ['AccessLogID', 'Name', 'Phone', 'Amount', 'Reference', time]);
}

/**
 * Notes the taking and sends the payer a one-time password; no money moves yet. The AccessID
 * returned here comes back as TransactionID in GetMoneyConfirm.
 */
const takeWithConsent = operation({ ...payment, Description: text, Type: oneOf('G') }, (asked, sender) => {
  const asking = ask(sender, asked, asked.Description);
  const { OTPRequestID } = sendOtp(sender.world, asking.payer, 'getMoney');
  takings(sender.world).push({ ...asking, OTPRequestID });
  return { AccessID: asking.AccessLogID };
});
/**
 * Takes the money at once, without a password from the child. No fee is passed to move, in keeping
 * with the zero fee between parent and child.
 */
const takeFromChild = operation(
  { ...payment, Description: text, IsAuthenticationRequired: oneOf('0') },
  ({ Phone, Amount: amount, MPin, Description: remark }, sender) => {
    const { me, world } = sender;
    must(MPin === me.mpin, 'wrongMpin');
    const child = childOf(sender, Phone);
    const receipt = move(world, { from: child, to: me, amount, service: serviceBetween(child, me), remark });
    return { ...receipt, Balance: me.balance };
  },
);
/**
 * The presence of IsAuthenticationRequired picks the form, whatever its value; takeFromChild then
 * accepts only '0'.
 */
const GetMoney: Operation<Sender> = (request, sender) =>
  ('IsAuthenticationRequired' in request ? takeFromChild : takeWithConsent)(request, sender);

const PAY = 1;
const DECLINE = 2;

export const signedIn = {
  // The balance is not looked at: a scanned request is checked like a payment, so the direction is unknown.
  GetTransacionWalletDetail: operation(
    { ...payment, MPin: optional(text), Type: optional(oneOf('G')) },
    ({ Phone, Amount, MPin, Type }, sender) => {
      // The MPIN may be left out only when Type is 'G'. If it is given it must be right, also with
      // Type 'G'.
      must(MPin === undefined ? Type === 'G' : MPin === sender.me.mpin, 'wrongMpin');
      // Worked out before the wallet is known to exist, because a number without a wallet is
      // charged as well: 0.15 for 15.
      const FromSurcharge = feeBetween(sender.me, findWallet(sender.world, Phone), Amount);
      const fees = { FromSurcharge, ToSurcharge: '0.00', ToCommission: '0.00' };
      // Only sending can reach a number without a wallet. With a Type the money would have to come
      // from there, so such a number goes on to otherWallet and is refused as unknown.
      if (!Type && digits(Phone) && !findWallet(sender.world, Phone)) {
        return { Name: Phone, WalletType: 'UNREGISTERED', ...fees };
      }
      const other = otherWallet(sender, Phone);
      const ToCommission = commissionOf(other, fees.FromSurcharge);
      return { Name: nameOf(other), WalletType: kinds[other.kind].title, ...fees, ToCommission };
    },
  ),
  SendMoney,

  GenerateCashoutToken: operation({ Amount: text, MPin: text }, ({ Amount, MPin }, { me, world }) => {
    must(MPin === me.mpin, 'wrongMpin');
    const service = internalService('cashOut');
    // The buyer pays the plain amount here; the fee is taken from whoever cashes the code. If move
    // throws, no code is made or sent.
    const { AccessID } = move(world, { from: me, to: 'codes', amount: Amount, service, reference: 'Code' });
    const Token = randomDigits(8);
    codes(world).push({ buyer: me.phone, Token, amount: payable(Amount) });
    world.sendSms(me.phone, `Your payment code over ${payable(Amount)} is ${Token}`);
    return { Token, AccessID };
  }),
  GetCashOutTokenDetails: operation({ Phone: filled, Token: filled }, (asked, { world }) => {
    // Looks without changing anything, so the code can still be cashed afterwards.
    const { code, details } = findCode(world, asked);
    return { ...details, TokenAmount: code.amount };
  }),
  CashOutTokenRedeem: operation(
    { Phone: filled, Token: filled, MPin: text, AccessID: text },
    (asked, { me, world }) => {
      must(asked.MPin === me.mpin, 'wrongMpin');
      // Phone is the number of the buyer, not of the caller, who receives the money.
      const { code, details } = findCode(world, asked);
      // For a code over 10.00 the whole 10.00 leaves the account "codes", and the receiver keeps
      // 9.90 after the fee.
      const receipt = move(world, {
        from: 'codes',
        to: me,
        amount: code.amount,
        receiverFee: details.TransactionFee,
        service: internalService('cashOut'),
        reference: code.buyer,
      });
      // Ends the life of the code. Without this it could be cashed again from the money of other
      // buyers.
      remove(codes(world), code);
      return { ...details, ...receipt, Balance: me.balance };
    },
  ),

  GetMoney,
  GetMoneyConfirm: operation(
    { TransactionID: filled, OTP: text, MPin: text },
    ({ TransactionID, OTP, MPin }, sender) => {
      const { me, world } = sender;
      must(MPin === me.mpin, 'wrongMpin');
      const taking = takings(world).find(({ AccessLogID }) => AccessLogID === TransactionID);
      // Only the asker can confirm. An unknown TransactionID fails here too, as undefined equals
      // no phone.
      must(taking?.asker === me.phone, notOpen);
      const { payer, Amount, Reference, OTPRequestID } = taking;
      // Check, move, spend, remove: the order matters. A wrong password or a failing move throws
      // before the last two steps, so the asker can try again with the same TransactionID.
      confirmOtp(world, 'getMoney', { OTP, OTPRequestID });
      // The taking holds just the payer's phone, so the wallet is looked up afresh. The fee falls
      // on the asker, who gets 9.90 of 10.00.
      const receipt = collect(world, otherWallet(sender, payer), me, Amount, Reference);
      spendOtp(world, 'getMoney', payer, OTPRequestID);
      remove(takings(world), taking);
      return { ...receipt, Balance: me.balance };
    },
  ),
  NFCCashOut: operation(
    { ...payment, CustomerMPin: text, Description: text },
    ({ Phone, Amount, MPin, CustomerMPin, Description }, sender) => {
      must(MPin === sender.me.mpin, 'wrongMpin');
      const customer = otherWallet(sender, Phone);
      // The customer's own MPIN is the consent here, in place of a one-time password, so the money
      // moves within one request.
      must(CustomerMPin === customer.mpin, wrongCustomerMpin);
      return collect(sender.world, customer, sender.me, Amount, Description);
    },
  ),

  RequestMoney: operation({ ...payment, Reference: text }, (asked, sender) => {
    const asking = ask(sender, asked, asked.Reference);
    // No money moves, and the payer is sent nothing from here; the request shows up when the payer
    // calls GetRequestMoney.
    openRequests(sender.world).push({ ...asking, RequestedDateTime: timeText() });
    return { AccessID: asking.AccessLogID };
  }),
  GetRequestMoney: operation({}, (_, sender) =>
    inbox(openRequests(sender.world), sender, 'payer', 'RequestedDateTime'),
  ),
  GetCloseRequest: operation({}, (_, sender) =>
    inbox(declinedRequests(sender.world), sender, 'asker', 'RejectedDateTime'),
  ),
  RequestMoneyRedeem: operation(
    { AccessLogID: filled, IsPay: oneOf(PAY, DECLINE), MPin: text },
    ({ AccessLogID, IsPay, MPin }, sender) => {
      const { me, world } = sender;
      must(MPin === me.mpin, 'wrongMpin');
      const request = openRequests(world).find((open) => open.AccessLogID === AccessLogID);
      // Only the payer can answer. A request that was already paid or declined is gone from the
      // list and fails in the same way.
      must(request?.payer === me.phone, notOpen);
      // Paying returns the AccessID of the new booking, declining the ID of the request itself.
      // The asker bears the fee: the payer gives 10.00 and the asker gets 9.90.
      const { AccessID } =
        IsPay === PAY
          ? collect(world, me, otherWallet(sender, request.asker), request.Amount, request.Reference)
          : { AccessID: AccessLogID };
      if (IsPay === DECLINE) declinedRequests(world).push({ ...request, RejectedDateTime: timeText() });
      // Both answers close the request. If the payment throws, this line is not reached and the
      // request stays open.
      remove(openRequests(world), request);
      return { AccessID };
    },
  ),
  RequestMoneyClose: operation({ AccessLogID: filled }, ({ AccessLogID }, { me, world }) => {
    const request = declinedRequests(world).find((declined) => declined.AccessLogID === AccessLogID);
    // The payer who declined cannot close it; that is left to the asker.
    must(request?.asker === me.phone, notOpen);
    remove(declinedRequests(world), request);
    return { AccessID: AccessLogID };
  }),
};

export const hints: Feature['hints'] = (world) =>
  codes(world).map(({ buyer, Token, amount }) => ['Code', `${Token} over ${amount}, bought by ${buyer}`]);
