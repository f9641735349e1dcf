import type { Build } from './build';
import kovalta from './kovalta.ts';

/** An agent. */
export default { ...kovalta, AccessType: '1', DB_NAME: 'kovalta-agent.db' } satisfies Build;
