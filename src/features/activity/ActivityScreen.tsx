/*
 * Puts the streak, health, quests and achievements on one scrolling page. `useActivity` supplies
 * data for all but the health part, with one failure flag and one refetch: when the flag is set,
 * an error with a retry replaces the page, and otherwise each part shows its own loading state.
 * The health part gets no data from here and stands in its own error boundary. On a wide tablet
 * the parts below the streak form two columns.
 */
import { useRouter } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import {
  ErrorBoundary,
  ErrorRetry,
  ListGroup,
  ListRow,
  Place,
  ScreenContainer,
  Text,
  useIsWideTablet,
  useTheme,
} from '@/ui';
import { AchievementGallery } from './achievements/AchievementGallery';
import { HealthOverview } from './health/HealthOverview';
import { QuestList } from './quests/QuestList';
import { StreakIndicator } from './streak/StreakIndicator';
import { StreakSkeleton } from './streak/StreakSkeleton';
import { useActivity } from './useActivity';

/** Her streak, what is left for today, and what she has earned. A tab without a button: cards and notifications lead here. */
export function ActivityScreen() {
  const { theme } = useTheme();
  const { isMale } = useRole();
  const isWide = useIsWideTablet();
  const { progress, quests, achievements, hasFailed, refetch } = useActivity();

  // Kept apart from the loading flags, so the spinner of the pull gesture shows for a pull and not
  // for the first load or a retry.
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };

  // they stand above the quests
  const scrollView = useRef<ScrollView>(null);
  // Scrolls to the very top, not to the medications themselves. `useCallback` keeps the function
  // the same between renders, so the quest list doesn't get a new prop each time.
  const showMedications = useCallback(() => scrollView.current?.scrollTo({ y: 0, animated: true }), []);

  // Stands below the hooks, since React needs them called in the same order on each render.
  if (hasFailed) {
    return (
      <ScreenContainer width="cards">
        <Title />
        <ErrorRetry onRetry={() => void refetch()} />
      </ScreenContainer>
    );
  }

  // Shared by the page, the row and both columns, so the distances stay equal whether the parts
  // are stacked or side by side.
  const gap = { gap: theme.spacing.xl };
  // React Native skips a `false` in a style list, so on a narrow screen a column has only its gap.
  const column = [isWide && styles.half, gap];
  return (
    <ScreenContainer
      scrollViewRef={scrollView}
      onRefresh={() => void refresh()}
      refreshing={refreshing}
      width={isWide ? 'twoColumns' : 'cards'}
      style={gap}>
      <Title />
      <Place name="activity streak">
        {progress.isLoading ? (
          <StreakSkeleton />
        ) : (
          <StreakIndicator
            streak={progress.data?.streak ?? 0}
            bestStreak={progress.data?.bestStreak ?? 0}
            streakBonus={progress.data?.streakBonus ?? 0}
            freezesUsed={progress.data?.freezesUsed ?? 0}
            theme={theme}
          />
        )}
      </Place>
      <View style={[isWide && styles.columns, gap]}>
        <View style={column}>
          {!isMale && (
            <ErrorBoundary>
              <HealthOverview />
            </ErrorBoundary>
          )}
          <QuestList
            quests={quests.data ?? NONE}
            isLoading={quests.isLoading}
            onShowMedications={showMedications}
          />
        </View>
        <View style={column}>
          <AchievementGallery achievements={achievements.data ?? NONE} isLoading={achievements.isLoading} />
          <LeaderboardLink />
        </View>
      </View>
    </ScreenContainer>
  );
}

const NONE: never[] = []; // always the same one, so that nothing is sorted again

function Title() {
  const { t } = useI18nContext();
  return (
    <Text variant="heading" accessibilityRole="header">
      {t('tabs.activity')}
    </Text>
  );
}

function LeaderboardLink() {
  const { t } = useI18nContext();
  const router = useRouter();
  return (
    <ListGroup>
      <ListRow
        icon="trophy-outline"
        title={t('leaderboard.title')}
        onPress={() => router.push('/(app)/leaderboard')}
      />
    </ListGroup>
  );
}

/**
 * `flex-start` keeps the shorter column from stretching to the height of the longer one, and
 * `half` splits the width evenly.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start' },
  half: { flex: 1 },
});
