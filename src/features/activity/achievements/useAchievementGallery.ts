import type { Achievement } from '@ambrel/api-client';
import { useMemo, useState } from 'react';

/** How many stand there before she asks for all. */
const COLLAPSED_COUNT = 4;

interface AchievementGalleryModel {
  achievements: Achievement[];
  /** On a screen that has room for them. */
  alwaysShowAll?: boolean;
}

/** What she has earned comes first, the latest on top. */
export function useAchievementGallery({ achievements, alwaysShowAll = false }: AchievementGalleryModel) {
  const [isExpanded, setIsExpanded] = useState(false);
  const sorted = useMemo(
    () => [...achievements].sort((a, b) => unlockTime(b) - unlockTime(a) || 0), // of two locked ones neither is later
    [achievements],
  );
  const showAll = alwaysShowAll || isExpanded;
  return {
    displayedAchievements: showAll ? sorted : sorted.slice(0, COLLAPSED_COUNT),
    unlockedCount: achievements.filter(({ unlockedAt }) => unlockedAt).length,
    totalCount: achievements.length,
    showAll,
    hasMore: !alwaysShowAll && achievements.length > COLLAPSED_COUNT,
    handleToggleShowAll: () => setIsExpanded(!isExpanded),
  };
}

const unlockTime = ({ unlockedAt }: Achievement): number =>
  unlockedAt ? new Date(unlockedAt).getTime() : -Infinity;
