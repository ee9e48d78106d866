import {
  useCheckPeriodReturn,
  useConfirmPeriodReturn,
  useDailyLogs,
  useDismissPeriodReturn,
  type DailyLog,
} from '@ambrel/api-client';
import { addToDay, BleedingIntensity, detectCyclesFromBleedingDays } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useSnackbar } from '@/ui';

/** She is asked while the bleeding is recent. */
const LOOK_BACK_DAYS = 30;

export function useReturnToCycleCard() {
  const { t } = useI18nContext();
  const snackbar = useSnackbar();
  const today = useToday();
  const { data: check } = useCheckPeriodReturn();
  const { data: logs } = useDailyLogs({ startDate: addToDay(today, -LOOK_BACK_DAYS), endDate: today });
  const confirm = useConfirmPeriodReturn();
  const dismiss = useDismissPeriodReturn();

  const showFailure = () => snackbar.show({ type: 'error', message: t('common.error') });

  return {
    shouldShow: check?.likelyPeriodReturn === true && logs !== undefined,
    isPending: confirm.isPending || dismiss.isPending,
    handleConfirm: async () => {
      try {
        await confirm.mutateAsync({ bleedingDate: latestPeriodStart(logs) });
        snackbar.show({ type: 'success', message: t('today.returnToCycleConfirmed') });
      } catch {
        showFailure();
      }
    },
    handleDismiss: () => dismiss.mutate(undefined, { onError: showFailure }),
  };
}

/** The first day of the bleeding that she is asked about. Today she may have logged none. */
function latestPeriodStart(logs: DailyLog[] = []): string | undefined {
  const bleedingDays = logs
    .filter(({ bleedingIntensity: flow }) => flow && flow !== BleedingIntensity.SPOTTING)
    .map(({ date }) => date);
  return detectCyclesFromBleedingDays(bleedingDays).lastPeriodStart ?? undefined;
}
