import { FLAG_TO_ENCRYPT_NFC_DATA } from '@/core/config';
import { printDebugLog } from '@/core/log';
import { EncryptedDataForQR_AND_NFCData, makeDecryptDataForQR } from '@/core/wire/bridge';
import { Byte2String, MD5, String2Bytes } from '@/core/wire/encoding';
import type { NdefRecord } from '@/device/scanning/nfcTypes';

/*
 * What proves that a tag is one of ours: one NDEF Text record with the sealed digest of the tag's own identifier.
 * A copy of it on another tag proves nothing.
 */

const WELL_KNOWN = 0x01;
/** The first record and the last, a short one, of a well-known type. */
const ONLY_RECORD = 0xd0 | WELL_KNOWN;
const TEXT = 0x54;
const LANGUAGE = String2Bytes('en');
/** A short record tells its length in one byte. */
const LONGEST_PAYLOAD = 255;

/** The bytes of the message for a tag; nothing if its digest can't be sealed, or not into a short record. */
export function messageFor(serialNumber: string): number[] | undefined {
  const sealed = sealedDigest(serialNumber);
  const payload = [LANGUAGE.length, ...LANGUAGE, ...String2Bytes(sealed)];
  if (!sealed || payload.length > LONGEST_PAYLOAD) return undefined;
  return [ONLY_RECORD, 1, payload.length, TEXT, ...payload];
}

function sealedDigest(serialNumber: string): string {
  try {
    return EncryptedDataForQR_AND_NFCData(MD5(serialNumber), FLAG_TO_ENCRYPT_NFC_DATA);
  } catch (error) {
    printDebugLog(String(error));
    return '';
  }
}

/** The text of the first record; empty if it has none. Ours is ASCII, so what isn't needs no decoding to fail. */
function textOf([first]: readonly NdefRecord[]): string {
  if (first?.tnf !== WELL_KNOWN || first.type.length !== 1 || first.type[0] !== TEXT) return '';
  const [status = 0, ...rest] = first.payload;
  return Byte2String(rest.slice(status & 0x3f));
}

/** Each sealing differs, so the digests are compared. */
export function checkRecord(serialNumber: string, records: readonly NdefRecord[]) {
  const text = textOf(records);
  if (!text) return 'blank';
  return makeDecryptDataForQR(text) === MD5(serialNumber) ? 'genuine' : 'foreign';
}
