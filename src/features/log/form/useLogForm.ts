import { useFreshDailyLog } from '@ambrel/api-client';
import { useEffect, useState } from 'react';

import { createLogFormStore, type LogFormStore } from './logFormStore';
import { toLogForm } from './logFormValue';

/** Opens a day for editing as soon as the service, or the cache, has answered what it holds. */
export function useLogForm(date: string) {
  const { data: log, isError, refetch } = useFreshDailyLog(date);
  const [store, setStore] = useState<LogFormStore | null>(null);
  const [isOutdated, setIsOutdated] = useState(true); // also once her records were deleted, changes and all
  if (log === undefined && !isOutdated) setIsOutdated(true);
  if (log !== undefined && isOutdated) {
    setIsOutdated(false);
    setStore(createLogFormStore(date, toLogForm(log)));
  }

  useEffect(() => {
    if (log !== undefined) store?.follow(log);
  }, [store, log]);

  return { store, hasExistingLog: Boolean(log), isError: isError && !store, refetch };
}
