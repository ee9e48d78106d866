import { useEffect, useState } from 'react';

import { plainStore } from '@/platform/plainStore';

const KEY = 'calendar:hasPartners';

/**
 * Whether the list of partners holds any. Until it arrives, what the last one said holds: the month below their row must not
 * drop just as she presses a day. Undefined while neither is known.
 */
export function useHasPartners(now: boolean | undefined): boolean | undefined {
  const [before, setBefore] = useState<boolean>();
  useEffect(() => {
    plainStore.get(KEY).then(
      (stored) => stored !== null && setBefore(stored === 'true'),
      () => {},
    );
  }, []);
  useEffect(() => {
    if (now !== undefined) void plainStore.set(KEY, String(now)).catch(() => {});
  }, [now]);
  return now ?? before;
}
