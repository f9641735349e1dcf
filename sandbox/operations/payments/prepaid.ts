/*
 * Sells top-ups and PINs in a single call each: `checkSale` approves the purchase, and its
 * `charge` moves the money at once.
 */
import { absent, filled, oneOf, operation, text } from '../../operation.ts';
import { randomDigits } from '../../world/digits.ts';
import { checkSale, membersIn, purchase } from './sales.ts';

export const signedIn = {
  TopUp: operation({ ...purchase, TxReference: filled }, (request, sender) =>
    checkSale(request, sender, { moduleID: '1' }).charge(request.TxReference),
  ),

  PinSell: operation(
    { ...purchase, function: absent, VoucherData: text, Quantity: oneOf('1'), TxReference: text },
    (request, sender) => {
      // The result is not used. The call stands before the charge to refuse data that is not an
      // object.
      membersIn(request.VoucherData);
      const receiver = request.ANI || sender.me.phone;
      const receipt = checkSale(request, sender, { moduleID: '3' }).charge(request.TxReference || receiver);
      // Sent after the charge, so a sale that throws gives out no PIN.
      sender.world.sendSms(receiver, `Your PIN is ${randomDigits(12)}`);
      return receipt;
    },
  ),
};
