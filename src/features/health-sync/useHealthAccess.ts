import { useCallback, useEffect, useState } from 'react';

import { onReturnToForeground } from '@/platform/appState';
import { getReadableTypes, isHealthAvailable } from './healthData';
import { tryToClaimPhone } from './ownPhone';

/** The phone keeps no health data, or she lets us read some of it for her account, or none. */
export type HealthAccess = 'missing' | 'refused' | 'granted';

/** Null before the phone has answered. Asked again when she comes back, since the phone's own settings decide it, too. */
export function useHealthAccess() {
  const [access, setAccess] = useState<HealthAccess | null>(null);
  const askAgain = useCallback(() => void readAccess().then(setAccess), []);
  useEffect(() => {
    askAgain();
    return onReturnToForeground(askAgain);
  }, [askAgain]);
  return { access, askAgain };
}

async function readAccess(): Promise<HealthAccess> {
  if (!(await isHealthAvailable())) return 'missing';
  const types = await getReadableTypes().catch(() => []);
  return types.length > 0 && (await tryToClaimPhone()) ? 'granted' : 'refused';
}
