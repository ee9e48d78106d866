import { HealthSampleType } from '@ambrel/domain';
import { useEffect, useState } from 'react';

import { hasOwnHealthData, requestHealthPermissions, syncHealthData } from '@/features/health-sync';
import { device } from '@/platform/device';
import { historyOf, type ImportedCycleHistory } from './importedHistory';

const MONTHS = 6;

/** Looks once whether her phone's health data knows her last periods. Whatever goes wrong, she can mark them herself. */
export function useHealthImport({ permissionsAlreadyGranted = false } = {}) {
  const [isLoading, setIsLoading] = useState(!device.isTablet);
  const [healthData, setHealthData] = useState<ImportedCycleHistory | null>(null);

  useEffect(() => {
    if (device.isTablet) return;
    readHistory(permissionsAlreadyGranted)
      .then(setHealthData, () => {})
      .finally(() => setIsLoading(false));
  }, [permissionsAlreadyGranted]);

  return { isLoading, healthData };
}

async function readHistory(isAllowed: boolean): Promise<ImportedCycleHistory | null> {
  if (!(await hasOwnHealthData())) return null;
  if (!isAllowed && !(await requestHealthPermissions())) return null;
  const since = new Date();
  since.setMonth(since.getMonth() - MONTHS);
  const samples = await syncHealthData(since, [HealthSampleType.MENSTRUAL_FLOW]);
  return historyOf(
    samples.map(({ date }) => date),
    'Health Connect',
  );
}
