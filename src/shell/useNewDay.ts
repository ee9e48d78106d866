import { refreshAfter } from '@ambrel/api-client';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { useToday } from './useToday';

/** What the service works out for a day changes at midnight, as the day itself does. */
export function useNewDay(): void {
  const cache = useQueryClient();
  const today = useToday();
  const fetchedOn = useRef(today);
  useEffect(() => {
    if (fetchedOn.current === today) return;
    fetchedOn.current = today;
    refreshAfter(cache, 'newDay');
  }, [cache, today]);
}
