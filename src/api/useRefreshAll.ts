import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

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

/** Asks again for everything that is shown and could not be loaded. */
export function useRetryAll() {
  const cache = useQueryClient();
  return () =>
    void cache.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
}
