import { useUpsertDailyLog } from '@ambrel/api-client';
import { BleedingIntensity } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useSnackbar } from '@/ui';

export function usePeriodCheckCard({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useI18nContext();
  const snackbar = useSnackbar();
  const today = useToday();
  const { mutateAsync, isPending } = useUpsertDailyLog();

  const handleConfirm = async () => {
    try {
      await mutateAsync({
        date: today,
        bleedingIntensity: BleedingIntensity.MEDIUM,
        isPeriodStart: false,
      });
      snackbar.show({ type: 'success', message: t('snackbar.periodConfirmed') });
    } catch {
      snackbar.show({ type: 'error', message: t('snackbar.failedConfirmPeriod') });
    }
  };

  return { handleConfirm, handleDismiss: onDismiss, isPending };
}
