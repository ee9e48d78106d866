/*
 * Decides whether to ask about a returned period and saves her answer. The service says whether a
 * return is likely, and her logs of the last 30 days supply the day on which the bleeding began.
 * Both must have arrived before the question shows.
 */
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
  const today = useToday();
  const { data: check, isLoading: isCheckLoading } = useCheckPeriodReturn();
  const { data: logs, isLoading: areLogsLoading } = useDailyLogs({
    startDate: addToDay(today, -LOOK_BACK_DAYS),
    endDate: today,
  });
  const { mutateAsync: confirm } = useConfirmPeriodReturn();
  const { mutateAsync: dismiss } = useDismissPeriodReturn();
  const failure = t('common.error');

  return {
    isLoading: isCheckLoading || areLogsLoading,
    shouldShow: check?.likelyPeriodReturn === true && logs !== undefined,
    isPending,
    // The day is worked out at the press, from the logs that this render holds.
    handleConfirm: () =>
      save(() => confirm({ bleedingDate: latestPeriodStart(logs) }), {
        success: t('today.returnToCycleConfirmed'),
        failure,
      }),
    handleDismiss: () => save(dismiss, { failure }),
  };
}

/** The first day of the bleeding that she is asked about. Today she may have logged none. */
function latestPeriodStart(logs: DailyLog[] = []): string | undefined {
  // Spotting and days without an intensity do not count as a period, so they cannot move its
  // start.
  const bleedingDays = logs
    .filter(({ bleedingIntensity: flow }) => flow && flow !== BleedingIntensity.SPOTTING)
    .map(({ date }) => date);
  // Null becomes undefined when no bleeding day is left, and the answer then carries no date.
  return detectCyclesFromBleedingDays(bleedingDays).lastPeriodStart ?? undefined;
}
