import { JsonForTransactionData, type Shop } from '@/Component/Controller/Payments/shop/orders';
import { type PaymentServiceParams, stockOfOperators } from '@/Component/Controller/Payments/shop/stock';
import { useShelf } from '@/Component/Controller/Payments/shop/useShelf';
import { ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { pinWords } from '@/Component/Controller/Payments/shop/words';
import type { ScreenProps } from '@/core/navigation';
import { makePinSell } from '@/core/wire/operations';

declare module '@/core/routes' {
  interface RouteParams {
    PinSell: PaymentServiceParams;
  }
}

const quantity = { Quantity: '1' };

const shop: Shop = {
  words: pinWords,
  request: ({ product, data, Amount, MPin, Email, ANI, TxReference }) => ({
    MethodName: makePinSell.MethodName,
    ProductCode: product.productCode,
    VoucherData: JSON.stringify(data),
    Amount,
    MPin,
    Email,
    ANI,
    ...quantity,
    TxReference,
  }),
  schedule: (order) =>
    JsonForTransactionData(makePinSell.MethodName, order, {
      data: { VoucherData: JSON.stringify(order.data) },
      receiver: { Phone: order.TxReference },
      quantity,
    }),
};

/** Buys a PIN. The platform sends it to the buyer; the app never sees it. */
export function PinSell({ params }: ScreenProps<'PinSell'>) {
  const counter = useShop(shop, useShelf(stockOfOperators(params), shop.words));
  return <ShopScreen counter={counter} />;
}
