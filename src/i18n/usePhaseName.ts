import { type CyclePhase, isEstimate } from '@ambrel/domain';

import { useEnumTranslation } from './EnumTranslationProvider';
import { useI18nContext } from './I18nProvider';

interface PhaseOfDay {
  phase: CyclePhase;
  confidence: number;
}

/** Names the phase of a day, and marks it where it is only an estimate: on a day on which her period is late, for one. */
export function usePhaseName() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  return ({ phase, confidence }: PhaseOfDay): string =>
    te(`phase.${phase}`) + (isEstimate(confidence) ? ` (${t('today.estimated')})` : '');
}
