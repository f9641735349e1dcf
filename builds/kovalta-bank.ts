import type { Build } from './build';
import kovalta from './kovalta.ts';

/** A bank. */
export default { ...kovalta, AccessType: '6', DB_NAME: 'kovalta-bank.db' } satisfies Build;
