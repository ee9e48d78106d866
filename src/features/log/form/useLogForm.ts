import { useFreshDailyLog } from '@ambrel/api-client';
import { useEffect, useState } from 'react';

import type { DayOwner } from './logDraft';
import type { LogFormStore } from './logFormStore';
import { forgetDay, openDay, showDay } from './openDays';

/** Opens a day for editing as soon as the service, or the cache, has answered what it holds. */
export function useLogForm({ userId, date }: DayOwner) {
  const { data: log, isError, refetch } = useFreshDailyLog(date);
  const [store, setStore] = useState<LogFormStore | null>(null);

  // The log is undefined until the first answer, and again when she deletes her records while the form is open. The next
  // answer then opens the day anew.
  const [awaitsStore, setAwaitsStore] = useState(true);
  if (log === undefined && !awaitsStore) setAwaitsStore(true);
  if (log !== undefined && awaitsStore) {
    setAwaitsStore(false);
    setStore(openDay({ userId, date }, log));
  }

  useEffect(() => {
    if (log === undefined) forgetDay({ userId, date });
    else store?.follow(log);
  }, [store, log, userId, date]);
  useEffect(() => (store ? showDay({ userId, date }, store) : undefined), [store, userId, date]);

  return { store, isError: isError && !store, refetch };
}
