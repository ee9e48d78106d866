/*
 * Sums up the day's quests in a card that leads to the activity tab. It passes through three
 * states: a skeleton while anything loads, nothing at all without quests, and else the counts with
 * a bar. The hook supplies the figures and the way to the tab.
 */
import { useI18nContext } from '@/i18n';
import { Card, ProgressBar, Skeleton, Text, useTheme } from '@/ui';
import { useQuestSummaryCard } from './useQuestSummaryCard';

/** How many of today's quests are done. Opens the list. */
export function QuestSummaryCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { completedCount, totalCount, streak, openActivity, isLoading } = useQuestSummaryCard();

  if (isLoading)
    return (
      <Card style={{ gap: spacing.sm }}>
        <Skeleton width="45%" height={22} />
        <Skeleton width="30%" height={16} />
        <Skeleton width="35%" height={20} />
        <Skeleton height={6} />
      </Card>
    );
  // Also keeps the division below from 0 / 0. A failed request for the quests ends here too, since
  // its total is 0.
  if (totalCount === 0) return null;

  // With 3 of 4 done the bar stands at 0.75 in its default colour. It takes the success colour
  // only when both counts are equal.
  return (
    <Card
      pressable
      onPress={openActivity}
      accessibilityLabel={t('a11y.questsSummary', { completed: completedCount, total: totalCount })}
      style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.todaysQuests')}</Text>
      {streak > 0 && <Text variant="caption">🔥 {t('gamification.streak', { days: streak })}</Text>}
      <Text color="textSecondary">
        {t('today.questsComplete', { done: completedCount, total: totalCount })}
      </Text>
      <ProgressBar
        progress={completedCount / totalCount}
        color={completedCount === totalCount ? colors.success : undefined}
      />
    </Card>
  );
}
