import {
  getFixProductsByCategory,
  getFixProductsByOperators,
  getFlexiProductsByCategory,
  getFlexiProductsByOperators,
  getGoodsellMaxvalueofFixPro,
  getMaxvalueofFixPro,
  surchargeCalculation,
} from '@/core/data/database';
import type { Row } from '@/core/data/tables';

/* Where a shop finds its products: in the catalogue of the operators, or in that of the goods. */

/** A row of the catalogue: a band of amounts of a flexi product, or a plan of a fixed one. */
export type Product = Row<'external_products'> | Row<'goodsell_products'>;

/** An operator, or a category of goods. */
export interface Seller {
  id: string;
  name: string;
}

export interface Stock {
  serviceID: string;
  serviceName: string;
  sellers: readonly Seller[];
  isGoods: boolean;
  flexiProducts: (seller: Seller) => Product[];
  fixedProducts: (seller: Seller) => Product[];
  bandsOf: (product: Product) => Product[];
  feeOn?: (amount: string, seller: Seller, product: Product) => string;
}

/** A service of the catalogue and its operators, whose numbers and names stand in the same order. */
export interface PaymentServiceParams {
  serviceID: string;
  serviceName: string;
  arrOperatorsID: string[];
  arrOperatorsName: string[];
}

export interface Categories {
  arrCategoryID: string[];
  arrCategoryrName: string[];
}

export interface GoodsServiceParams extends Categories {
  serviceID: string;
  serviceName: string;
  moduelID: string;
}

const sellersOf = (ids: readonly string[], names: readonly string[]): Seller[] =>
  ids.map((id, place) => ({ id, name: names[place] ?? '' }));

export const categoriesOf = (lists: Categories) => sellersOf(lists.arrCategoryID, lists.arrCategoryrName);

export const stockOfOperators = ({ serviceID, serviceName, ...lists }: PaymentServiceParams): Stock => ({
  serviceID,
  serviceName,
  sellers: sellersOf(lists.arrOperatorsID, lists.arrOperatorsName),
  isGoods: false,
  flexiProducts: ({ id }) => getFlexiProductsByOperators(serviceID, id),
  fixedProducts: ({ id }) => getFixProductsByOperators(serviceID, id),
  bandsOf: ({ productID, productType }) => getMaxvalueofFixPro(productID, productType),
  feeOn: (amount, { id }, { productID }) => surchargeCalculation(amount, serviceID, id, productID),
});

export const stockOfGoods = ({ serviceID, serviceName, moduelID, ...lists }: GoodsServiceParams): Stock => ({
  serviceID,
  serviceName,
  sellers: categoriesOf(lists),
  isGoods: true,
  flexiProducts: ({ id }) => getFlexiProductsByCategory(moduelID, id),
  fixedProducts: ({ id }) => getFixProductsByCategory(moduelID, id),
  bandsOf: ({ productID, productType }) => getGoodsellMaxvalueofFixPro(productID, productType),
});
