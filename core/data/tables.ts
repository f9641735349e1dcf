/*
 * Keeps the column names of the app's tables as plain lists and derives the TypeScript types of
 * their rows from them. A column is thus written once: a name added to a list also changes the
 * types of the table that holds it.
 */
import { words } from '@/core/values/words';

/**
 * This fragment and the two after it go into both external_products and goodsell_products, so a
 * name added to one of them becomes a column of both tables.
 */
const product = `systemSerID sysSerName sysModuleID sysModuleName
  productID productCode productName productDesc productType minVal maxVal`;
const surcharge = 'SurchargeType SurchargeValue isProductDenominationActive';
const form = 'FieldInfo NotificationInfo AllowMinorCurrency serviceOrder';

/** The columns of the app's tables. Each table also has an `id`, and `phone`, the key of the row's owner. */
export const tables = {
  userinfo: words('encryption_key sign_key activation_code sessionID language'),
  internal_products: words(`ModuleID ModuleName ServiceID ServiceName ServiceCode ServiceType
    MinAmount MaxAmount ServiceImage`),
  external_products: words(`${product} ImageCode ${form}
    OperatorID OperatorName ImageID ImageType ServiceImage ${surcharge}`),
  goodsell_products: words(`categoryID categoryName ${product} ${form} ServiceImage ${surcharge}`),
  personal_info: words(`SubscriberID WalletID City WalletUniqueID WalletUserID IsActive AllowAccess ProfileID
    ProfileName KycStatus CountryName StateName SystemModuleIDList SubscriberInfo OperatorID PlanType
    WalletAccountID ClabeNumber GeneralInfo BranchID AccountType TreeProfileID TreeNodeLevel AccessID AINNumber
    TreeProfileName Balance RootBranchID TreeName TreeLevel TreeID BranchInfo ResellerID AssistantRoleName
    RootResellerID ParentResellerID AssistantRole ResellerInfo MerchantInfo MerchantID profile_pic`),
  loyaltypoints: words('loyaltypoints'),
};

export type Table = keyof typeof tables;
export type Column<Name extends Table> = (typeof tables)[Name][number];

/** What a row holds besides its `id` and owner. Only points are a number. */
export type Values<Name extends Table> = {
  /**
   * Amounts such as MinAmount and Balance come out as strings and need converting before any
   * arithmetic. Values<'loyaltypoints'> is { loyaltypoints: number }, as table and column share
   * that name.
   */
  [Key in Column<Name>]: Key extends 'loyaltypoints' ? number : string;
};
export type Row<Name extends Table> = Values<Name> & { id: number; phone: string };
