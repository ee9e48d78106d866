import type { CalendarDay, Cycle, CyclePrediction, DailyLog } from '@ambrel/api-client';
import { CyclePhase, daysFrom, saidNoBleeding } from '@ambrel/domain';

/** How far from the predicted start of her period she is asked whether it has begun. */
const START_WINDOW_DAYS = 2;

interface Records {
  today: string;
  cycle: Pick<Cycle, 'startDate'> | null;
  prediction: Pick<CyclePrediction, 'predictedStart'> | null;
  calendarDay: Pick<CalendarDay, 'phase'> | null;
  log: Bleeding | null;
  yesterdayLog: Bleeding | null;
}

type Bleeding = Pick<DailyLog, 'bleedingIntensity' | 'noBleedingConfirmed'>;

/** Where she is in her cycle today, and what there is to ask her about it. */
export function cycleStanding(records: Records) {
  const { today, cycle, prediction, calendarDay, log, yesterdayLog } = records;
  const dayOfCycle = cycle && daysFrom(cycle.startDate, today) + 1;
  const daysToPeriod = prediction && daysFrom(today, prediction.predictedStart);
  return {
    dayOfCycle,
    daysToPeriod,
    /** Offer her to start a new cycle. */
    isPeriodDue: !cycle || (daysToPeriod !== null && Math.abs(daysToPeriod) <= START_WINDOW_DAYS),
    /** Her period should still be going, and she has said neither that it is nor that it is over. */
    isPeriodUnconfirmed:
      calendarDay?.phase === CyclePhase.MENSTRUAL &&
      dayOfCycle !== null &&
      dayOfCycle > 1 &&
      (daysToPeriod === null || daysToPeriod > 0) && // one that is due has yet to begin
      !log?.bleedingIntensity &&
      ![log, yesterdayLog].some((day) => day && saidNoBleeding(day)),
    hasBledYesterday: Boolean(yesterdayLog?.bleedingIntensity),
  };
}
