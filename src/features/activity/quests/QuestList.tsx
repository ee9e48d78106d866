/*
 * Shows the day's quests as one group of rows, with finished and total counts beside the title.
 * useQuestList gives the order and the counts, and each QuestRow looks after its own progress and
 * actions. The way to the medications is only handed through to the rows, since it belongs to the
 * screen around them.
 */
import type { Quest } from '@ambrel/api-client';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ListGroup, Row, Skeleton, Stack, Text, useTheme } from '@/ui';
import { Section } from '../Section';
import { QuestRow } from './QuestRow';
import { useQuestList } from './useQuestList';

interface QuestListProps {
  quests: Quest[];
  isLoading: boolean;
  /** Brings the medications of the same screen into view. */
  onShowMedications: () => void;
}

/**
 * So many placeholders stand in while the real number isn't known.
 */
const USUAL_COUNT = 5;

/** What there is to do today, in small steps. */
export function QuestList({ quests, isLoading, onShowMedications }: QuestListProps) {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  // Runs while loading too, as hooks can't come after the early returns.
  const { sortedQuests, completedCount, totalCount } = useQuestList(quests);
  const title = t('gamification.quests');

  if (isLoading)
    return (
      <Section title={title}>
        <ListGroup>
          {Array.from({ length: USUAL_COUNT }, (_none, place) => (
            <QuestPlaceholder key={place} />
          ))}
        </ListGroup>
      </Section>
    );
  // Follows the check for loading, or an unanswered request would read as a day without quests.
  if (totalCount === 0)
    return (
      <Section title={title}>
        <Text color="textSecondary" align="center">
          {t('me.quests.empty')}
        </Text>
      </Section>
    );
  return (
    <Section title={title} detail={<Text variant="caption">{`${completedCount}/${totalCount}`}</Text>}>
      <ListGroup>
        {sortedQuests.map((quest) => (
          <QuestRow key={quest.id} quest={quest} theme={theme} onShowMedications={onShowMedications} />
        ))}
      </ListGroup>
    </Section>
  );
}

/**
 * Keeps the measures of QuestRow, with its icon of 28, its track of 4 and the same padding, so
 * that little moves when the quests arrive.
 */
function QuestPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Row gap="md" style={{ paddingHorizontal: spacing.lg, paddingVertical: spacing.md }}>
      <Skeleton width={28} height={28} />
      <Stack gap={6} style={styles.texts}>
        <Skeleton width="50%" height={18} />
        <Skeleton width="20%" height={14} />
        <Skeleton height={4} />
      </Stack>
    </Row>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
});
