import { type ReactNode, useState } from 'react';

import { SellerField } from './SellerField';
import type { Product, Seller, Stock } from './stock';
import { Switch } from './Switch';
import type { ShopWords } from './words';
import { useReturnData } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { compareAmounts } from '@/core/values/amounts';
import { isAmount, isBlank } from '@/forms/transaction/checks';
import { strings } from '@/strings';
import type { FieldEnd } from '@/widgets/fields/FieldFrame';
import type { Check } from '@/widgets/fields/formChecks';
import { useEntry } from '@/widgets/fields/useEntry';

/** What is on sale just now. */
export interface Offer {
  serviceName: string;
  /** What it is chosen with. */
  choosers: ReactNode;
  /** Whenever this is another, the form starts anew. */
  choice?: object;
  seller?: Seller;
  product?: Product;
  /** An amount that can't be typed; empty until there is one. */
  price?: string;
  amountEnd?: FieldEnd;
  checksOf?: (amount: string) => Check[];
  feeOn?: Stock['feeOn'];
}

interface Choice {
  seller: Seller;
  /** Of several, the last one is sold. */
  flexi?: Product;
  fixed: Product[];
  isFlexi: boolean;
  plan?: Product;
}

/**
 * The way to a product: a seller, then a typed amount or one of the plans. Whoever opens the list and picks the same
 * seller keeps what is typed.
 */
export function useShelf(stock: Stock, words: ShopWords, onSameSeller?: () => void) {
  const { open } = useMoves();
  const [choice, setChoice] = useState<Choice>();
  const revise = (changes: Partial<Choice>) => setChoice((made) => made && { ...made, ...changes });
  const returnData = useReturnData((plan: Product) => revise({ plan }));

  const { seller, flexi, fixed = [], isFlexi = true, plan } = choice ?? {};
  const product = isFlexi ? flexi : (plan ?? fixed[0]);

  function chooseSeller(chosen: Seller) {
    const last = stock.flexiProducts(chosen).at(-1);
    setChoice({
      seller: chosen,
      flexi: last,
      fixed: stock.fixedProducts(chosen),
      isFlexi: last !== undefined,
    });
  }

  const showPlans = () =>
    open('SpecialRecharge', {
      productlist: fixed,
      serviceID: stock.serviceID,
      operatorID: stock.isGoods ? undefined : seller?.id,
      goodSell: stock.isGoods,
      returnData,
    });

  const kinds = [true, false].map((forFlexi) => ({
    label: forFlexi ? words.flexi : words.fixed,
    isChosen: forFlexi === isFlexi,
    onPress: () => revise({ isFlexi: forFlexi, plan: undefined }),
  }));

  const offer: Offer = {
    serviceName: stock.serviceName,
    choosers: (
      <>
        <SellerField
          title={words.seller}
          sellers={stock.sellers}
          chosen={seller}
          onChoose={chooseSeller}
          onSame={onSameSeller}
        />
        {flexi && fixed.length > 0 && <Switch title={words.kind} halves={kinds} />}
      </>
    ),
    choice,
    seller,
    product,
    feeOn: stock.feeOn,
    ...(isFlexi
      ? { checksOf: (amount) => limitChecks(amount, flexi ? stock.bandsOf(flexi) : [], words) }
      : {
          price: plan?.minVal ?? '',
          amountEnd: { link: words.showPlans, onPress: showPlans },
          checksOf: (amount) => [[isBlank(amount), words.selectPlan]],
        }),
  };
  // It changes nothing, but makes the choice a new object: whatever was entered for the old one is dropped.
  const startOver = useEntry(() => revise({}));
  return { ...offer, startOver };
}

function limitChecks(amount: string, bands: readonly Product[], words: ShopWords): Check[] {
  const least = Math.min(...bands.map(({ minVal }) => Number(minVal)));
  const most = Math.max(...bands.map(({ maxVal }) => Number(maxVal)));
  const isBeyond = compareAmounts(amount, least) < 0 || compareAmounts(amount, most) > 0;
  return [
    [!isBlank(amount) && isBeyond, { text: `${strings(words.enterAmountBetween)} ${least}-${most}` }],
    [!isAmount(amount), words.enterAmount],
  ];
}
