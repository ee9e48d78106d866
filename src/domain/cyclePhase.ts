import { daysFrom } from './dates';
import { CyclePhase } from './enums/cycle';

const DEFAULT_CYCLE_LENGTH = 28;
const DEFAULT_PERIOD_LENGTH = 5;
const LUTEAL_LENGTH = 14;
const OVULATION_WINDOW_BEFORE = 5;
const OVULATION_WINDOW_AFTER = 1;

interface DayInCycle {
  /** 1 on the first day of bleeding. */
  dayOfCycle: number;
  cycleLength?: number | null;
  periodLength?: number | null;
}

export function getCyclePhase({ dayOfCycle, cycleLength, periodLength }: DayInCycle): CyclePhase {
  const ovulationDay = (cycleLength ?? DEFAULT_CYCLE_LENGTH) - LUTEAL_LENGTH;
  const windowStart = ovulationDay - OVULATION_WINDOW_BEFORE;

  if (dayOfCycle <= (periodLength ?? DEFAULT_PERIOD_LENGTH)) return CyclePhase.MENSTRUAL;
  if (dayOfCycle < windowStart) return CyclePhase.FOLLICULAR;
  if (dayOfCycle <= ovulationDay + OVULATION_WINDOW_AFTER) return CyclePhase.OVULATION;
  return CyclePhase.LUTEAL;
}

interface CycleQuestion {
  cycle: { cycleStartDate: string; cycleLength?: number | null; periodLength?: number | null };
  date: string;
}

/** Where a date stands in a cycle, or nothing when it lies outside. */
export function getCycleDay({ cycle, date }: CycleQuestion) {
  const { cycleStartDate, cycleLength, periodLength } = cycle;
  const dayOfCycle = daysFrom(cycleStartDate, date) + 1;
  if (dayOfCycle < 1 || dayOfCycle > (cycleLength ?? DEFAULT_CYCLE_LENGTH)) return undefined;
  return { date, dayOfCycle, phase: getCyclePhase({ dayOfCycle, cycleLength, periodLength }) };
}
