import { useAchievements, useGamificationProgress, useQuests } from '@ambrel/api-client';

/** What she has done today and so far. Anything that can't be had counts as a failure of the whole. */
export function useActivity() {
  const progress = useGamificationProgress();
  const quests = useQuests();
  const achievements = useAchievements();
  const queries = [progress, quests, achievements];
  return {
    progress: progress.data,
    quests: quests.data ?? NONE,
    achievements: achievements.data ?? NONE,
    isLoading: queries.some((query) => query.isLoading),
    hasError: queries.some((query) => query.isError),
    refetch: async () => void (await Promise.all(queries.map((query) => query.refetch()))),
  };
}

const NONE: never[] = []; // always the same one, so that nothing is sorted again
