import type { Build } from './build';
import quorel from './quorel.ts';

/** The operator's agents who prepare NFC tags before customers get them. */
export default {
  ...quorel,
  AccessType: '1',
  LOCALE_PATH: 'NFCPreActivation.',
  DB_NAME: 'quorel-nfc.db',
  NFC_PREACTIVATION: 'true',
  NFC_PROFILEID: '9',
} satisfies Build;
