import type { Build } from './build';
import kovalta from './kovalta.ts';

/** A merchant. */
export default { ...kovalta, AccessType: '3', DB_NAME: 'kovalta-merchant.db' } satisfies Build;
