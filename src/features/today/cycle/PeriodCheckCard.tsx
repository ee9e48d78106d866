/*
 * Fills PeriodQuestionCard with the question whether her period goes on, while usePeriodCheckCard
 * provides the answers and their pending state. Both answers are wrapped by reader.leaving under
 * the key that also gives the question its focus; keep the three alike.
 */
import { useI18nContext } from '@/i18n';
import type { ReaderStops } from '@/ui';
import { PeriodQuestionCard } from './PeriodQuestionCard';
import { usePeriodCheckCard } from './usePeriodCheckCard';

interface PeriodCheckCardProps {
  /**
   * Decides on the hint alone; the question is asked either way.
   */
  hasBledYesterday: boolean;
  onDismiss: () => void;
  reader: ReaderStops;
}

/** Asks whether her period is still going, on a day without a word about it. */
export function PeriodCheckCard({ hasBledYesterday, onDismiss, reader }: PeriodCheckCardProps) {
  const { t } = useI18nContext();
  // onDismiss is not called here but handed to the hook.
  const { handleConfirm, handleDismiss, isPending } = usePeriodCheckCard({ onDismiss });
  return (
    <PeriodQuestionCard
      icon="water-outline"
      question={t('today.periodStillGoing')}
      hint={hasBledYesterday ? t('today.periodStillGoingHint') : undefined}
      yes={{ label: t('today.periodYes'), onPress: reader.leaving('periodCheck', handleConfirm) }}
      no={{ label: t('today.periodNo'), onPress: reader.leaving('periodCheck', handleDismiss) }}
      isPending={isPending}
      focus={reader.at('periodCheck')}
    />
  );
}
