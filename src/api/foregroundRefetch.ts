import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { onReturnToForeground } from '@/platform/appState';

const MIN_PAUSE_MS = 10_000;

/** Marks what is stale for refetching when she comes back to the app, but not at every quick glance elsewhere. */
export function useForegroundRefetch(): void {
  const cache = useQueryClient();

  useEffect(() => {
    let lastRefetch = 0;
    return onReturnToForeground(() => {
      if (Date.now() - lastRefetch < MIN_PAUSE_MS) return;
      lastRefetch = Date.now();
      // the regained focus has started some of these fetches already; they are joined, not started again
      void cache.invalidateQueries({ predicate: (query) => query.isStale() }, { cancelRefetch: false });
    });
  }, [cache]);
}
