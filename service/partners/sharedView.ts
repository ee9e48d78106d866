import type { CalendarDay, Cycle, DailyLog, PartnerLog } from '@ambrel/api-client';
import { CycleStatus, type SharingScope } from '@ambrel/domain';

// What a partner gets to see. Everything that her scope doesn't name is left out here, and nowhere else.

/**
 * The day of her cycle is told wherever that is shared, so that nobody sees by it on which days she wrote something. Null
 * when there is nothing to tell.
 */
export function sharedLog(log: DailyLog, day: CalendarDay, scope: SharingScope): PartnerLog | null {
  const bleedingIntensity = scope.cycle ? log.bleedingIntensity : null;
  const symptoms = scope.symptoms ? log.symptoms.map(({ type }) => ({ type })) : [];
  const moods = scope.moods ? log.moods.map(({ type }) => ({ type })) : [];
  const dayOfCycle = scope.cycle ? day.dayOfCycle : null;
  if (!dayOfCycle && !bleedingIntensity && symptoms.length === 0 && moods.length === 0) return null;
  return { date: log.date, dayOfCycle, bleedingIntensity, symptoms, moods };
}

/** A cycle that was paused tells of a pregnancy. */
export const sharedCycles = (cycles: Cycle[], scope: SharingScope): Cycle[] =>
  cycles.filter(({ status }) => scope.cycle && (scope.pregnancy || status !== CycleStatus.PAUSED));

/** Days up to today belong to the cycle; what is to come, and how fertile a day is, to the predictions. */
export function sharedDay(day: CalendarDay, scope: SharingScope, today: string): CalendarDay {
  const isCycleShared = day.date <= today ? scope.cycle : scope.predictions;
  const log = day.log && sharedSummary(day.log, scope);
  const hasLog = log !== null && Object.values(log).some(Boolean);
  return {
    date: day.date,
    dayOfCycle: isCycleShared ? day.dayOfCycle : null,
    phase: isCycleShared ? day.phase : null,
    isPeriodStart: isCycleShared && day.isPeriodStart,
    cycleId: isCycleShared ? day.cycleId : null,
    confidence: isCycleShared ? day.confidence : 0,
    isFertile: scope.predictions && day.isFertile,
    isOvulation: scope.predictions && day.isOvulation,
    pregnancyRisk: scope.predictions ? day.pregnancyRisk : null,
    pregnancyWeek: scope.pregnancy ? day.pregnancyWeek : null,
    trimester: scope.pregnancy ? day.trimester : null,
    hasLog,
    log: hasLog ? log : null,
  };
}

const sharedSummary = (
  log: NonNullable<CalendarDay['log']>,
  scope: SharingScope,
): NonNullable<CalendarDay['log']> => ({
  bleedingIntensity: scope.cycle ? log.bleedingIntensity : null,
  noBleedingConfirmed: scope.cycle && log.noBleedingConfirmed,
  hasMoods: scope.moods && log.hasMoods,
  hasSymptoms: scope.symptoms && log.hasSymptoms,
  hasSexualActivity: scope.sexualActivity && log.hasSexualActivity,
  hasContraceptionIntake: scope.contraception && log.hasContraceptionIntake,
  temperature: null,
  wristTempDeviation: null,
  hasTestPhotos: false,
});
