/*
 * Sells vouchers for goods and lets merchants turn them into money. A sale moves the price to the
 * account "vouchers" and adds a record to the remembered list; redeeming pays the merchant out of
 * that account and removes the record. Groceries need two calls: the first sends the buyer a
 * one-time password and sets `pending`, and the second confirms it before the money moves. Other
 * products are paid out in the first call.
 */
import {
  absent,
  type Feature,
  must,
  oneOf,
  operation,
  type Refusal,
  remembered,
  remove,
  type Reply,
  type Sender,
  text,
} from '../../operation.ts';
import { soldService } from '../../world/catalogue.ts';
import { randomDigits } from '../../world/digits.ts';
import { move, newAccessID } from '../../world/ledger.ts';
import { confirmOtp, sendOtp, spendOtp } from '../../world/oneTimePasswords.ts';
import { userTypeOf } from '../../world/people.ts';
import { checkSale, membersIn, purchase } from './sales.ts';

const noVoucher: Refusal = [
  '520',
  'This voucher is wrong or has been used.',
  'Ce bon est faux ou a déjà servi.',
];
const noMerchant: Refusal = [
  '521',
  'Only merchants take vouchers.',
  'Seuls les marchands acceptent les bons.',
];

type Voucher = {
  code: string;
  buyer: string;
  ProductCode: string;
  Amount: string;
  /**
   * The buyer's answers under the names of the product's fields, in the order of those fields.
   */
  entered: { FieldName: string; FieldValue: unknown }[];
  /** By the keys of the product's fields, and the titles of its notification fields. */
  known: Reply;
  /** A merchant waits for the buyer's one-time password. */
  pending?: { merchant: string; TransactionID: string; OTPRequestID: string };
};

const sample = (code: string, ProductCode: string, Amount: string, notified: Reply): Voucher => ({
  code,
  buyer: '770000002',
  ProductCode,
  Amount,
  entered: [{ FieldName: 'Recipient', FieldValue: 'Binta Diop' }],
  known: { Recipient: 'Binta Diop', ...notified },
});

/** Bought and not yet spent. The money is in the account "vouchers". */
const vouchers = remembered('vouchers', (): Voucher[] => [
  sample('4000000001', 'GROCERIES', '25.00', { 'Phone Number': '770000002' }),
  sample('4000000002', 'BOOKS', '3.00', { 'E-mail': 'moussa@mail.example' }),
]);

const needsPassword = ({ ProductCode }: Voucher) => ProductCode === 'GROCERIES';
/**
 * Ties a password to one voucher. Sending, confirming and spending it must use the same text, so
 * change it here alone.
 */
const purposeOf = ({ code }: Voucher) => `voucher ${code}`;

/**
 * The asker's type is tested before the search, so somebody who is no merchant gets `noMerchant`
 * whether or not the voucher exists.
 */
function voucherFor({ me, world }: Sender, is: (voucher: Voucher) => boolean): Voucher {
  must(userTypeOf(me) === '3', noMerchant);
  const voucher = vouchers(world).find(is);
  must(voucher, noVoucher);
  return voucher;
}

/**
 * The last step of both ways to redeem. Removing the voucher is what stops it from being paid
 * twice, and it follows the move so that the voucher survives if `move` throws.
 */
function redeem(voucher: Voucher, { me, world }: Sender) {
  const { Amount: amount, ProductCode, buyer: reference } = voucher;
  const receipt = move(world, {
    from: 'vouchers',
    to: me,
    amount,
    service: soldService(ProductCode),
    reference,
  });
  remove(vouchers(world), voucher);
  return { ...receipt, Balance: me.balance };
}

export const signedIn = {
  GoodsVoucherSell: operation(
    {
      ...purchase,
      function: absent,
      GoodsSellData: text,
      Product: oneOf('0', '1'),
      Category: text,
      TxReference: text,
    },
    (request, sender) => {
      const { me, world } = sender;
      const { product, amount, charge } = checkSale(request, sender, { moduleID: '100' });
      // Parsed before the charge, since data refused afterwards would leave a paid sale without a
      // voucher.
      const data = membersIn(request.GoodsSellData);
      const receipt = charge(request.TxReference, 'vouchers');
      const { Phone, Email } = product.NotificationInfo ?? {};
      const code = randomDigits(10);
      // `Amount` is the checked amount rather than the text of the request, because `redeem` moves
      // exactly this later. An answer missing from the data leaves `FieldValue` undefined, and
      // `JSON.stringify` then omits it. The notification titles are spread last, so they win over
      // a member of the data with the same name.
      vouchers(world).push({
        code,
        buyer: me.phone,
        ProductCode: request.ProductCode,
        Amount: amount,
        entered: (product.FieldInfo ?? []).map(({ Key, Name }) => ({
          FieldName: Name,
          FieldValue: data[Key],
        })),
        known: {
          ...data,
          ...(Phone && { [Phone.Title]: request.ANI }),
          ...(Email && { [Email.Title]: request.Email }),
        },
      });
      world.sendSms(me.phone, `Your voucher code is ${code}`);
      return receipt;
    },
  ),

  GoodsVoucherValidate: operation({ Voucher: text }, (request, sender) => {
    // A lookup alone: the voucher stays in the list and can still be redeemed.
    const { ProductCode, Amount, entered, known } = voucherFor(
      sender,
      ({ code }) => code === request.Voucher.trim(),
    );
    return {
      ProductCode,
      Amount,
      GoodsSellData: JSON.stringify(entered),
      NotificationData: JSON.stringify(known),
      TransactionFee: '0.00',
    };
  }),

  GoodsVoucherRedeem: operation(
    {
      function: absent,
      GoodsRedeemData: text,
      MPin: text,
      Email: text,
      ANI: text,
      Phone: text,
      Voucher: text,
    },
    (request, sender) => {
      const { me, world } = sender;
      must(request.MPin === me.mpin, 'wrongMpin');
      // Called for its refusal only; the members are not used.
      membersIn(request.GoodsRedeemData);
      const voucher = voucherFor(sender, ({ code }) => code === request.Voucher.trim());
      if (!needsPassword(voucher)) return { ...redeem(voucher, sender), OTPBaseRedeem: '0' };
      const { OTPRequestID } = sendOtp(world, voucher.buyer, purposeOf(voucher));
      // A repeated request overwrites `pending`, so just the latest transaction can be confirmed,
      // by the merchant who started it. The voucher stays in the list until then.
      voucher.pending = { merchant: me.phone, TransactionID: newAccessID(world), OTPRequestID };
      return { AccessID: voucher.pending.TransactionID, OTPBaseRedeem: '1' };
    },
  ),

  GoodsVoucherRedeemConfirm: operation(
    { function: absent, TransactionID: text, OTP: text, MPin: text },
    ({ TransactionID, OTP, MPin }, sender) => {
      const { me, world } = sender;
      must(MPin === me.mpin, 'wrongMpin');
      // Both the transaction and the merchant must match. A voucher without `pending` gives
      // undefined here, which equals no text, so it is passed over.
      const voucher = voucherFor(
        sender,
        ({ pending }) => pending?.TransactionID === TransactionID && pending.merchant === me.phone,
      );
      // The search has already matched on `pending`, so the fallback is there for the type
      // checker.
      const OTPRequestID = voucher.pending?.OTPRequestID ?? '';
      // The password is confirmed, then spent, and then the money moves. If either of the first
      // two throws, the voucher is still in the list and unpaid.
      confirmOtp(world, purposeOf(voucher), { OTP, OTPRequestID });
      spendOtp(world, purposeOf(voucher), voucher.buyer, OTPRequestID);
      return redeem(voucher, sender);
    },
  ),
};

/**
 * Only an access type of "3" gets rows, for instance "4000000002 over 3.00, bought by 770000002".
 * Redeemed vouchers drop out, as the live list is read.
 */
export const hints: Feature['hints'] = (world, { AccessType }) =>
  (AccessType === '3' ? vouchers(world) : []).map(({ code, ProductCode, Amount, buyer }) => [
    soldService(ProductCode).ProductName,
    `${code} over ${Amount}, bought by ${buyer}`,
  ]);
