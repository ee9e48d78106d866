/*
 * Draws the question from what useReturnToCycleCard reports and passes both answers back to it. A
 * placeholder stands in while the hook loads, and nothing is drawn when there is nothing to ask.
 */
import { useI18nContext } from '@/i18n';
import { PeriodQuestionCard } from './PeriodQuestionCard';
import { PeriodQuestionPlaceholder } from './PeriodQuestionPlaceholder';
import { useReturnToCycleCard } from './useReturnToCycleCard';

/** Asks whether her period has come back after the birth. */
export function ReturnToCycleCard() {
  const { t } = useI18nContext();
  const { isLoading, shouldShow, isPending, handleConfirm, handleDismiss } = useReturnToCycleCard();
  if (isLoading) return <PeriodQuestionPlaceholder />;
  // Comes after the loading check, since shouldShow is also false while the data is under way.
  if (!shouldShow) return null;
  return (
    <PeriodQuestionCard
      icon="sync-outline"
      question={t('today.returnToCycleTitle')}
      hint={t('today.returnToCycleHint')}
      yes={{ label: t('today.returnToCycleYes'), onPress: handleConfirm }}
      no={{ label: t('today.returnToCycleNo'), onPress: handleDismiss }}
      isPending={isPending}
    />
  );
}
