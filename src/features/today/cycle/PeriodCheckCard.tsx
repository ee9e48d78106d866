import { useI18nContext } from '@/i18n';
import { PeriodQuestionCard } from './PeriodQuestionCard';
import { usePeriodCheckCard } from './usePeriodCheckCard';

interface PeriodCheckCardProps {
  hasBledYesterday: boolean;
  onDismiss: () => void;
}

/** Asks whether her period is still going, on a day without a word about it. */
export function PeriodCheckCard({ hasBledYesterday, onDismiss }: PeriodCheckCardProps) {
  const { t } = useI18nContext();
  const { handleConfirm, handleDismiss, isPending } = usePeriodCheckCard({ onDismiss });
  return (
    <PeriodQuestionCard
      icon="water-outline"
      question={t('today.periodStillGoing')}
      hint={hasBledYesterday ? t('today.periodStillGoingHint') : undefined}
      yes={{ label: t('today.periodYes'), onPress: handleConfirm }}
      no={{ label: t('today.periodNo'), onPress: handleDismiss }}
      isPending={isPending}
    />
  );
}
