import { billerCodeOf } from './billers';
import { useBillLookup } from './useBillLookup';
import { JsonForTransactionData, type Order, type Shop } from '@/Component/Controller/Payments/shop/orders';
import { type PaymentServiceParams, stockOfOperators } from '@/Component/Controller/Payments/shop/stock';
import { useShelf } from '@/Component/Controller/Payments/shop/useShelf';
import { ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { billWords } from '@/Component/Controller/Payments/shop/words';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { makeBillPay } from '@/core/wire/operations';

declare module '@/core/routes' {
  interface RouteParams {
    BillPay: PaymentServiceParams & { ModuleID: string };
  }
}

const makeRequestJSONBillPay = ({ product, data, Amount, MPin, Email, ANI }: Order) =>
  operation(makeBillPay.MethodName, {
    ProductCode: product.productCode,
    BillPayData: JSON.stringify(data),
    Amount,
    MPin,
    Email,
    ANI,
  });

const byForm: Shop = {
  words: billWords,
  withoutCurrency: ['fee'],
  request: makeRequestJSONBillPay,
  schedule: (order) =>
    JsonForTransactionData(makeBillPay.MethodName, order, {
      data: { BillPayData: JSON.stringify(order.data) },
    }),
};

// Autopay would repeat one particular bill, or a session that is spent.
const byLookup: Shop = { ...byForm, isFormless: true, schedule: undefined };

/** Pays a bill: through the form of its product, or by looking it up at the biller. */
export function BillPay({ params }: ScreenProps<'BillPay'>) {
  const shelf = useShelf({ ...stockOfOperators(params), fixedProducts: () => [] }, billWords);
  const productCode = billerCodeOf(shelf.product?.productCode);
  const counter = useShop(productCode ? byLookup : byForm, shelf);
  const biller = productCode && { productCode, ServiceID: params.serviceID, ModuleID: params.ModuleID };
  const lookup = useBillLookup(counter, biller, shelf.startOver);

  return (
    <ShopScreen
      counter={counter}
      bar="beforeLogin"
      onSubmit={lookup?.submit}
      isIncomplete={lookup?.isIncomplete}
    >
      {lookup?.view}
    </ShopScreen>
  );
}
