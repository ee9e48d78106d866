import type { CalendarDay } from '@ambrel/api-client';
import { BleedingIntensity, CyclePhase } from '@ambrel/domain';

const MAX_PERIOD_DAYS = 7;

export const hasBleeding = (day?: CalendarDay | null) => Boolean(day?.log?.bleedingIntensity);

/**
 * What a plain "yes, my period" says about a day: it begins one, or it belongs to one that runs. Undefined where only she
 * can tell, and then the service asks her.
 */
export function isPeriodStart(day: CalendarDay, previousDay?: CalendarDay | null): boolean | undefined {
  const isWithinPeriod = day.dayOfCycle !== null && day.dayOfCycle > 1 && day.dayOfCycle <= MAX_PERIOD_DAYS;
  const isDue = day.phase === CyclePhase.MENSTRUAL && !isWithinPeriod;
  const isAnnounced = isDue && previousDay?.log?.bleedingIntensity === BleedingIntensity.SPOTTING;
  if (hasBleeding(previousDay) && !isAnnounced) return false;
  return isDue ? true : undefined;
}
