import { useFreshDailyLog } from '@ambrel/api-client';
import { useEffect, useState } from 'react';

import { createLogFormStore, type LogFormStore } from './logFormStore';
import { toLogForm } from './logFormValue';

/** Opens a day for editing as soon as the service, or the cache, has answered what it holds. */
export function useLogForm(date: string) {
  const { data: log, isError, refetch } = useFreshDailyLog(date);
  const [store, setStore] = useState<LogFormStore | null>(null);

  // The log is undefined until the first answer, and again when she deletes her records while the form is open. The next
  // answer then begins a new store, and what she had typed into the old one goes with the records.
  const [awaitsStore, setAwaitsStore] = useState(true);
  if (log === undefined && !awaitsStore) setAwaitsStore(true);
  if (log !== undefined && awaitsStore) {
    setAwaitsStore(false);
    setStore(createLogFormStore(date, toLogForm(log)));
  }

  useEffect(() => {
    if (log !== undefined) store?.follow(log);
  }, [store, log]);

  return { store, hasExistingLog: Boolean(log), isError: isError && !store, refetch };
}
