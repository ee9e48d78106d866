import { useDailyLogs, type DailyLog } from '@ambrel/api-client';

const MOST_BARS = 14;
const FULL_HEIGHT = 88;
/** Kilograms. Less than this is no trend, and should not look like one. */
const LEAST_RANGE = 2;

export function useWeightChartCard() {
  const { data: logs, isLoading } = useDailyLogs();
  const weights = latestWeights(logs ?? []);
  return { chart: weights.length > 0 ? chartOf(weights) : null, isLoading };
}

interface DayWeight {
  date: string;
  weight: number;
}

/** The oldest first. */
function latestWeights(logs: DailyLog[]): DayWeight[] {
  return logs
    .flatMap(({ date, weightKg, weight }) => {
      const kilograms = weightKg ?? weight;
      return kilograms == null ? [] : [{ date, weight: kilograms }];
    })
    .sort((a, b) => a.date.localeCompare(b.date))
    .slice(-MOST_BARS);
}

function chartOf(days: DayWeight[]) {
  const weights = days.map(({ weight }) => weight);
  const lowest = Math.min(...weights);
  const range = Math.max(Math.max(...weights) - lowest, LEAST_RANGE);
  // room below the lowest weight, so that it still has a bar, and above the highest
  const heightOf = (weight: number) => ((weight - lowest + 2) / (range + 4)) * FULL_HEIGHT;

  const sum = weights.reduce((total, weight) => total + weight, 0);
  const average = Math.round((sum / weights.length) * 10) / 10;
  return {
    bars: days.map((day) => ({ ...day, height: heightOf(day.weight), isAverage: day.weight === average })),
    average,
    averageHeight: heightOf(average),
  };
}
