import { AESEncoder, TCPConnection } from '@/core/wire/native';
import {
  EXPONENTBYTES,
  METHODNAME,
  MODULUSBYTES,
  REQUESTDATA,
  RESPONSE_CODE,
  RESPONSE_CODE_VALUE_TCP_999,
  RESPONSE_DESCRIPTION,
} from '@/core/wire/vocabulary';
import { strings, type TextKey } from '@/strings';

const texts: readonly [(text: string) => void, TextKey][] = [
  [TCPConnection.setStrClientKeyFail, 'globalStrings.msg_global_client_key_generation_failed'],
  [TCPConnection.setStrServerKeyFail, 'globalStrings.msg_global_server_key_generation_failed'],
  [TCPConnection.setStrConnectionFail, 'globalStrings.msg_global_establish_connection_failed'],
  [
    AESEncoder.setStrClientServerSignatureMistmatched,
    'globalStrings.msg_global_client_server_signature_mismatched',
  ],
  [AESEncoder.setInvalidQRCode, 'qrcodeScanStrings.lbl_qrscanscreen_invalid_qrcode'],
];

/** Hands the modules that seal messages the names and codes of the wire, and their texts in the current language. */
export function setUpNativeModules() {
  TCPConnection.setStrMethodName(METHODNAME);
  TCPConnection.setStrRequestData(REQUESTDATA);
  TCPConnection.setStrExponentBytes(EXPONENTBYTES);
  TCPConnection.setStrModulusBytes(MODULUSBYTES);
  TCPConnection.setStrTCPFailCode(RESPONSE_CODE_VALUE_TCP_999);
  for (const module of [TCPConnection, AESEncoder]) {
    module.setStrResponseCode(RESPONSE_CODE);
    module.setStrResponseDescription(RESPONSE_DESCRIPTION);
  }
  for (const [hand, text] of texts) hand(strings(text));
}
