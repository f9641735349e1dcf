import { replaceRows } from './database';
import { type Column, type Table, tables, type Values } from './tables';
import { getExternalproductsJSON as wire, getInternalproductsJSON } from '@/core/wire/operations';
import {
  type CommonResponseEntity,
  entriesOf,
  getCommonResponse,
  isAccepted,
  isObject,
  jsonOf,
  type Members,
  type Reply,
  textOf,
} from '@/core/wire/replies';

/*
 * Turns the platform's catalogue, what a user may do and pay, into rows of the database. They belong to the user
 * whose call it was, also when somebody else is logged in by now.
 */

const member = (owner: unknown, name: string): unknown => (isObject(owner) ? owner[name] : undefined);
const only = (names: readonly string[], owner: unknown): Members =>
  Object.fromEntries(names.map((name) => [name, member(owner, name)]));

/** Columns that are named unlike the member they come from. All others have its name. */
const productMembers: { readonly [Name in Column<'external_products' | 'goodsell_products'>]?: string } = {
  systemSerID: wire.SystemServiceID,
  sysSerName: wire.SystemServiceName,
  sysModuleID: wire.SystemModuleID,
  sysModuleName: wire.SystemModuleName,
  productID: wire.ProductID,
  productCode: wire.ProductCode,
  productName: wire.ProductName,
  productDesc: wire.Description,
  productType: wire.ProductType,
  categoryID: 'CategoryID',
  categoryName: 'CategoryName',
  serviceOrder: wire.ServiceOrder,
  ServiceImage: wire.ServiceIconWeb,
  minVal: wire.MinAmount,
  maxVal: wire.MaxAmount,
  isProductDenominationActive: wire.IsProductDenominationActive,
  AllowMinorCurrency: wire.MinorCurrency,
};

const rowOf = <Name extends Table>(
  table: Name,
  members: Members,
  names: Partial<Record<string, string>> = {},
) =>
  Object.fromEntries(
    tables[table].map((column) => [column, textOf(members[names[column] ?? column])]),
  ) as Values<Name>;

/** One row for each denomination of each product. */
function productRows<Name extends 'external_products' | 'goodsell_products'>(table: Name, reply: Reply) {
  const { ProductList, ProductID, ProductDenominationList, ProfileInfo, FieldInfo, NotificationInfo } = wire;
  return entriesOf(reply[ProductList], ProductID)?.flatMap((product) => {
    const profile = product[ProfileInfo];
    const denominations = product[ProductDenominationList];
    const ofProduct = {
      ...product,
      ...only([wire.MinorCurrency], profile),
      [FieldInfo]: jsonOf(member(profile, FieldInfo)),
      [NotificationInfo]: jsonOf(member(profile, NotificationInfo)),
    };
    return (Array.isArray(denominations) ? denominations : []).filter(isObject).map((denomination) => {
      const band = only([wire.MinAmount, wire.MaxAmount, wire.IsProductDenominationActive], denomination);
      const fee = only([wire.SurchargeType, wire.SurchargeValue], denomination[wire.Fee]);
      return rowOf(table, { ...ofProduct, ...band, ...fee }, productMembers);
    });
  });
}

/** Puts the rows of a reply in the place of those that its user has. A reply without any changes nothing. */
const loader =
  <Name extends Table>(table: Name, rowsOf: (reply: Reply) => Values<Name>[] | undefined) =>
  (reply: Reply): CommonResponseEntity => {
    const rows = isAccepted(reply) ? rowsOf(reply) : undefined;
    if (rows && reply.user) replaceRows(table, reply.user, rows);
    return getCommonResponse(reply);
  };

export const getExternalProductsResponse = loader('external_products', (reply) =>
  productRows('external_products', reply),
);
export const getGoodsellProductsResponse = loader('goodsell_products', (reply) =>
  productRows('goodsell_products', reply),
);

const { ServiceList, InternalModuleID } = getInternalproductsJSON;
export const getInternalProductsResponse = loader('internal_products', (reply) =>
  entriesOf(reply[ServiceList], InternalModuleID)?.map((service) =>
    rowOf('internal_products', service, { ModuleID: InternalModuleID }),
  ),
);
