import type { TextKey } from '@/strings';

/* What each shop calls things. The English is alike, the French is not. */

export const topupWords = {
  button: 'globalStrings.btn_global_submit',
  seller: 'TopupScreenStrings.lbl_TopupScreen_Operator',
  kind: 'TopupScreenStrings.lbl_TopupScreen_select_recharge_type',
  flexi: 'TopupScreenStrings.lbl_TopupScreen_Airtime_Topup',
  fixed: 'TopupScreenStrings.lbl_TopupScreen_Special_Recharge',
  amount: 'TopupScreenStrings.lbl_TopupScreen_amount',
  showPlans: 'TopupScreenStrings.lbl_TopupScreen_showplans',
  mpin: 'TopupScreenStrings.lbl_TopupScreen_MPIN',
  selectSeller: 'TopupScreenStrings.lbl_TopupScreen_selectoperator',
  selectPlan: 'TopupScreenStrings.lbl_TopupScreen_selectplan',
  enterAmount: 'TopupScreenStrings.lbl_TopupScreen_enter_amount',
  enterAmountBetween: 'TopupScreenStrings.msg_TopupScreen_enter_amount_between',
  enterMpin: 'TopupScreenStrings.lbl_TopupScreen_enter_mpin',
  sellerRow: 'TopupScreenStrings.lbl_TopupScreen_Operator',
  amountRow: 'TopupScreenStrings.lbl_TopupScreen_Amount',
  balanceRow: 'TopupScreenStrings.lbl_TopupScreen_Update_amount',
} as const;

export type ShopWords = Readonly<Record<keyof typeof topupWords, TextKey>>;

export const pinWords: ShopWords = { ...topupWords, button: 'globalStrings.btn_global_next' };

export const billWords: ShopWords = {
  ...pinWords,
  seller: 'BillpayScreenStrings.lbl_BillpayScreen_Operator',
  amount: 'BillpayScreenStrings.lbl_BillpayScreen_amount',
  mpin: 'BillpayScreenStrings.lbl_BillpayScreen_MPIN',
  selectSeller: 'BillpayScreenStrings.lbl_BillpayScreen_selectoperator',
  enterAmount: 'BillpayScreenStrings.lbl_BillpayScreen_enter_amount',
  enterAmountBetween: 'BillpayScreenStrings.msg_BillpayScreen_enter_amount_between',
  enterMpin: 'BillpayScreenStrings.lbl_BillpayScreen_enter_mpin',
};

export const goodsWords: ShopWords = {
  ...pinWords,
  seller: 'GoodsSellScreenStrings.lbl_Category',
  kind: 'GoodsSellScreenStrings.lbl_select_recharge_type',
  flexi: 'GoodsSellScreenStrings.lbl_Airtime_Topup',
  fixed: 'GoodsSellScreenStrings.lbl_Special_Recharge',
  amount: 'GoodsSellScreenStrings.lbl_amount',
  showPlans: 'GoodsSellScreenStrings.lbl_showplans',
  mpin: 'GoodsSellScreenStrings.lbl_MPIN',
  selectSeller: 'GoodsSellScreenStrings.lbl_selectcategory',
  enterAmount: 'GoodsSellScreenStrings.lbl_enter_amount',
  enterAmountBetween: 'GoodsSellScreenStrings.msg_enter_amount_between',
  enterMpin: 'GoodsSellScreenStrings.lbl_enter_mpin',
  sellerRow: 'GoodsSellScreenStrings.lbl_Category',
  amountRow: 'GoodsSellScreenStrings.lbl_Amount',
  balanceRow: 'GoodsSellScreenStrings.lbl_Update_amount',
};

export const bankWords: ShopWords = {
  button: 'globalStrings.btn_global_submit',
  seller: 'FromAndToBankScreenStrings.lbl_Operator',
  kind: 'FromAndToBankScreenStrings.lbl_select_recharge_type',
  flexi: 'FromAndToBankScreenStrings.lbl_Airtime_Topup',
  fixed: 'FromAndToBankScreenStrings.lbl_Special_Recharge',
  amount: 'FromAndToBankScreenStrings.lbl_amount',
  showPlans: 'FromAndToBankScreenStrings.lbl_showplans',
  mpin: 'FromAndToBankScreenStrings.lbl_MPIN',
  selectSeller: 'FromAndToBankScreenStrings.lbl_selectoperator',
  selectPlan: 'FromAndToBankScreenStrings.lbl_selectplan',
  enterAmount: 'FromAndToBankScreenStrings.lbl_enter_amount',
  enterAmountBetween: 'FromAndToBankScreenStrings.msg_enter_amount_between',
  enterMpin: 'FromAndToBankScreenStrings.lbl_enter_mpin',
  sellerRow: 'FromAndToBankScreenStrings.lbl_Operator',
  amountRow: 'FromAndToBankScreenStrings.lbl_Amount',
  balanceRow: 'FromAndToBankScreenStrings.lbl_Update_amount',
};

export const comingSoon = { text: 'Comming Soon.!!!' };
