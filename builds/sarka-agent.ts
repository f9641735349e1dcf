import { base } from './base.ts';
import type { Build } from './build';

/** The edition with its own colours and the fullest French, for an agent. MPIN only, of six digits. */
export default {
  ...base,
  AccessType: '1',
  LOCALE_PATH: 'Sarka.',
  Enviroment: 'Sarka',
  DEPLOYMENT_NAME: 'Sarka',
  DB_NAME: 'sarka-agent.db',
  SARKA: 'true',
  DefaultLanguage: 'fr',
  CurrencyCode3Char: 'GNF',
  LOGIN_PWD: 'false',
  SECURITY_QUESTION: 'false',
  MPINLength: '6',
} satisfies Build;
