import type { ComponentProps, ReactNode } from 'react';

import { confirmationOf, type Order, receiptOf, type Shop } from './orders';
import { useProductForm } from './useProductForm';
import type { Offer } from './useShelf';
import { comingSoon } from './words';
import { useMoves } from '@/core/navigation';
import type { RouteName } from '@/core/routes';
import { callPlatform } from '@/core/wire/calls';
import { isAccepted, type Members, PAID, type Reply } from '@/core/wire/replies';
import { AmountField, MoneyMpinField } from '@/forms/transaction/fields';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import type { Row } from '@/forms/transaction/rows';
import { type Steps, useTransfer } from '@/forms/transaction/useTransfer';
import type { Check } from '@/widgets/fields/formChecks';

/** What a screen adds to the usual sale. */
export interface Sale {
  /** In place of the amount of the form. */
  amount?: string;
  /** In place of the checks of the amount. */
  checks?: readonly Check[];
  /** Goes out with the values of the fields. */
  data?: Members;
  /** Rows of the confirmation, before the price. */
  details?: readonly Row[];
  /** From the confirmation to the reply that the receipt is about, where that takes more than one request. */
  settle?: (order: Order, steps: Steps, pay: (order: Order) => Promise<Reply>) => Promise<Reply>;
  /** Runs after a success, and gives the last row of the receipt. */
  onPaid?: () => Row;
  /** The screen that closes with this one. */
  go_back_key?: RouteName;
}

export type Counter = ReturnType<typeof useShop>;

/** The one way of selling: what is on offer, a form, the checks, a confirmation, the payment and its receipt. */
export function useShop(shop: Shop, offer: Offer, prefill?: Members) {
  const { words } = shop;
  const { serviceName, seller, product } = offer;
  const { leavePast } = useMoves();
  const form = useProductForm(shop, offer, prefill);
  const { start, dialog } = useTransfer({ accept: PAID, emptyMpin: () => form.change({ mpin: '' }) });
  const amountChecks = () => offer.checksOf?.(form.amount) ?? [];

  const sell = (sale: Sale = {}) =>
    start(async (steps) => {
      if (!seller || !product) return steps.check([[true, seller ? comingSoon : words.selectSeller]]);
      const fault = form.fault();
      steps.check([
        ...(sale.checks ?? amountChecks()),
        [fault !== undefined, { text: fault ?? '' }],
        [form.mpin === '', words.enterMpin],
      ]);

      const Amount = sale.amount ?? form.amount;
      const { data, ...entered } = form.collect();
      const order: Order = {
        ...entered,
        serviceName,
        seller,
        product,
        Amount,
        fee: offer.feeOn?.(Amount, seller, product),
        data: { ...sale.data, ...data },
        MPin: form.mpin,
      };
      await steps.confirm(confirmationOf(shop, order, sale.details ?? []));

      const pay = (final: Order) => steps.pay(() => callPlatform(shop.request(final)));
      const reply = await (sale.settle ? sale.settle(order, steps, pay) : pay(order));
      const last = isAccepted(reply, PAID) && (sale.onPaid?.() ?? false);
      if (await steps.receipt(reply, receiptOf(shop, order, reply, last))) leavePast(sale.go_back_key);
    });

  const amountField = product && (
    <AmountField
      title={words.amount}
      value={form.amount}
      onChangeText={(amount) => form.change({ amount })}
      decimals={product.AllowMinorCurrency}
      isLocked={offer.price !== undefined}
      right={offer.amountEnd}
    />
  );
  return { words, offer, form, amountField, amountChecks, sell, dialog };
}

interface Props extends Pick<ComponentProps<typeof MoneyForm>, 'bar'> {
  counter: Counter;
  onSubmit?: () => void;
  /** What stands between the choice of the product and the MPIN, if not just its amount and its fields. */
  children?: ReactNode;
  /** Something has to be looked up before the MPIN is asked for. */
  isIncomplete?: boolean;
}

export function ShopScreen({
  counter,
  onSubmit = () => void counter.sell(),
  children,
  isIncomplete,
  bar,
}: Props) {
  const { words, offer, form } = counter;
  return (
    <MoneyForm title={{ text: offer.serviceName }} bar={bar} button={words.button} onSubmit={onSubmit}>
      {offer.choosers}
      {offer.product &&
        (children ?? (
          <>
            {counter.amountField}
            {form.view}
          </>
        ))}
      {offer.product && !isIncomplete && (
        <MoneyMpinField
          title={words.mpin}
          value={form.mpin}
          onChangeText={(mpin) => form.change({ mpin })}
          onSubmit={onSubmit}
        />
      )}
      {counter.dialog}
    </MoneyForm>
  );
}
