import { useConfirmPeriod } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useSave } from '@/ui';

export function usePeriodCheckCard({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useI18nContext();
  const today = useToday();
  const { save, isSaving: isPending } = useSave();
  const { mutateAsync: confirm } = useConfirmPeriod();

  const handleConfirm = () =>
    save(() => confirm({ date: today, isPeriodStart: false }), {
      success: t('snackbar.periodConfirmed'),
      failure: t('snackbar.failedConfirmPeriod'),
    });

  return { handleConfirm, handleDismiss: onDismiss, isPending };
}
