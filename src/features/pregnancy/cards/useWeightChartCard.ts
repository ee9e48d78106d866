/*
 * Reduces the daily logs to a short series of weights and their mean, rounded to one decimal.
 */
import { useDailyLogs, type DailyLog } from '@ambrel/api-client';

/**
 * The cut follows the sort by date, so the oldest weights drop out: of 20, the latest 14 remain.
 */
const MAX_BARS = 14;

export function useWeightChartCard() {
  const { data: logs, isLoading, isLoadingError: hasFailed } = useDailyLogs();
  const bars = latestWeights(logs ?? []);
  // Without bars this is 0 / 0, hence NaN, but `chart` is null then and it goes unused.
  const mean = bars.reduce((sum, { value }) => sum + value, 0) / bars.length;
  return {
    chart: bars.length > 0 ? { bars, average: Math.round(mean * 10) / 10 } : null,
    isLoading,
    hasFailed,
  };
}

/** In kilograms, the oldest first. */
const latestWeights = (logs: DailyLog[]) =>
  logs
    .flatMap(({ date, weightKg, weight }) => {
      const value = weightKg ?? weight;
      return value == null ? [] : [{ date, value }];
    })
    .sort((a, b) => a.date.localeCompare(b.date))
    .slice(-MAX_BARS);
