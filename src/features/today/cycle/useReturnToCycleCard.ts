import { useCheckPeriodReturn, useConfirmPeriodReturn, useDismissPeriodReturn } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useSnackbar } from '@/ui';

export function useReturnToCycleCard() {
  const { t } = useI18nContext();
  const snackbar = useSnackbar();
  const today = useToday();
  const { data: check } = useCheckPeriodReturn();
  const confirm = useConfirmPeriodReturn();
  const dismiss = useDismissPeriodReturn();

  const tellFailure = () => snackbar.show({ type: 'error', message: t('common.error') });

  return {
    shouldShow: check?.likelyPeriodReturn === true,
    isPending: confirm.isPending || dismiss.isPending,
    handleConfirm: async () => {
      try {
        await confirm.mutateAsync({ bleedingDate: today });
        snackbar.show({ type: 'success', message: t('today.returnToCycleConfirmed') });
      } catch {
        tellFailure();
      }
    },
    handleDismiss: () => dismiss.mutate(undefined, { onError: tellFailure }),
  };
}
