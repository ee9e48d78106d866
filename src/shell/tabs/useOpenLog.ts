import { prefetchLogData } from '@ambrel/api-client';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { LOG } from './tabItems';

/** Opens today's log over the tab that is shown, and fetches the form's fields and options meanwhile. */
export function useOpenLog() {
  const cache = useQueryClient();
  const router = useRouter();
  return () => {
    prefetchLogData(cache);
    router.push(LOG.route);
  };
}
