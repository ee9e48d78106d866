import type { CalendarDay, CyclePrediction, DailyLog } from '@ambrel/api-client';
import { addToDay, daysFrom, TestPhotoType, UserGoal } from '@ambrel/domain';

import { methodDoubt } from '../contraception/methodDoubt';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { own, today, type Call } from '../http';
import { babies } from '../postpartum/babyRoutes';
import { endedPregnancies, type EndedPregnancy } from '../pregnancy/pregnancies';
import { calendarOf, callersCycles, historyOf, predictionOf } from './cycleRecords';
import { isTestPositive, type CycleHistory } from './cycleRules';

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
  goal: UserGoal | null;
  /** Her last pregnancy, once it is over. */
  pregnancyBefore?: EndedPregnancy;
  /** In the twelve weeks after a pregnancy, when what she writes down may have to be seen at once. */
  isRecovering: boolean;
  /** Of a pregnancy, in this cycle. */
  hasPositiveTest: boolean;
  /** Why her contraception may not protect her today. */
  methodDoubt?: string;
}

export function standingOf(call: Call): Standing {
  const date = today(call);
  const logs = own(call, dailyLogs)
    .list()
    .filter((log) => log.date <= date)
    .sort((a, b) => b.date.localeCompare(a.date));
  const cycles = callersCycles(call);
  const [yesterday, day] = calendarOf(cycles, { startDate: addToDay(date, -1), endDate: date });
  const history = historyOf(cycles);
  const cycleStart = history.cycles.at(-1)?.startDate;
  const { service, account } = call.var;
  const pregnancyBefore = endedPregnancies(service, account.id).at(-1);
  const endedOn = pregnancyBefore?.endedOn ?? own(call, babies).list().at(-1)?.birthDate; // or she joined after the birth
  return {
    today: date,
    logs,
    history,
    prediction: predictionOf(cycles),
    day: day!,
    yesterday: yesterday!,
    goal: account.goal,
    pregnancyBefore,
    isRecovering: endedOn ? daysFrom(endedOn, date) < 12 * 7 : account.goal === UserGoal.POSTPARTUM,
    hasPositiveTest: logs.some(
      (log) => log.date >= (cycleStart ?? '') && isTestPositive(log, TestPhotoType.PREGNANCY),
    ),
    methodDoubt: methodDoubt(call),
  };
}
