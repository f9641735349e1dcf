import { askForBills, type BillerParams, billsFound } from './billerCalls';
import { billers, type BillViewItem } from './billers';
import { Switch } from '@/Component/Controller/Payments/shop/Switch';
import type { Counter } from '@/Component/Controller/Payments/shop/useShop';
import { useWhileChosen } from '@/Component/Controller/Payments/shop/whileChosen';
import { useReturnData } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { textOf } from '@/core/wire/replies';
import { isBlank } from '@/forms/transaction/checks';
import { row } from '@/forms/transaction/rows';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { FixedField } from '@/widgets/fields/FieldFrame';
import { passes } from '@/widgets/fields/formChecks';
import { Select } from '@/widgets/fields/Select';
import { usePlatform } from '@/widgets/platform';

const selectBill = 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_selectrefbill';
const nothingYet = { typed: '', bills: [] as readonly BillViewItem[], place: '' };

/** What stands in place of the form where the product has a biller: a number, its bills, and the one to pay. */
export function useBillLookup(counter: Counter, params: BillerParams | undefined, startOver: () => void) {
  const { open } = useMoves();
  const { choice } = counter.offer;
  const [{ typed, bills, place }, change] = useWhileChosen(choice, nothingYet);
  const { ask } = usePlatform();
  const returnData = useReturnData((found: BillViewItem[]) => change({ bills: found }));
  if (!params) return undefined;

  const { numberLabel, enterNumber, numberInBill, billNumber, shows, paymentData } =
    billers[params.productCode];
  const [first] = bills;
  const number = first ? textOf(first[numberInBill]) : typed;
  const bill = billNumber ? bills.find((_, at) => String(at) === place) : first;

  const lookUp = async () => {
    if (!passes([[isBlank(number), enterNumber]])) return;
    const reply = await ask(() => askForBills(params, number));
    if (reply) change({ bills: billsFound(reply) ?? [] });
  };

  function pay() {
    const amount = billNumber ? textOf(bill?.montant) : counter.form.amount;
    return counter.sell({
      amount,
      checks: [
        [isBlank(number), enterNumber],
        [!bill, selectBill],
        [!/[1-9]/.test(amount) || amount.includes('-'), counter.words.enterAmount],
      ],
      data: bill && paymentData(bill, first?.[numberInBill]),
      details: [
        row(numberLabel, number),
        billNumber !== undefined &&
          row('BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewbillnumber', textOf(bill?.[billNumber])),
      ],
    });
  }

  const openSaved = () => {
    startOver();
    open('SavedMeterList', { ...params, returnData });
  };

  const view = (
    <>
      <Switch
        halves={[
          {
            label: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_paybill',
            isChosen: true,
            onPress: startOver,
          },
          {
            label: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_savedmeter',
            isChosen: false,
            onPress: openSaved,
          },
        ]}
      />
      <AppTextField
        title={numberLabel}
        value={number}
        onChangeText={(text) => change({ typed: text })}
        editable={!first}
        onSubmit={first ? undefined : lookUp}
      />
      {first && billNumber && (
        <Select
          title={selectBill}
          options={bills.map((one, at) => ({ id: String(at), label: textOf(one[billNumber]) }))}
          value={place}
          onChange={(at) => change({ place: at })}
        />
      )}
      {shows.map(([member, label]) => {
        const value = textOf(bill?.[member]);
        return value !== '' && <FixedField key={member} title={label} value={value} />;
      })}
      {first && !billNumber && counter.amountField}
    </>
  );
  return { view, submit: first ? pay : lookUp, isIncomplete: !bill };
}
