import type { ContraceptionIntake, DailyLog } from '@ambrel/api-client';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { own, type Call } from '../http';
import { contraceptionMethods, pillOfDay } from './methods';

// Whether she took the day's pill stands in that day's log and nowhere else. So the pill tracker, the log form and the
// calendar always tell the same.

/** What the log keeps of a pill. The time is known only where she answered for the pill itself. */
interface PillAnswer {
  taken: boolean;
  takenAt?: string | null;
}

export function answerPill(call: Call, date: string, taken: boolean): DailyLog {
  const logs = own(call, dailyLogs);
  const contraceptionIntake: PillAnswer = {
    taken,
    takenAt: taken ? call.var.service.now().toISOString() : null,
  };
  return logs.put(date, { ...(logs.get(date) ?? emptyLog(date)), contraceptionIntake });
}

/** The answers as intakes of the pill that she used on each day. */
export function pillIntakes(call: Call, logs: DailyLog[]): ContraceptionIntake[] {
  const methods = own(call, contraceptionMethods);
  return logs.flatMap(({ date, contraceptionIntake }) => {
    const answer: PillAnswer | null = contraceptionIntake;
    const pill = pillOfDay(methods, date);
    return answer && pill
      ? [{ methodId: pill.id, date, taken: answer.taken, takenAt: answer.takenAt ?? null }]
      : [];
  });
}
