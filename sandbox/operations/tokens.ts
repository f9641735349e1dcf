/*
 * Pays out money that is held for numbers without a wallet, in two requests by the same agent. The
 * first finds the held entry by phone and token, sends the receiver a one-time password and notes
 * the payout on the entry itself. The second finds the entry by the AccessID of that payout, moves
 * the money and removes the entry. All of this works on the world's list of unclaimed money, which
 * the samples fill and the hints read.
 */
import {
  type Feature,
  filled,
  must,
  number,
  oneOf,
  operation,
  type Operation,
  type Refusal,
  remove,
  type Sender,
  text,
  type World,
} from '../operation.ts';
import { percentOf } from '../world/amounts.ts';
import { internalService } from '../world/catalogue.ts';
import { move, newAccessID } from '../world/ledger.ts';
import { confirmOtp, sendOtp, spendOtp } from '../world/oneTimePasswords.ts';
import { userTypeOf } from '../world/people.ts';
import { issueToken, unclaimed, type Unclaimed } from '../world/unclaimed.ts';

/* Agents and branch points pay out what was sent to numbers without a wallet. */

const noToken: Refusal = [
  '430',
  'The token is wrong or has been used.',
  'Le jeton est faux ou a déjà servi.',
];
const notPending: Refusal = [
  '431',
  'No such payout is waiting.',
  "Aucun retrait de ce genre n'est en attente.",
];
const noCounter: Refusal = [
  '432',
  'Only agents and branch points pay out tokens.',
  'Seuls les agents et les agences paient les jetons.',
];

const PURPOSE = 'tokenRedeem';
const tokenRedeem = internalService('tokenRedeem');
const paysOut = (userType?: string) => userType === '1' || userType === '4';
/**
 * One percent of the amount, so 25.00 costs 0.25; free entries give undefined, not a zero amount.
 */
const feeOf = ({ amount, isFree }: Unclaimed) => (isFree ? undefined : percentOf(amount, '1'));

const service = { Service: oneOf('17'), ServiceType: oneOf('') };
const tokenMembers = { Phone: filled, Token: filled, ...service };
const receiver = { ReceiverName: filled, ReceiverIDType: filled, ReceiverIDNumber: filled };

/**
 * The caller's user type is checked first, so whoever may not pay out gets 432 whether the token
 * exists or not. Phone and token must both match the same entry.
 */
function findToken({ Phone, Token }: { Phone: string; Token: string }, { me, world }: Sender): Unclaimed {
  must(paysOut(userTypeOf(me)), noCounter);
  const held = unclaimed(world).find(({ phone, token }) => phone === Phone && token === Token);
  must(held, noToken);
  return held;
}

const beginPayout = operation(
  { ...tokenMembers, ...receiver, ReceiverIDType: number, TransactionID: oneOf(''), MPin: text },
  (asked, sender) => {
    const { me, world } = sender;
    must(asked.MPin === me.mpin, 'wrongMpin');
    const held = findToken(asked, sender);
    const { OTPRequestID } = sendOtp(world, held.phone, PURPOSE);
    // Beginning again replaces the payout: the earlier AccessID then finds nothing, and the latest
    // agent is the one who can confirm.
    held.payout = { AccessID: newAccessID(world), agent: me.phone, OTPRequestID };
    return { AccessID: held.payout.AccessID };
  },
);

/**
 * Sends a new password for a payout already begun. The AccessID stays the same and just the
 * OTPRequestID changes, so the agent confirms with the AccessID from the first request.
 */
const renewPassword = operation(
  { ...tokenMembers, ...receiver, ReceiverName: text, TransactionID: oneOf('') },
  (asked, sender) => {
    const { phone, payout } = findToken(asked, sender);
    // Also refuses when no payout was begun, since the agent is then undefined.
    must(payout?.agent === sender.me.phone, notPending);
    payout.OTPRequestID = sendOtp(sender.world, phone, PURPOSE).OTPRequestID;
  },
);

/**
 * The presence of the MPin member decides, not its value: a wrong MPin still goes to beginPayout
 * and is refused there.
 */
const TokenRedeem: Operation<Sender> = (request, sender) =>
  ('MPin' in request ? beginPayout : renewPassword)(request, sender);

export const signedIn = {
  GetTokenDetails: operation(tokenMembers, (asked, sender) => {
    const held = findToken(asked, sender);
    return {
      SenderName: held.senderName,
      ReceiverPhone: held.phone,
      TokenAmount: held.amount,
      TransactionFee: feeOf(held),
    };
  }),
  TokenRedeem,
  TokenRedeemConfirm: operation(
    { OTP: text, TransactionID: text, ...receiver, ...service },
    ({ OTP, TransactionID }, { me, world }) => {
      const held = unclaimed(world).find(({ payout }) => payout?.AccessID === TransactionID);
      must(held?.payout?.agent === me.phone, notPending);
      const { OTPRequestID } = held.payout;
      // The password is checked before the money moves, and spent after it. If move throws,
      // neither spendOtp nor remove runs, so the payout stays open.
      confirmOtp(world, PURPOSE, { OTP, OTPRequestID });
      const receipt = move(world, {
        from: 'unclaimed',
        to: me,
        amount: held.amount,
        receiverFee: feeOf(held),
        service: tokenRedeem,
        reference: held.phone,
      });
      spendOtp(world, PURPOSE, held.phone, OTPRequestID);
      remove(unclaimed(world), held);
      return { ...receipt, WalletName: held.senderName, TransactionFee: feeOf(held), Balance: me.balance };
    },
  ),
};

export function addSamples(world: World) {
  const samples = [
    { phone: '779000001', amount: '25.00', senderName: 'Alioune Diallo' },
    { phone: '779000002', amount: '40.00', senderName: 'Marieme Kebe', isFree: true },
  ];
  // The money goes into the unclaimed account along with the entry that promises it, so the
  // account covers the list: 65.00 for these two.
  for (const sample of samples) {
    move(world, { from: 'remittances', to: 'unclaimed', amount: sample.amount, service: tokenRedeem });
    issueToken(world, sample);
  }
}

export const hints: Feature['hints'] = (world, { AccessType }) =>
  (paysOut(AccessType) ? unclaimed(world) : []).map(({ token, amount, phone, isFree }) => [
    'Token',
    `${token} over ${amount}, for ${phone}${isFree ? ', without a fee' : ''}`,
  ]);
