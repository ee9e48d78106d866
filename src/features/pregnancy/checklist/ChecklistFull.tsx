/*
 * Draws the whole checklist: a summary, the overdue tasks, then a card for each category under its
 * trimester. The hook supplies the items and a single `toggleItem`, which reaches both kinds of
 * row. An overdue task therefore appears twice, and ticking either copy updates both, as they come
 * from the same item. Ticking also takes the overdue copy off the screen, which is why those rows
 * are tied to the screen reader's stops.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  Divider,
  ErrorRetry,
  Icon,
  ProgressBar,
  Row,
  Skeleton,
  Stack,
  Text,
  useReaderStops,
  useTheme,
  type IconName,
  type ReaderStops,
} from '@/ui';
import { OverdueItemRow, TaskRow } from './ChecklistItemRow';
import { useChecklistFull, type ChecklistCategory, type ChecklistFullItem } from './useChecklistFull';

/** Everything that there is to do in a pregnancy, to tick off. */
export function ChecklistFull() {
  const { t } = useI18nContext();
  // What is left in `checklist` is spread into the summary, which reads just the two counts.
  const { trimesterGroups, overdueItems, toggleItem, ...checklist } = useChecklistFull();
  // One set of stops serves the overdue rows and the trimester headings, so a heading is still
  // among them when the last overdue row goes. The word in front of the number keeps the headings'
  // keys apart from the task ids.
  const reader = useReaderStops();

  if (checklist.isLoading) return <Placeholder />;
  // Only the checklist's own failure leads here. Without the week info the tasks are still listed,
  // with none of them overdue.
  if (checklist.hasFailed) return <ErrorRetry onRetry={checklist.refetch} />;
  return (
    <Stack gap="xl">
      <Summary {...checklist} />
      {overdueItems.length > 0 && <Overdue items={overdueItems} onToggle={toggleItem} reader={reader} />}
      {trimesterGroups.map(({ trimester, categories }) => (
        <Stack key={trimester} gap="md">
          <Text
            {...reader.at(`trimester ${trimester}`)}
            variant="subheading"
            accessibilityRole="header"
            style={styles.trimester}>
            {t('checklistFull.trimester', { n: trimester })}
          </Text>
          {categories.map((group) => (
            <CategoryCard key={group.category} {...group} onToggle={toggleItem} />
          ))}
        </Stack>
      ))}
    </Stack>
  );
}

function Summary({ completedCount, totalCount }: { completedCount: number; totalCount: number }) {
  const { t } = useI18nContext();
  // In the bar below, 7 of 35 gives 0.2, and a total of 0 gives 0 instead of NaN.
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Row gap="md">
        <Text variant="subheading" style={styles.title}>
          {t('checklistFull.progress')}
        </Text>
        <Text style={styles.count}>
          {completedCount}/{totalCount}
        </Text>
      </Row>
      <ProgressBar
        progress={totalCount ? completedCount / totalCount : 0}
        accessibilityLabel={t('checklistFull.progress')}
      />
    </Card>
  );
}

interface ItemsProps {
  items: ChecklistFullItem[];
  /**
   * `completed` is the state before the press, not the one wanted: passing true undoes the task.
   */
  onToggle: (id: string, completed: boolean) => void;
}

/**
 * Ticking a row removes it from `items`, so its press is wrapped in `reader.leaving` under the
 * same id that `reader.at` gives the row. The two ids have to match.
 */
function Overdue({ items, onToggle, reader }: ItemsProps & { reader: ReaderStops }) {
  const { t } = useI18nContext();
  // The border appends `40` to this colour as its alpha, 64 of 255 or about a quarter. That works
  // only while the theme gives it as six hex digits.
  const { colors } = useTheme().theme;
  return (
    <Stack gap="md">
      <Row gap="sm">
        <Icon name="warning" size={20} color={colors.warning} />
        <Text variant="subheading" accessibilityRole="header" style={styles.title}>
          {t('checklistFull.overdue', { count: items.length })}
        </Text>
      </Row>
      <Card style={[styles.list, { borderWidth: 1, borderColor: `${colors.warning}40` }]}>
        {items.map((item, i) => (
          <View key={item.id}>
            {i > 0 && <Divider />}
            <OverdueItemRow
              item={item}
              onToggle={reader.leaving(item.id, () => onToggle(item.id, item.completed))}
              focus={reader.at(item.id)}
            />
          </View>
        ))}
      </Card>
    </Stack>
  );
}

/**
 * These rows need no reader stop, since a ticked task stays in its card and merely changes its
 * looks.
 */
function CategoryCard({ category, items, onToggle }: ItemsProps & { category: ChecklistCategory }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { icon, color, label } = CATEGORY_LOOKS[category];
  return (
    <Card style={{ gap: spacing.xs, paddingBottom: spacing.sm }}>
      <Row gap="sm">
        <Icon name={icon} size={18} color={color} />
        <Text variant="subheading" accessibilityRole="header" style={styles.category}>
          {t(label)}
        </Text>
      </Row>
      {items.map((item) => (
        <TaskRow key={item.id} item={item} onToggle={onToggle} />
      ))}
    </Card>
  );
}

/**
 * `satisfies` makes a new category a type error until it has its looks here, while `as const`
 * keeps each label a literal key for `t`.
 */
const CATEGORY_LOOKS = {
  appointment: { icon: 'calendar', color: '#5B8DEF', label: 'checklistFull.catAppointment' },
  test: { icon: 'flask', color: '#9B59B6', label: 'checklistFull.catTest' },
  preparation: { icon: 'construct', color: '#E67E22', label: 'checklistFull.catPreparation' },
  shopping: { icon: 'cart', color: '#2ECC71', label: 'checklistFull.catShopping' },
  education: { icon: 'book', color: '#3498DB', label: 'checklistFull.catEducation' },
} as const satisfies Record<ChecklistCategory, { icon: IconName; color: string; label: string }>;

function Placeholder() {
  return (
    <Stack gap="lg">
      <Skeleton width={200} height={24} />
      <Skeleton height={6} borderRadius={3} />
      {[1, 2, 3, 4, 5].map((row) => (
        <Skeleton key={row} height={44} />
      ))}
    </Stack>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  count: { fontWeight: '700' },
  trimester: { fontSize: 18, lineHeight: 24 },
  category: { flex: 1, fontSize: 14, lineHeight: 20 },
  list: { paddingVertical: 4 },
});
