import { ownKind } from '@/core/account/accountKinds';
import { generalInfoField } from '@/core/account/profile';
import { CurrentUserPhone } from '@/core/account/session';
import { FLAG_TO_ENCRYPT_QR } from '@/core/config';
import { get_PersonalInfo } from '@/core/data/database';
import { DecryptQR, EncryptedDataForQR_AND_NFCData } from '@/core/wire/bridge';
import { textOf } from '@/core/wire/replies';
import {
  QR_ACCOUNT_NAME,
  QR_FIRST_NAME,
  QR_LAST_NAME,
  QR_PROFILE_NAME,
  QR_USERTYPE,
  QRCODE_AMOUNT,
  RESPONSE_CODE,
  WALLET_ID,
} from '@/core/wire/vocabulary';

const payloadMembers = [
  WALLET_ID,
  QR_PROFILE_NAME,
  QR_USERTYPE,
  QR_FIRST_NAME,
  QR_LAST_NAME,
  QR_ACCOUNT_NAME,
  QRCODE_AMOUNT,
] as const;

/** What the QR code of a wallet says. One without an amount leaves that to whoever scans it. */
export type WalletQrPayload = Partial<Record<(typeof payloadMembers)[number], string>>;

const known = (field: string) => generalInfoField(field) || undefined;

/** Who is to be paid, and how much if that is settled. Names that nobody knows are left out. */
function makeRequestqrcode(amount?: string): WalletQrPayload | undefined {
  const kind = ownKind();
  if (!kind?.walletType) return undefined;
  return {
    [WALLET_ID]: CurrentUserPhone,
    [QR_PROFILE_NAME]: get_PersonalInfo()[0]?.[kind.profileName],
    [QR_USERTYPE]: kind.walletType,
    [QR_FIRST_NAME]: known(QR_FIRST_NAME),
    [QR_LAST_NAME]: known(QR_LAST_NAME),
    [QR_ACCOUNT_NAME]: kind.accountName && known(kind.accountName),
    [QRCODE_AMOUNT]: amount,
  };
}

/** The text of a QR code for the wallet at the phone; nothing for accounts that can't be paid this way. */
export function GetEncryptedQRData(amount?: string): string | undefined {
  const wallet = makeRequestqrcode(amount);
  return wallet && EncryptedDataForQR_AND_NFCData(wallet, FLAG_TO_ENCRYPT_QR);
}

/** The wallet in a scanned text; nothing if the text is none of this build's codes. */
export function readWalletQr(code: string): WalletQrPayload | undefined {
  const members = DecryptQR(code);
  const given = payloadMembers.filter((name) => members[name] !== undefined && members[name] !== null);
  if (RESPONSE_CODE in members || given.length === 0) return undefined;
  return Object.fromEntries(given.map((name) => [name, textOf(members[name])]));
}
