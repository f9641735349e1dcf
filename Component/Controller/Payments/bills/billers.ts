import {
  conditionForQuorelDeployment,
  ProductCodeElectricity,
  ProductCodeWaterBillPay,
  ProductCodeWoyofalElectricity,
  SDEPRODUCTCODE,
  SENELACPRODUCTCODE,
  WOYOFALPRODUCTCODE,
} from '@/core/config';
import { ViewUserCollectionList as wire } from '@/core/wire/operations';
import type { Members } from '@/core/wire/replies';
import type { TextKey } from '@/strings';

/** A bill or a prepaid meter, with the members that the biller gave it. */
export type BillViewItem = Members;

/** Somebody whose bills are looked up by a number, in place of a form. */
interface Biller {
  /** The code of its product in the catalogue. */
  sells: string;
  lookupType: string;
  numberLabel: TextKey;
  enterNumber: TextKey;
  /** What the number is called in a request, in a bill, and in a saved entry. */
  numberKey: string;
  numberInBill: string;
  numberInSaved: string;
  /** What tells bills apart. A prepaid meter has none, and takes any amount. */
  billNumber?: string;
  shows: readonly (readonly [member: string, label: TextKey])[];
  paymentData: (bill: BillViewItem, number: unknown) => Members;
}

const byMeter = {
  numberLabel: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_meterNumView',
  enterNumber: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_meterNum',
  numberKey: wire.MeterNumber,
} as const;

const customer = 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewcustomer';
const billDetails: Biller['shows'] = [
  [wire.client, customer],
  [wire.nom, 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewname'],
  [wire.prenom, 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewfirstname'],
  [wire.dateecheance, 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewduedate'],
  [wire.montant, 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_viewbillamount'],
];

/** By the codes under which the provider knows them. */
export const billers: Readonly<Record<BillerCode, Biller>> = {
  [ProductCodeElectricity]: {
    ...byMeter,
    sells: SENELACPRODUCTCODE,
    lookupType: wire.MethodName,
    numberInBill: wire.Police,
    numberInSaved: 'police',
    billNumber: wire.numfacture,
    shows: billDetails,
    paymentData: (bill, MeterNumber) => ({ MeterNumber, NumFacture: bill.numfacture ?? '' }),
  },
  [ProductCodeWoyofalElectricity]: {
    ...byMeter,
    sells: WOYOFALPRODUCTCODE,
    lookupType: wire.METHOD_NAME_WOYOFOL,
    numberInBill: wire.METER_ID,
    numberInSaved: 'compteur',
    shows: [
      [wire.CUSTOMER_NAME, customer],
      [wire.METER_STATUS, customer],
    ],
    paymentData: (meter, MeterNumber) => ({ MeterNumber, SessionID: meter.SESSION_ID ?? '' }),
  },
  [ProductCodeWaterBillPay]: {
    sells: SDEPRODUCTCODE,
    lookupType: wire.METHOD_NAME_SDE,
    numberLabel: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_referenceNumView',
    enterNumber: 'BillpaySnelagOperatorStrings.lbl_BillpayScreen_referenceNum',
    numberKey: wire.ReferenceNumber,
    numberInBill: wire.reference_client,
    numberInSaved: 'reference',
    billNumber: wire.reference_facture,
    shows: billDetails,
    paymentData: (bill, ReferenceClient) => ({
      ReferenceClient,
      ReferenceFacture: bill.reference_facture ?? '',
    }),
  },
};

const codes = [ProductCodeElectricity, ProductCodeWoyofalElectricity, ProductCodeWaterBillPay] as const;
export type BillerCode = (typeof codes)[number];

/** The biller behind a product of the catalogue. Only the Quorel editions have any. */
export const billerCodeOf = (productCode = ''): BillerCode | undefined =>
  productCode !== '' && conditionForQuorelDeployment()
    ? codes.find((code) => billers[code].sells === productCode)
    : undefined;
