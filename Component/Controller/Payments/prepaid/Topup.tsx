import { JsonForTransactionData, type Order, type Shop } from '@/Component/Controller/Payments/shop/orders';
import { type PaymentServiceParams, stockOfOperators } from '@/Component/Controller/Payments/shop/stock';
import { useShelf } from '@/Component/Controller/Payments/shop/useShelf';
import { ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { topupWords } from '@/Component/Controller/Payments/shop/words';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { makeTopup } from '@/core/wire/operations';
import { isTextOrNumber } from '@/forms/fields/fields';
import { rewardRow, useRewardPoints } from '@/forms/transaction/rewardPoints';

declare module '@/core/routes' {
  interface RouteParams {
    Topup: PaymentServiceParams;
  }
}

/** Of all that the fields hold, only the reference travels. */
const makeRequestJSONTopup = ({ product, TxReference, Amount, Email, ANI, MPin }: Order) =>
  operation(makeTopup.MethodName, {
    ProductCode: product.productCode,
    TxReference,
    Amount,
    Email,
    ANI,
    MPin,
  });

const shop: Shop = {
  words: topupWords,
  fields: (all) => all.filter(isTextOrNumber),
  request: makeRequestJSONTopup,
  schedule: (order) => JsonForTransactionData(makeTopup.MethodName, order),
};

/** Buys airtime or data for a phone number. */
export function Topup({ params }: ScreenProps<'Topup'>) {
  const counter = useShop(shop, useShelf(stockOfOperators(params), shop.words));
  const points = useRewardPoints();

  const submit = () =>
    counter.sell({
      checks: [...counter.amountChecks(), ...points.checks()],
      onPaid() {
        points.settle();
        return rewardRow();
      },
    });

  return (
    <ShopScreen counter={counter} onSubmit={submit}>
      {counter.amountField}
      {points.fields}
      {counter.form.view}
    </ShopScreen>
  );
}
