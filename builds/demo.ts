import type { Build } from './build';
import kovalta from './kovalta.ts';

/** What is shown at a fair: loyalty points, identity cards that phones read from a picture, and money sent by a swipe. */
export default {
  ...kovalta,
  LOCALE_PATH: 'KovaltaDemo.',
  DB_NAME: 'demo.db',
  Kovalta_Roadmap: 'false',
  Demo: 'true',
  OCR: 'true',
  LOYALTY: 'true',
  TAPTOSWIPE_ANIMATION: 'true',
} satisfies Build;
