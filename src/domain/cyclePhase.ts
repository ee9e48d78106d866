import { daysFrom } from './dates';
import { CyclePhase } from './enums/cycle';
import { PregnancyRisk } from './enums/pregnancy';

export const DEFAULT_CYCLE_LENGTH = 28;
const DEFAULT_PERIOD_LENGTH = 5;
const LUTEAL_LENGTH = 14;
const OVULATION_WINDOW_BEFORE = 5;
const OVULATION_WINDOW_AFTER = 1;
const MOST_FERTILE_DAYS = 2;
/** Days of the cycle that may always be fertile. Hers may be more: the shortest cycle less 18 to the longest less 11. */
const FIRST_DOUBTFUL_DAY = 8;
const LAST_DOUBTFUL_DAY = 19;
const CYCLES_TO_TRUST = 3;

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

interface DayToPlace extends DayInCycle {
  /** Not while her contraception is to prevent it. */
  ovulates?: boolean;
  /** Her next period should have begun by now. */
  isOverdue?: boolean;
  /** Of her finished cycles. Too few of them prove no day safe. */
  knownLengths?: number[];
  /** Her mucus or a test says that ovulation is near. */
  hasFertileSign?: boolean;
}

/** What can't be reckoned is null, and then no screen names it. */
export interface DayStanding {
  phase: CyclePhase | null;
  isFertile: boolean;
  isOvulation: boolean;
  pregnancyRisk: PregnancyRisk | null;
}

const UNKNOWN: DayStanding = { phase: null, isFertile: false, isOvulation: false, pregnancyRisk: null };

/**
 * Where a day stands: the one reckoning for Today, the calendar, the widget and the assistant. Without ovulation only the
 * period has a phase. Once the next one is overdue, nobody knows when she ovulated or whether she is pregnant: there is no
 * phase and no risk then.
 */
export function standingOfDay({ ovulates = true, isOverdue = false, ...day }: DayToPlace): DayStanding {
  if (isOverdue) return UNKNOWN;
  const phase = getCyclePhase(day);
  if (!ovulates) return { ...UNKNOWN, phase: phase === CyclePhase.MENSTRUAL ? phase : null };

  const daysToOvulation = (day.cycleLength ?? DEFAULT_CYCLE_LENGTH) - LUTEAL_LENGTH - day.dayOfCycle;
  const isFertile = daysToOvulation <= OVULATION_WINDOW_BEFORE && daysToOvulation >= -OVULATION_WINDOW_AFTER;
  return {
    phase,
    isFertile, // though she bleeds
    isOvulation: daysToOvulation === 0,
    pregnancyRisk: isFertile ? riskWithin(daysToOvulation) : riskOutside(daysToOvulation, day),
  };
}

const riskWithin = (daysToOvulation: number): PregnancyRisk =>
  daysToOvulation <= MOST_FERTILE_DAYS ? PregnancyRisk.HIGH : PregnancyRisk.MEDIUM;

/** "Very low" is a promise. It takes cycles that leave no doubt about the day, and a body that doesn't speak against it. */
function riskOutside(
  daysToOvulation: number,
  { dayOfCycle, knownLengths = [], hasFertileSign = false }: DayToPlace,
): PregnancyRisk {
  const isNear =
    daysToOvulation <= OVULATION_WINDOW_BEFORE + 3 && daysToOvulation >= -OVULATION_WINDOW_AFTER - 2;
  const first = Math.min(FIRST_DOUBTFUL_DAY, ...knownLengths.map((length) => length - 18));
  const last = Math.max(LAST_DOUBTFUL_DAY, ...knownLengths.map((length) => length - 11));
  const isInDoubt = isNear || hasFertileSign || (dayOfCycle >= first && dayOfCycle <= last);
  return isInDoubt || knownLengths.length < CYCLES_TO_TRUST ? PregnancyRisk.LOW : PregnancyRisk.NONE;
}

/** How sure the service is of a phase, from 0 to 1, may be too little to say it without a mark. */
export const isEstimate = (confidence: number): boolean => confidence < 0.5;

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
