import type { Build } from './build';
import kovalta from './kovalta.ts';

/** A branch point. */
export default { ...kovalta, AccessType: '4', DB_NAME: 'kovalta-coc.db' } satisfies Build;
