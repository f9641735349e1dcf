import { useEffect, useState } from 'react';

import type { PinMapProps } from './mapTypes';

/** The map is fetched when somebody looks at one. Without a network its place stays empty until the next time. */
export function PinMap(props: PinMapProps) {
  const [fetched, setFetched] = useState<typeof import('./browserMap')>();
  useEffect(() => void import('./browserMap').then(setFetched, () => {}), []);
  return fetched && <fetched.BrowserMap {...props} />;
}
