import { NativeModules } from 'react-native';

import {
  ACTIVATION_REQUEST_ID,
  ACTIVATIONCODE,
  EXPONENTBYTES,
  METHODNAME,
  MODULUSBYTES,
  REQUESTDATA,
  RESPONSE_CODE,
  RESPONSE_DESCRIPTION,
} from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';

const names = [
  RESPONSE_CODE,
  METHODNAME,
  REQUESTDATA,
  RESPONSE_DESCRIPTION,
  EXPONENTBYTES,
  MODULUSBYTES,
  ACTIVATIONCODE,
  ACTIVATION_REQUEST_ID,
];

/** What the scanner asks for, and the text that it gets. One of its names lacks a letter. */
const scannerTexts: readonly [string, TextKey][] = [
  ['BACK', 'globalStrings.lbl_global_Back'],
  ['NEXT', 'globalStrings.btn_global_next'],
  ['OK', 'globalStrings.lbl_global_ok'],
  ['CANCEL', 'globalStrings.lbl_global_Cancel'],
  ['Enter Number', 'sendmoneyStrings.lbl_sendmoneyscreen_enter_code'],
  ['Send Money', 'sendmoneyStrings.lbl_sendmoneyscreen_header'],
  ['Send Using Cod', 'sendmoneyStrings.lbl_sendmoneyscreen_send_using_code'],
  ['Scan QR Code', 'sendmoneyStrings.lbl_sendmoneyscreen_scan_qr_code'],
  ['OR', 'sendmoneyStrings.lbl_sendmoneyscreen_or'],
  [
    'Invalid QRCode, Please scan Correct QRCode',
    'sendmoneyStrings.msg_sendmoneyscreen_Invalid_QRCode_Please_scan_Correct_QRCode',
  ],
  ['Select one of the numbers', 'sendmoneyStrings.msg_sendmoneyscreen_Select_one_of_the_numbers'],
  ['Copy Code', 'qrcodeStrings.lbl_qrscreen_copy_code'],
  ['Add Amount', 'qrcodeStrings.lbl_qrscreen_add_amount'],
  ['Share', 'qrcodeStrings.lbl_qrscreen_share'],
  ['Referral Code', 'qrcodeStrings.lbl_qrscreen_referral_code'],
];

type Texts = Record<string, string>;

/** The module of phones whose scanner is a native screen. Other phones have none. */
const LanguageString: {
  passLanguageString(names: Texts): void;
  QRScanerLanguageString(texts: Texts): void;
} | null = NativeModules.LanguageString;

export function setUpNativeScanner() {
  LanguageString?.passLanguageString(Object.fromEntries(names.map((name) => [name, name])));
  LanguageString?.QRScanerLanguageString(
    Object.fromEntries(scannerTexts.map(([name, text]) => [name, strings(text)])),
  );
}
