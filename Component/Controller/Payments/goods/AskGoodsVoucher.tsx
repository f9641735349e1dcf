import { useState } from 'react';

import { comingSoon } from '@/Component/Controller/Payments/shop/words';
import { getCategorys, getServiceMenuInfoForGoodSell } from '@/core/data/database';
import { conceal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { roundTwoDecimals } from '@/core/values/amounts';
import { callPlatform, operation } from '@/core/wire/calls';
import { goodsVoucherValidate, makeGoodsSell } from '@/core/wire/operations';
import { reader } from '@/core/wire/replies';
import { isBlank } from '@/forms/transaction/checks';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { tell } from '@/widgets/dialogs/alerts';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

const enterVoucher = 'VoucherRedeemScreenStrings.lbl_Enter_Voucher';

const GoodsVoucherValidateResponseEntity = reader({
  amount: makeGoodsSell.Amount,
  goodsSellData: makeGoodsSell.GoodsSellData,
  notificationData: makeGoodsSell.NotificationData,
});

/** A merchant asks whether a customer's voucher is good, and for how much. */
export function AskGoodsVoucher({ open }: ScreenProps<'AskGoodsVoucher'>) {
  const [Voucher, setVoucher] = useState('');
  const { ask } = usePlatform();

  async function submit() {
    if (!passes([[isBlank(Voucher), enterVoucher]])) return;
    const reply = await ask(() => callPlatform(operation(goodsVoucherValidate.MethodName, { Voucher })));
    if (!reply) return;

    const service = getServiceMenuInfoForGoodSell().at(-1);
    if (!service?.sysModuleID) return tell(comingSoon.text);
    const categories = getCategorys(service.sysModuleID);
    const { amount, goodsSellData, notificationData } = GoodsVoucherValidateResponseEntity(reply);
    open('VoucherRedeem', {
      vaucherToken: conceal(Voucher),
      arrCategoryID: categories.map(({ categoryID }) => categoryID),
      arrCategoryrName: categories.map(({ categoryID, categoryName }) =>
        categoryID ? categoryName : 'All Merchant',
      ),
      serviceName: service.sysSerName,
      goodsSellData,
      notificationData,
      amount: roundTwoDecimals(amount),
      go_back_key: 'AskGoodsVoucher',
      selectedProduct: service,
    });
  }

  return (
    <MoneyForm title="VoucherRedeemScreenStrings.lbl_heading" bar="beforeLogin" onSubmit={submit}>
      <AppTextField title={enterVoucher} value={Voucher} onChangeText={setVoucher} onSubmit={submit} />
    </MoneyForm>
  );
}
