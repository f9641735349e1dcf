import type { Build } from './build';
import quorel from './quorel.ts';

/** The operator's edition, for a merchant. */
export default { ...quorel, AccessType: '3', DB_NAME: 'quorel-merchant.db' } satisfies Build;
