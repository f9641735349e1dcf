import type { Password } from './families';
import type { Order } from '@/Component/Controller/Payments/shop/orders';
import type { Product } from '@/Component/Controller/Payments/shop/stock';
import { contextWari, URL_FromAndToBankOTPURL, URL_FromAndToBankWariValues } from '@/core/config';
import { unreadable } from '@/core/wire/calls';
import { FromAndToBankWariProducts, GetCountryList_APGoperator } from '@/core/wire/operations';
import { askProvider } from '@/core/wire/providers';
import { decoded, isAccepted, isObject, membersOf, objectsIn, type Reply, textOf } from '@/core/wire/replies';

/** The providers know every transfer under this module and service, whichever the catalogue names. */
const service = { SystemModuleID: '8', SystemServiceID: '64' };

const transferData = ({
  product,
  data,
  Amount,
  Email,
  ANI,
}: Pick<Order, 'product' | 'data' | 'Amount' | 'Email' | 'ANI'>) => ({
  ...service,
  ProductCode: product.productCode,
  WalletData: JSON.stringify(data),
  Amount,
  Email,
  ANI,
  TopupValue: Amount,
});

export const makeRequestJSONOTPAPI = ({ type, context }: Password, order: Order) => ({
  url: URL_FromAndToBankOTPURL,
  type,
  context,
  data: transferData(order),
});

const makeRequestJSONWariCodeAPI = (product: Product, waricode: string) => ({
  url: URL_FromAndToBankWariValues,
  type: FromAndToBankWariProducts.MethodName,
  context: contextWari,
  data: transferData({ product, data: { waricode }, Amount: '', Email: '', ANI: '' }),
});

const makeRequestJSONCountryListAPI = () => ({
  url: URL_FromAndToBankWariValues,
  type: GetCountryList_APGoperator.MethodName,
  context: GetCountryList_APGoperator.Context,
  isNumbered: false,
  data: { ...service, WalletData: JSON.stringify({ continentId: 'AF' }) },
});

export async function findWariTransfer(product: Product, waricode: string): Promise<Reply> {
  const reply = await askProvider(makeRequestJSONWariCodeAPI(product, waricode));
  return isAccepted(reply) && !isObject(decoded(reply.ProviderResponse)) ? unreadable() : reply;
}

export function WariTransactionResponseEntity(reply: Reply) {
  const answer = membersOf(reply.ProviderResponse);
  const named = (side: string) =>
    Object.entries(membersOf(answer[side])).map(([name, value]) => [side + name, textOf(value)] as const);
  return {
    amount: textOf(membersOf(answer.amountInfos).destinationAmount),
    /** What is known of receiver and sender, by the keys that the product's fields have for it. */
    people: new Map([
      ...named(FromAndToBankWariProducts.Receiver),
      ...named(FromAndToBankWariProducts.Sender),
    ]),
    proof: {
      AuditNo: reply.AuditNo ?? '',
      transactionId: answer.transactionId ?? '',
      requestId: answer.requestId ?? '',
    },
  };
}

/** The description of this reply is an object, which holds the countries as well as the words for the user. */
export async function askForCountries(): Promise<Reply> {
  const reply = await askProvider(makeRequestJSONCountryListAPI());
  const { message = reply.ResponseDescription, country } = membersOf(reply.ResponseDescription);
  return { ...reply, ResponseDescription: textOf(message), country };
}

export const ApgCountryListResponseEntity = ({ country }: Reply) => ({
  arrFields: objectsIn(country).map(({ name, countryIsoCode }) => ({
    id: textOf(countryIsoCode),
    label: textOf(name),
  })),
});
