import { useI18nContext } from '@/i18n';
import { Card, Skeleton, Text, useTheme } from '@/ui';
import { useDueDateCard } from './useDueDateCard';

/** What stands below shall not move when the date arrives. */
const USUAL_HEIGHT = 112;

/** How long it is until the birth. */
export function DueDateCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { daysUntilDue, dueDate, weeksLeft, isLoading } = useDueDateCard();

  if (isLoading)
    return (
      <Card style={{ gap: spacing.xs, minHeight: USUAL_HEIGHT }}>
        <Skeleton height={28} width={100} />
        <Skeleton height={14} width={140} />
        <Skeleton height={12} width={90} />
      </Card>
    );
  if (!dueDate) return null;

  const isOverdue = daysUntilDue < 0; // she is waiting long enough: no counting below zero
  return (
    <Card style={{ gap: spacing.xs }}>
      {!isOverdue && (
        <Text variant="heading" color="primary">
          {t('today.daysUntilDue', { days: daysUntilDue })}
        </Text>
      )}
      <Text>{t('today.dueOn', { date: dueDate })}</Text>
      {!isOverdue && <Text variant="caption">{t('today.weeksLeft', { weeks: weeksLeft })}</Text>}
    </Card>
  );
}
