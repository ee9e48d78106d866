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
