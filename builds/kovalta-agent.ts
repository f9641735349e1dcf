import type { Build } from './build';
import kovalta from './kovalta.ts';

/** An agent. Only a build that says "false" here shows the month's commissions in one sum. */
export default {
  ...kovalta,
  AccessType: '1',
  DB_NAME: 'kovalta-agent.db',
  SARKA: 'false',
} satisfies Build;
