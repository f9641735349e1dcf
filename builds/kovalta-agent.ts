import type { Build } from './build';
import kovalta from './kovalta.ts';

/** An agent, who also issues NFC cards. */
export default {
  ...kovalta,
  AccessType: '1',
  DB_NAME: 'kovalta-agent.db',
  NFC_CARDISSUE: 'true',
  // Only a build that says "false" here shows the month's commissions in one sum.
  SARKA: 'false',
} satisfies Build;
