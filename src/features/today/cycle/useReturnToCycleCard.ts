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
import { useSave } from '@/ui';

/** She is asked while the bleeding is recent. */
const LOOK_BACK_DAYS = 30;

export function useReturnToCycleCard() {
  const { t } = useI18nContext();
  const { save, isSaving: isPending } = useSave();
  const [{ data: check }, { data: logs }] = usePeriodReturn();
  const { mutateAsync: confirm } = useConfirmPeriodReturn();
  const { mutateAsync: dismiss } = useDismissPeriodReturn();
  const failure = t('common.error');

  return {
    shouldShow: check?.likelyPeriodReturn === true && logs !== undefined,
    isPending,
    handleConfirm: () =>
      save(() => confirm({ bleedingDate: latestPeriodStart(logs) }), {
        success: t('today.returnToCycleConfirmed'),
        failure,
      }),
    handleDismiss: () => save(dismiss, { failure }),
  };
}

/** What the question hangs on: whether the service expects a yes, and the bleeding that it would be about. */
export function usePeriodReturn(options?: { enabled: boolean }) {
  const today = useToday();
  const recently = { startDate: addToDay(today, -LOOK_BACK_DAYS), endDate: today };
  return [useCheckPeriodReturn(options), useDailyLogs(recently, options)] as const;
}

/** The first day of the bleeding that she is asked about. Today she may have logged none. */
function latestPeriodStart(logs: DailyLog[] = []): string | undefined {
  const bleedingDays = logs
    .filter(({ bleedingIntensity: flow }) => flow && flow !== BleedingIntensity.SPOTTING)
    .map(({ date }) => date);
  return detectCyclesFromBleedingDays(bleedingDays).lastPeriodStart ?? undefined;
}
