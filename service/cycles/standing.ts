import type { CalendarDay, CyclePrediction, DailyLog } from '@ambrel/api-client';
import { addToDay } from '@ambrel/domain';

import { dailyLogs } from '../daily-logs/dailyLogs';
import { own, today, type Call } from '../http';
import { calendarOf, callersCycles, historyOf, predictionOf } from './cycleRecords';
import type { CycleHistory } from './cycleRules';

/** Where she stands today: what the insights and the assistant speak from. */
export interface Standing {
  today: string;
  /** The newest first. */
  logs: DailyLog[];
  history: CycleHistory;
  /** Nothing before her first period, and none between a pregnancy and the next one. */
  prediction: CyclePrediction | null;
  day: CalendarDay;
  yesterday: CalendarDay;
}

export function standingOf(call: Call): Standing {
  const date = today(call);
  const logs = own(call, dailyLogs)
    .list()
    .filter((log) => log.date <= date)
    .sort((a, b) => b.date.localeCompare(a.date));
  const cycles = callersCycles(call);
  const [yesterday, day] = calendarOf(cycles, { startDate: addToDay(date, -1), endDate: date });
  return {
    today: date,
    logs,
    history: historyOf(cycles),
    prediction: predictionOf(cycles),
    day: day!,
    yesterday: yesterday!,
  };
}
