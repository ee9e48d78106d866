import { useAchievements, useGamificationProgress, useQuests } from '@ambrel/api-client';

/** What she has done today and so far. Anything that can't be had counts as a failure of the whole. */
export function useActivity() {
  const progress = useGamificationProgress();
  const quests = useQuests();
  const achievements = useAchievements();
  const queries = [progress, quests, achievements];
  return {
    progress,
    quests,
    achievements,
    hasFailed: queries.some((query) => query.isError) && !queries.some((query) => query.isLoading),
    refetch: async () => void (await Promise.all(queries.map((query) => query.refetch()))),
  };
}
