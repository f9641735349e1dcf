import { base } from './base.ts';
import type { Build } from './build';

/** The operator's edition, for a subscriber. */
export default {
  ...base,
  AccessType: '2',
  LOCALE_PATH: 'Quorel.',
  Enviroment: 'Quorel',
  DEPLOYMENT_NAME: 'Quorel',
  DB_NAME: 'quorel.db',
  QUOREL: 'true',
  CurrencyCode3Char: 'XOF',
} satisfies Build;
