import type { DailyLog } from '@ambrel/api-client';

import type { DayChange } from '../daily-logs/dailyLogs';

/** One thing that a sentence says about a day. */
export interface Finding {
  toolName: string;
  /** What it changes about the day as it stands. */
  change: (log: DailyLog) => DayChange;
  /** In her words, to be read back: "heavy bleeding". */
  summary: string;
}
