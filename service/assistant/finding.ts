import type { DailyLog } from '@ambrel/api-client';

/** One thing that a sentence says about a day. */
export interface Finding {
  toolName: string;
  /** What it changes about the day as it stands. */
  change: (log: DailyLog) => Partial<DailyLog>;
  /** In her words, to be read back: "heavy bleeding". */
  summary: string;
}
