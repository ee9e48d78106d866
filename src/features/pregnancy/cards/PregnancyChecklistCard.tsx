/*
 * Shows the first tasks of the week's checklist under a count and a progress bar, and lets each be
 * ticked in place. The hook owns the data, the cut-off and the saving. A press hands the whole
 * item back to it, and the row keeps no state of its own: it draws whatever `completed` it is
 * given next.
 */
import type { ChecklistItemStatus } from '@ambrel/api-client';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Icon, ProgressBar, Row, Skeleton, SkeletonText, Text, useTheme } from '@/ui';
import { CardLink } from '../CardLink';
import { usePregnancyChecklistCard } from './usePregnancyChecklistCard';

/** What to do this week, to tick off in place. */
export function PregnancyChecklistCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { week, items, completedCount, totalCount, ...list } = usePregnancyChecklistCard();

  if (list.isLoading)
    return (
      <Card style={{ gap: spacing.md }}>
        <Skeleton height={20} width="60%" />
        <Skeleton height={6} />
        <SkeletonText lines={5} gap={32} lastLineWidth="40%" />
      </Card>
    );
  // With no checklist the hook gives 0 for both. Leaving here also keeps the division for the
  // progress bar from being 0 / 0.
  if (!week || !totalCount) return null;

  // The counts come from the checklist itself and not from the rows on show: with 3 of 12 done the
  // bar stands at 0.25, though only the first four tasks are listed.
  return (
    <Card style={{ gap: spacing.sm }}>
      <Row gap="md" align="baseline">
        <Text variant="subheading" style={styles.title}>
          {t('today.weekChecklist', { week })}
        </Text>
        <Text variant="caption">
          {completedCount}/{totalCount}
        </Text>
      </Row>
      <ProgressBar progress={completedCount / totalCount} />
      <View>
        {items.map((item) => (
          <ItemRow key={item.id} item={item} onPress={() => list.toggleItem(item)} />
        ))}
      </View>
      {list.hasMore && (
        <CardLink label={t('today.seeAllChecklist')} align="center" onPress={list.openChecklist} />
      )}
    </Card>
  );
}

function ItemRow({ item, onPress }: { item: ChecklistItemStatus; onPress: () => void }) {
  const { colors } = useTheme().theme;
  // `completed` drives the icon, the colours and the strike-through together with `aria-checked`,
  // so what is seen and what a screen reader says stay in step.
  const { label, completed } = item;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={completed}
      onPress={onPress}
      style={styles.item}>
      <Icon
        name={completed ? 'checkbox' : 'square-outline'}
        size={22}
        color={completed ? colors.success : colors.textSecondary}
      />
      <Text
        numberOfLines={2}
        color={completed ? 'textSecondary' : 'text'}
        style={[styles.label, completed && styles.done]}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  label: { flex: 1 },
  done: { textDecorationLine: 'line-through' },
});
