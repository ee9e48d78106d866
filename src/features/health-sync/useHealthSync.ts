import { followDays } from '@ambrel/api-client';
import { useEffect } from 'react';

import { onReturnToForeground } from '@/platform/appState';
import { registerBackgroundSync } from './run/backgroundSync';
import { exportDailyLog, withdrawFromDay } from './run/exportDailyLog';
import { startSync, useSyncProgress } from './run/foregroundSync';

/**
 * Keeps her health data in step for as long as a component is mounted. Several may ask for it at a time: they share each
 * run.
 */
export function useHealthSync() {
  const isSyncing = useSyncProgress((progress) => progress.isSyncing);

  useEffect(() => {
    const start = () => void startSync({ isForced: false });
    start();
    followDays(withdrawFromDay);
    registerBackgroundSync().catch(() => {}); // the next start asks again
    return onReturnToForeground(start);
  }, []);

  return { syncNow: () => startSync({ isForced: true }), exportDailyLog, isSyncing };
}
