/*
 * Lays out the leaderboard: a choice of period, her own rank, and the ranked entries, with an eye
 * in the header that switches whether she takes part. All state and requests live in
 * useLeaderboardScreen; a new period goes to its setPeriod and comes back as other entries.
 * Whether she takes part has three values here, as undefined means that it isn't known yet.
 */
import type { LeaderboardPeriod } from '@ambrel/api-client';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  EmptyState,
  ErrorRetry,
  IconButton,
  Notice,
  ScreenContainer,
  ScreenHeader,
  SegmentedChoice,
  Skeleton,
  Stack,
  Text,
  useTheme,
} from '@/ui';
import { LeaderboardRow, RowPlaceholder } from './LeaderboardRow';
import { useLeaderboardScreen } from './useLeaderboardScreen';

/**
 * The height of the placeholder for OwnRank. It has to follow when that box's padding or text
 * sizes change, or the list will jump once the rank arrives.
 */
const OWN_RANK_HEIGHT = 77;
/**
 * In the order of the segments. Each value also ends the key of its label, as in
 * "leaderboard.weekly".
 */
const LEADERBOARD_PERIODS: readonly LeaderboardPeriod[] = ['weekly', 'monthly', 'alltime'];

/** Who has earned the most, among those who chose to be seen. */
export function LeaderboardScreen() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { period, setPeriod, entries, isRanked, ownRank, ...model } = useLeaderboardScreen();
  const { isLoading, hasFailed, refetch, isOptedIn, toggleOptIn } = model;

  // A failed ranking takes the whole screen, with neither the eye nor the choice of period.
  if (hasFailed) {
    return (
      <ScreenContainer header={<ScreenHeader title={t('leaderboard.title')} />}>
        <ErrorRetry onRetry={refetch} />
      </ScreenContainer>
    );
  }

  // While it isn't known what it shows, a press that is meant to show her would hide her.
  const eye = isOptedIn !== undefined && (
    <IconButton
      icon={isOptedIn ? 'eye' : 'eye-off'}
      color={isOptedIn ? colors.primary : colors.textSecondary}
      accessibilityLabel={t('a11y.toggleLeaderboard')}
      onPress={toggleOptIn}
    />
  );
  // The notice asks for false itself, so it doesn't flash up while the answer is undefined. Space
  // for her rank is held only if she was ranked the last time, and the empty message waits until
  // loading is over.
  return (
    <ScreenContainer
      header={<ScreenHeader title={t('leaderboard.title')} action={eye} />}
      style={{ gap: spacing.md }}>
      <SegmentedChoice
        options={LEADERBOARD_PERIODS.map((value) => ({ value, label: t(`leaderboard.${value}`) }))}
        value={period}
        onChange={setPeriod}
      />
      {isOptedIn === false && <Notice icon="eye-off" text={t('leaderboard.optInNotice')} />}
      {isLoading && isRanked && <Skeleton height={OWN_RANK_HEIGHT} borderRadius={borderRadius.lg} />}
      {ownRank !== null && <OwnRank rank={ownRank} />}
      {!isLoading && entries.length === 0 && (
        <EmptyState icon="trophy-outline" title={t('leaderboard.empty')} />
      )}
      <Stack gap="sm">
        {isLoading
          ? Array.from({ length: 5 }, (_, place) => <RowPlaceholder key={place} />)
          : entries.map((entry) => <LeaderboardRow key={entry.userId} entry={entry} />)}
      </Stack>
    </ScreenContainer>
  );
}

/**
 * As the box is drawn only for a rank that isn't null, it needs no case for none. The "15" is a
 * hexadecimal alpha, 21 of 255 or about 8%, and again needs a #RRGGBB colour.
 */
function OwnRank({ rank }: { rank: number }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <View
      style={[
        styles.ownRank,
        {
          padding: spacing.md,
          borderColor: colors.primary,
          borderRadius: borderRadius.lg,
          backgroundColor: `${colors.primary}15`,
        },
      ]}>
      <Text variant="caption">{t('leaderboard.yourRank')}</Text>
      <Text variant="heading" color="primary">{`#${rank}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ ownRank: { alignItems: 'center', borderWidth: 1 } });
