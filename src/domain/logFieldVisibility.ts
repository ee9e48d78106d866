import { daysFrom } from './dates';
import { UserGoal } from './enums/account';
import { CyclePhase } from './enums/cycle';
import { LogFieldName } from './enums/log';

const { FOLLICULAR, OVULATION } = CyclePhase;

const inEveryPhase = Object.fromEntries(
  Object.values(LogFieldName).map((field) => [field, 'always']),
) as Record<LogFieldName, 'always'>;

/** The phases in which the log offers a field. */
export const FIELD_PHASE_VISIBILITY: Readonly<Record<LogFieldName, 'always' | readonly CyclePhase[]>> = {
  ...inEveryPhase,
  TEMPERATURE: [FOLLICULAR, OVULATION],
  CERVICAL_MUCUS: [FOLLICULAR, OVULATION],
  CERVIX: [FOLLICULAR, OVULATION],
  TEST_PHOTO: [], // goes by the fertile window
};

/** Offered in every phase to a user who is trying to conceive. */
export const PREGNANCY_ALWAYS_FIELDS: readonly LogFieldName[] = [
  LogFieldName.TEMPERATURE,
  LogFieldName.CERVICAL_MUCUS,
  LogFieldName.CERVIX,
];

/** Ovulation tests make sense a little before the fertile window opens. */
const TEST_DAYS_BEFORE_WINDOW = 2;

interface FieldOnDay {
  field: LogFieldName;
  phase?: CyclePhase | null;
  goal?: UserGoal | null;
  dayDate: string;
  fertileStart?: string | null;
  fertileEnd?: string | null;
}

export function isFieldVisibleForPhase(question: FieldOnDay): boolean {
  const { field, phase, goal } = question;
  const phases = FIELD_PHASE_VISIBILITY[field];

  if (phases === 'always') return true;
  if (field === LogFieldName.TEST_PHOTO) return isTestDay(question);
  if (!phase) return true;
  if (goal === UserGoal.PREGNANCY && PREGNANCY_ALWAYS_FIELDS.includes(field)) return true;
  return phases.includes(phase);
}

function isTestDay({ dayDate, fertileStart, fertileEnd }: FieldOnDay): boolean {
  if (!fertileStart || !fertileEnd) return true;
  return daysFrom(fertileStart, dayDate) >= -TEST_DAYS_BEFORE_WINDOW && daysFrom(dayDate, fertileEnd) >= 0;
}

export const DEFAULT_FIELD_PRIORITY = 100;

const FERTILE_DAY_PRIORITY: Partial<Record<LogFieldName, number>> = {
  CERVICAL_MUCUS: 0,
  TEST_PHOTO: 1,
  TEMPERATURE: 2,
  CERVIX: 3,
};

interface FieldPriority {
  field: LogFieldName;
  phase?: CyclePhase | null;
  isFertile: boolean;
  isOvulation: boolean;
  isPredictedPeriod: boolean;
  /** Her contraception is a daily pill. */
  hasDailyContraception: boolean;
}

/** Which fields matter most today: the lowest number comes first. */
export function getFieldPhasePriority(question: FieldPriority): number {
  const { field, phase, isFertile, isOvulation, isPredictedPeriod, hasDailyContraception } = question;

  const isPeriod = phase === CyclePhase.MENSTRUAL || isPredictedPeriod;
  if (field === LogFieldName.BLEEDING && isPeriod) return 0;
  if (field === LogFieldName.CONTRACEPTION_INTAKE && hasDailyContraception) return 5;
  const fertilePriority = isFertile || isOvulation ? FERTILE_DAY_PRIORITY[field] : undefined;
  return fertilePriority ?? DEFAULT_FIELD_PRIORITY;
}
