import { base } from './base.ts';
import type { Build } from './build';

/** The edition in which merchants sign up by themselves, without security questions. */
export default {
  ...base,
  AccessType: '3',
  PINEMAR: 'true',
  LOCALE_PATH: 'Pinemar.',
  Enviroment: 'Pinemar',
  DEPLOYMENT_NAME: 'Pinemar',
  DB_NAME: 'pinemar-merchant.db',
  SECURITY_QUESTION: 'false',
} satisfies Build;
