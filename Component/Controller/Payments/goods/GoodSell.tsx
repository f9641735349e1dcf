import type { Shop } from '@/Component/Controller/Payments/shop/orders';
import { type GoodsServiceParams, stockOfGoods } from '@/Component/Controller/Payments/shop/stock';
import { useShelf } from '@/Component/Controller/Payments/shop/useShelf';
import { ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { goodsWords } from '@/Component/Controller/Payments/shop/words';
import type { ScreenProps } from '@/core/navigation';
import { makeGoodsSell } from '@/core/wire/operations';

declare module '@/core/routes' {
  interface RouteParams {
    GoodSell: GoodsServiceParams;
  }
}

const shop: Shop = {
  words: goodsWords,
  withoutCurrency: ['confirmedAmount'],
  request: ({ product, seller, data, Amount, MPin, Email, ANI, TxReference }) => ({
    MethodName: makeGoodsSell.MethodName,
    ProductCode: product.productCode,
    GoodsSellData: JSON.stringify(data),
    Product: product.productType,
    Category: seller.id,
    Amount,
    MPin,
    Email,
    ANI,
    TxReference,
  }),
};

/** Buys a voucher that a merchant will take for goods. The platform sends its code to the buyer. */
export function GoodSell({ params }: ScreenProps<'GoodSell'>) {
  const counter = useShop(shop, useShelf(stockOfGoods(params), shop.words));
  return <ShopScreen counter={counter} />;
}
