import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { withTimeoutFallback } from './withTimeoutFallback';

/** For pulling down a screen: asks again for everything that is shown. */
export function useRefreshAll() {
  const cache = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await cache.invalidateQueries();
    setRefreshing(false);
  };
  return { refresh, refreshing };
}

const MAX_WAIT_MS = 5000;

/**
 * For a screen that broke: what it has read may be why, and must not be what it begins with again. What no other screen
 * shows is forgotten, the rest is fetched anew.
 */
export function useFreshRecords() {
  const cache = useQueryClient();
  return async () => {
    cache.removeQueries({ type: 'inactive' });
    await withTimeoutFallback({ promise: cache.invalidateQueries(), ms: MAX_WAIT_MS, fallback: undefined });
  };
}

/** Asks again for everything that is shown and could not be loaded. */
export function useRetryAll() {
  const cache = useQueryClient();
  return () =>
    void cache.refetchQueries(
      { type: 'active', predicate: ({ state }) => state.status === 'error' },
      { cancelRefetch: false },
    );
}
