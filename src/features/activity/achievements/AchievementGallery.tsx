/*
 * Shows achievements as a wrapping grid of badges under a title with the count of unlocked ones.
 * useAchievementGallery sorts the list, cuts it when collapsed and holds whether it is expanded;
 * the component only chooses between placeholders, an empty message and the grid. The screen's
 * width decides both how wide a badge is and whether the whole list is shown from the start.
 */
import type { Achievement } from '@ambrel/api-client';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Row, Skeleton, SkeletonText, Text, useIsTablet, useIsWideTablet, useTheme } from '@/ui';
import { Section } from '../Section';
import { AchievementBadge } from './AchievementBadge';
import { useAchievementGallery } from './useAchievementGallery';

interface AchievementGalleryProps {
  achievements: Achievement[];
  isLoading: boolean;
}

/** The badges that she has earned, and those that wait for her. */
export function AchievementGallery({ achievements, isLoading }: AchievementGalleryProps) {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const alwaysShowAll = useIsWideTablet();
  // Two badges to a line on a tablet, one on a phone and one again on a wide tablet. useIsTablet
  // stands on the left of && so that the hook runs in every render.
  const width = useIsTablet() && !alwaysShowAll ? '50%' : '100%';
  // Stays above the early returns, or the number of hooks would change once loading ends.
  const gallery = useAchievementGallery({ achievements, alwaysShowAll });
  const { displayedAchievements, unlockedCount, totalCount, showAll, hasMore, handleToggleShowAll } = gallery;
  const title = t('gamification.achievements');

  if (isLoading)
    return (
      <Section title={title} detail={<Skeleton width={90} height={16} />}>
        <BadgePlaceholder />
        <BadgePlaceholder />
        <BadgePlaceholder />
      </Section>
    );
  // Asked only after isLoading, so that a list that is still on its way isn't called empty.
  if (totalCount === 0)
    return (
      <Section title={title}>
        <Text color="textSecondary" align="center">
          {t('me.achievements.empty')}
        </Text>
      </Section>
    );

  const total = String(totalCount);
  const count = t('me.achievements.unlocked', { count: String(unlockedCount), total });
  // Each cell pads itself by half the gap on every side, and the row's negative margin takes the
  // outer halves back. With a gap of 8, neighbours stand 4 + 4 apart and the outer badges still
  // line up with the title.
  const halfGap = theme.spacing.sm / 2;
  return (
    <Section title={title} detail={<Text variant="caption">{count}</Text>}>
      <Row wrap style={{ margin: -halfGap }}>
        {displayedAchievements.map(({ id, type, label, description, unlockedAt }, place) => (
          <View key={id || `achievement-${place}`} style={{ width, padding: halfGap }}>
            <AchievementBadge
              type={type}
              label={label}
              description={description}
              unlocked={!!unlockedAt}
              theme={theme}
            />
          </View>
        ))}
      </Row>
      {hasMore && (
        <Button
          variant="ghost"
          title={showAll ? t('me.achievements.showLess') : t('me.achievements.viewAll', { total })}
          onPress={handleToggleShowAll}
        />
      )}
    </Section>
  );
}

/**
 * Takes the rough shape of a badge: its square of 32 matches the width and line height of the
 * badge's icon.
 */
function BadgePlaceholder() {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Row
      gap="md"
      style={[
        styles.placeholder,
        {
          padding: spacing.md,
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.lg,
        },
      ]}>
      <Skeleton width={32} height={32} />
      <SkeletonText lines={2} style={styles.texts} />
    </Row>
  );
}

const styles = StyleSheet.create({
  placeholder: { borderWidth: 1 },
  texts: { flex: 1 },
});
