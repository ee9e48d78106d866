/*
 * Confirms for today that her period goes on, by saving an answer through useAnswerBleeding with a
 * message for success and one for failure. Dismissing saves nothing here and is left to the
 * caller's onDismiss.
 */
import { useAnswerBleeding } from '@ambrel/api-client';
import { hasPeriod } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useSave } from '@/ui';

export function usePeriodCheckCard({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useI18nContext();
  const today = useToday();
  const { save, isSaving: isPending } = useSave();
  const { mutateAsync: answerBleeding } = useAnswerBleeding();

  const handleConfirm = () =>
    save(() => answerBleeding({ date: today, answer: hasPeriod(false) }), {
      success: t('snackbar.periodConfirmed'),
      failure: t('snackbar.failedConfirmPeriod'),
    });

  return { handleConfirm, handleDismiss: onDismiss, isPending };
}
