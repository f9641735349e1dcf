/*
 * Holds the checks and the money moves that the sales share. `checkSale` finishes its checks and
 * then returns `charge` and `credit`, which remember the checked amount and the fee. A caller can
 * therefore add checks of its own before it calls one of them.
 */
import { must, object, text, type Refusal, type Reply, type Sender } from '../../operation.ts';
import { exceeds, percentOf, sum } from '../../world/amounts.ts';
import { findProduct, soldService } from '../../world/catalogue.ts';
import { move, payable } from '../../world/ledger.ts';

/* What the payments to outside providers have in common. */

const noProduct: Refusal = ['501', 'This product is not on sale.', "Ce produit n'est pas en vente."];
export const wrongAmount: Refusal = ['502', 'This amount is not on offer.', "Ce montant n'est pas proposé."];
const noData: Refusal = ['503', 'The data is not the JSON text of an object.'];

export const purchase = { ProductCode: text, Amount: text, MPin: text, Email: text, ANI: text };
type Purchase = { readonly [Name in keyof typeof purchase]: string };

/** The members of a JSON text in a request. */
export function membersIn(json: string): Reply {
  // Text without braces at both ends, such as "[1]" or "null", is not parsed: `members` becomes
  // false and is refused with `noData`.
  const members: unknown = /^\{.*\}$/s.test(json) && JSON.parse(json);
  must(object(members), noData);
  return members;
}

export const textIn = (value: unknown): string => (text(value) ? value : '');

/** Checks a payment against the MPIN and the catalogue. Nothing moves before `charge` or `credit`. */
export function checkSale(
  { ProductCode, Amount, MPin }: Purchase,
  { me, world }: Sender,
  among: { moduleID: string } | { serviceID: string },
) {
  must(MPin === me.mpin, 'wrongMpin');
  const product = findProduct(me, ProductCode);
  must(product, noProduct);
  must(
    'moduleID' in among ? product.moduleID === among.moduleID : product.serviceID === among.serviceID,
    noProduct,
  );
  const amount = payable(Amount);
  // Both ends belong to a band: one from 5 to 10 takes 5 and 10. The first band that fits decides,
  // even when it is inactive and the sale is then refused.
  const band = product.bands.find(
    ({ MinAmount, MaxAmount }) => !exceeds(MinAmount, amount) && !exceeds(amount, MaxAmount),
  );
  must(band?.IsProductDenominationActive === '1', wrongAmount);
  const { SurchargeType = '1', SurchargeValue = '0' } = band.Fee || {};
  // Type "0" is a percentage, so a value of 2 on an amount of 50 makes 1. Otherwise the value is
  // the fee itself, and a band without a `Fee` costs nothing.
  const fee = SurchargeType === '0' ? percentOf(amount, SurchargeValue) : sum(SurchargeValue);

  const sale = { amount, service: soldService(ProductCode) };
  // The receipt is an argument, so the move is over by the time the balance is read here.
  const told = (receipt: Reply) => ({ ...receipt, TransactionFee: fee, Balance: me.balance });
  return {
    product,
    amount,
    charge: (reference: string, to = 'providers') =>
      told(move(world, { ...sale, from: me, to, fee, reference: reference || ProductCode })),
    // The opposite direction of `charge`: the provider pays the person, who bears the fee as the
    // receiver.
    credit: (reference: string) =>
      told(
        move(world, {
          ...sale,
          from: 'providers',
          to: me,
          receiverFee: fee,
          reference: reference || ProductCode,
        }),
      ),
  };
}
