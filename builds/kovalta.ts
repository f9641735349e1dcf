import { base } from './base.ts';
import type { Build } from './build';

/** The default: a subscriber, with child wallets and loans. */
export default {
  ...base,
  AccessType: '2',
  LOCALE_PATH: 'Kovalta.',
  Enviroment: 'Kovalta',
  // Follows "… your registered mobile number with kovalta".
  DEPLOYMENT_NAME: 'Wallet',
  DB_NAME: 'kovalta.db',
  Kovalta_Roadmap: 'true',
  ChildWallet: 'true',
  LOANS: 'true',
} satisfies Build;
