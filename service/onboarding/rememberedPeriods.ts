import {
  addToDay,
  BleedingIntensity,
  eachDay,
  flowOf,
  isRealDay,
  type onboardingCompleteSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { opensPeriod } from '../daily-logs/periodStarts';
import { own, type Call } from '../http';

type Answers = z.output<typeof onboardingCompleteSchema>;

const USUAL_PERIOD = 5;

/** Turns the periods that she remembers into days of her diary, so that the cycles follow from them as from any other. */
export function writeRememberedPeriods(call: Call, answers: Answers, today: string): void {
  const logs = own(call, dailyLogs);
  const days = bleedingDays(answers).filter((day) => isRealDay(day) && day <= today);
  for (const day of days) {
    const log = logs.get(day) ?? emptyLog(day);
    const flow = log.bleedingIntensity ?? BleedingIntensity.MEDIUM;
    logs.put(day, { ...log, ...flowOf(flow, opensPeriod(day, days)) });
  }
}

/** The days that she marked. Who marked none may still know when her periods began. */
function bleedingDays({
  bleedingDays: marked,
  lastPeriodStart,
  pastCycles = [],
  ...answers
}: Answers): string[] {
  if (marked?.length) return marked;

  const usual = answers.typicalPeriodLength ?? USUAL_PERIOD;
  const periods = lastPeriodStart
    ? [{ startDate: lastPeriodStart, periodLength: usual }, ...pastCycles]
    : pastCycles;
  return periods
    .filter(({ startDate }) => isRealDay(startDate))
    .flatMap(({ startDate, periodLength = usual }) =>
      eachDay(startDate, addToDay(startDate, periodLength - 1)),
    );
}
