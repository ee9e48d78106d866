import { useAnswerBleeding, type CalendarDay } from '@ambrel/api-client';
import { type BleedingAnswer, hasNoPeriod, hasPeriod } from '@ambrel/domain';

import { useBleedingClassificationPrompt } from '@/features/log';
import { useI18nContext } from '@/i18n';
import { useSave, useSnackbar } from '@/ui';
import { isPeriodStart } from './periodStart';

interface Said {
  /** What she is told, unless the service has a question. */
  success: string;
  onSaved?: () => void;
}

/** Writes down whether she has her period on a day, and says so. */
export function useAnswerPeriod(day: CalendarDay, previousDay: CalendarDay | null, onDone = () => {}) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { save, isSaving: isAnswering } = useSave();
  const { mutateAsync: answerBleeding } = useAnswerBleeding();
  const { handleBleedingResult, isResolving } = useBleedingClassificationPrompt();
  const begins = isPeriodStart(day, previousDay);

  const finish = (message: string) => {
    show({ message, type: 'success' });
    onDone();
  };
  const confirm = async ({ success, onSaved }: Said) => {
    const result = await answerBleeding({ date: day.date, answer: hasPeriod(begins) });
    onSaved?.();
    const question = { result, isIntensityGuessed: true, onResolved: onDone };
    if (!handleBleedingResult(question)) finish(success);
  };
  const deny = async ({ success, onSaved }: Said, answer: BleedingAnswer) => {
    const { bleedingIntensity } = await answerBleeding({ date: day.date, answer });
    if (bleedingIntensity) return; // from another device: she sees it now, and can take it back
    onSaved?.();
    finish(success);
  };

  return {
    begins,
    isAnswering,
    isResolving,
    answerYes: (said: Said) => save(() => confirm(said), { failure: t('snackbar.failedConfirmPeriod') }),
    answerNo: (said: Said, answer = hasNoPeriod) =>
      save(() => deny(said, answer), { failure: t('snackbar.failedToLog') }),
  };
}
