import { CyclePhase, LogFieldName } from '@ambrel/domain';

export enum LogHeroVariant {
  PERIOD = 'PERIOD',
  FERTILE = 'FERTILE',
  CONTRACEPTION = 'CONTRACEPTION',
  MOOD = 'MOOD',
}

/** The fields that the hero shows already. Moods stay in the launcher, where they have an intensity. */
const CONSUMED_FIELDS: Readonly<Record<LogHeroVariant, readonly LogFieldName[]>> = {
  PERIOD: [LogFieldName.BLEEDING],
  FERTILE: [LogFieldName.CERVICAL_MUCUS, LogFieldName.TEMPERATURE],
  CONTRACEPTION: [LogFieldName.CONTRACEPTION_INTAKE],
  MOOD: [],
};

interface LoggedDay {
  isMale: boolean;
  phase?: CyclePhase | null;
  isFertile: boolean;
  isOvulation: boolean;
  /** Her contraception is a daily pill. */
  hasDailyContraception: boolean;
}

/** The question that matters most on this day. */
export function useLogHero(day: LoggedDay) {
  const variant = variantOf(day);
  return { variant, consumedFields: CONSUMED_FIELDS[variant] };
}

function variantOf({ isMale, phase, isFertile, isOvulation, hasDailyContraception }: LoggedDay) {
  if (!isMale && phase === CyclePhase.MENSTRUAL) return LogHeroVariant.PERIOD;
  if (!isMale && (isFertile || isOvulation)) return LogHeroVariant.FERTILE;
  return hasDailyContraception ? LogHeroVariant.CONTRACEPTION : LogHeroVariant.MOOD;
}
