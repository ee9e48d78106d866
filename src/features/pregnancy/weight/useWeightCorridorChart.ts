/*
 * Joins the corridor with the current week for the chart. Loading waits for both, while failure
 * and retry concern the corridor alone.
 */
import { couldNotLoad, usePregnancyWeekInfo, useWeightCorridor } from '@ambrel/api-client';

export function useWeightCorridorChart() {
  const corridor = useWeightCorridor();
  const weekInfo = usePregnancyWeekInfo();
  return {
    corridor: corridor.data ?? null,
    hasFailed: couldNotLoad(corridor),
    refetch: () => void corridor.refetch(),
    currentWeek: weekInfo.data?.currentWeek ?? 0,
    isLoading: corridor.isLoading || weekInfo.isLoading,
  };
}
