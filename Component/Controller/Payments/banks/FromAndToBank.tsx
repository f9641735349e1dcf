import { useEffect, useEffectEvent } from 'react';

import { familyOf } from './families';
import { ApgCountryListResponseEntity, askForCountries, makeRequestJSONOTPAPI } from './providerCalls';
import { useWariCode } from './useWariCode';
import type { Order, Shop } from '@/Component/Controller/Payments/shop/orders';
import { type PaymentServiceParams, stockOfOperators } from '@/Component/Controller/Payments/shop/stock';
import { useShelf } from '@/Component/Controller/Payments/shop/useShelf';
import { type Sale, ShopScreen, useShop } from '@/Component/Controller/Payments/shop/useShop';
import { useWhileChosen } from '@/Component/Controller/Payments/shop/whileChosen';
import { bankWords } from '@/Component/Controller/Payments/shop/words';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { FromAndToBank as wire } from '@/core/wire/operations';
import { askProvider } from '@/core/wire/providers';
import { isAccepted } from '@/core/wire/replies';
import { DropdownFieldEntity } from '@/forms/fields/fields';
import type { Option } from '@/widgets/fields/OptionSheet';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    FromAndToBank: PaymentServiceParams & { moduleID: string };
  }
}

const TO_BANK = '9';

const makeRequestJSONFromToBank = (serviceID: string, { product, data, Amount, Email, ANI, MPin }: Order) =>
  operation(serviceID === TO_BANK ? wire.MethodNameSend : wire.MethodName, {
    ProductCode: product.productCode,
    WalletData: JSON.stringify(data),
    Amount,
    Email,
    ANI,
    MPin,
    TopupValue: Amount,
  });

const shopFor = (serviceID: string, countries: readonly Option[]): Shop => ({
  words: bankWords,
  fields: (all) =>
    all.map((field) =>
      field instanceof DropdownFieldEntity ? field.updateItemArrFieldDataFor_APGpro(countries) : field,
    ),
  request: (order) => makeRequestJSONFromToBank(serviceID, order),
});

/** Moves money between the wallet and a bank, or another provider of transfers. */
export function FromAndToBank({ params }: ScreenProps<'FromAndToBank'>) {
  const shelf = useShelf(stockOfOperators(params), bankWords, retryCountries);
  const { hasCode, hasCountries, password } = familyOf(shelf.product?.productCode);
  const [{ countries }, change] = useWhileChosen(shelf.choice, { countries: [] as Option[] });
  const platform = usePlatform();
  const counter = useShop(shopFor(params.serviceID, countries), shelf);
  const wari = useWariCode(counter);
  const isIncomplete = hasCode === true && !wari.found;

  // Kept at once, so that whoever leaves the waiting page and types on still gets them.
  async function fetchCountries() {
    const reply = await askForCountries();
    if (isAccepted(reply)) change({ countries: ApgCountryListResponseEntity(reply).arrFields });
    return reply;
  }
  const loadCountries = useEffectEvent(() => platform.ask(fetchCountries, { byItself: true }));
  useEffect(() => {
    if (shelf.choice && hasCountries) void loadCountries();
  }, [shelf.choice, hasCountries]);

  function retryCountries() {
    if (hasCountries && countries.length === 0) shelf.startOver();
  }

  const settle: Sale['settle'] = async (order, { ask, askOtp }, pay) => {
    if (!password) return pay(order);
    const reply = await ask(() => askProvider(makeRequestJSONOTPAPI(password, order)));
    const proof = password.proof(await askOtp({ boxes: 1 }), reply);
    return pay({ ...order, data: { ...order.data, ...proof } });
  };

  const submit = () =>
    counter.sell({
      checks: [[isIncomplete, 'FromAndToBankScreenStrings.lbl_GO_Click'], ...counter.amountChecks()],
      data: wari.found,
      settle,
    });

  return (
    <ShopScreen counter={counter} onSubmit={submit} isIncomplete={isIncomplete}>
      {hasCode && wari.field}
      {!isIncomplete && counter.amountField}
      {!isIncomplete && counter.form.view}
    </ShopScreen>
  );
}
