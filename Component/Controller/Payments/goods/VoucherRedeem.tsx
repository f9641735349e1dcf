import { useState } from 'react';

import { type Shop, TopupResponseEntity } from '@/Component/Controller/Payments/shop/orders';
import { SellerField } from '@/Component/Controller/Payments/shop/SellerField';
import { type Categories, categoriesOf, type Product } from '@/Component/Controller/Payments/shop/stock';
import { type Sale, ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { goodsWords as words } from '@/Component/Controller/Payments/shop/words';
import { type Concealed, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import type { RouteName } from '@/core/routes';
import { callPlatform } from '@/core/wire/calls';
import { goodsVoucherRedeem, goodsVoucherRedeemConfirm } from '@/core/wire/operations';
import { decoded, isAccepted, membersOf, objectsIn, PAID, type Reply, textOf } from '@/core/wire/replies';
import { strings } from '@/strings';
import { FixedField } from '@/widgets/fields/FieldFrame';

declare module '@/core/routes' {
  interface RouteParams {
    VoucherRedeem: Categories & {
      vaucherToken: Concealed<string>;
      serviceName: string;
      amount: string;
      /** What the buyer entered, and what the form is filled with: JSON texts. */
      goodsSellData: string;
      notificationData: string;
      /** Its fields are asked for, whatever the voucher and the category. */
      selectedProduct: Product;
      go_back_key: RouteName;
    };
  }
}

const shopFor = (voucher: Concealed<string>): Shop => ({
  words,
  withoutCurrency: ['confirmedAmount', 'amount', 'balance'],
  request: ({ data, MPin, Email, ANI }) => ({
    MethodName: goodsVoucherRedeem.MethodName,
    GoodsRedeemData: JSON.stringify(data),
    MPin,
    Email,
    ANI,
    Phone: ANI,
    Voucher: reveal(voucher),
  }),
});

const GoodsVoucherRedeemResponseEntity = (reply: Reply) => ({
  ...TopupResponseEntity(reply),
  otpBaseRedeem: textOf(reply[goodsVoucherRedeem.OTPBaseRedeem]),
});

/** The platform either pays at once, or first wants the one-time password that it has sent to the buyer. */
const settle: Sale['settle'] = async (order, steps, pay) => {
  const reply = await pay(order);
  if (reply.outcome === 'unknown') return reply;
  steps.check([[!isAccepted(reply, PAID), { text: reply.ResponseDescription }]]);
  const { otpBaseRedeem, transactionID } = GoodsVoucherRedeemResponseEntity(reply);
  if (otpBaseRedeem === '0') return reply;

  const consent = {
    MethodName: goodsVoucherRedeemConfirm.MethodName,
    TransactionID: transactionID,
    OTP: await steps.askOtp(),
    MPin: order.MPin,
  };
  return steps.pay(() => callPlatform(consent));
};

/** A merchant takes a voucher that has been found good. */
export function VoucherRedeem({ params }: ScreenProps<'VoucherRedeem'>) {
  const { serviceName, selectedProduct, amount, go_back_key } = params;
  const categories = categoriesOf(params);
  const [category, setCategory] = useState(categories[0]);
  const offer = {
    serviceName,
    choosers: (
      <SellerField title={words.seller} sellers={categories} chosen={category} onChoose={setCategory} />
    ),
    seller: category,
    product: category && selectedProduct,
    price: amount,
  };
  const counter = useShop(shopFor(params.vaucherToken), offer, membersOf(params.notificationData));

  return (
    <ShopScreen counter={counter} onSubmit={() => counter.sell({ settle, go_back_key })}>
      {counter.amountField}
      {counter.form.view}
      {objectsIn(decoded(params.goodsSellData)).map(({ FieldName, FieldValue }, place) => (
        <FixedField
          key={place}
          title={{ text: `${textOf(FieldName)} (${strings('GoodsSellScreenStrings.lbl_sender')})` }}
          value={textOf(FieldValue)}
        />
      ))}
    </ShopScreen>
  );
}
