import {
  useAchievements,
  useActiveContraceptionMethod,
  useActiveMedications,
  useGamificationProgress,
  useIsGathering,
  useQuests,
} from '@ambrel/api-client';

import { useRole } from '@/session';

/** What she has done today and so far. Anything that can't be had counts as a failure of the whole. */
export function useActivity() {
  const progress = useGamificationProgress();
  const quests = useQuests();
  const achievements = useAchievements();
  const queries = [progress, quests, achievements];

  // What she takes stands above the quests, and loads by itself.
  const options = { enabled: !useRole().isMale };
  const health = [useActiveContraceptionMethod(options), useActiveMedications(options)];
  return {
    progress: progress.data,
    quests: quests.data ?? NONE,
    achievements: achievements.data ?? NONE,
    isGathering: useIsGathering([...queries, ...health]),
    isLoading: queries.some((query) => query.isLoading),
    hasError: queries.some((query) => query.isError),
    refetch: async () => void (await Promise.all(queries.map((query) => query.refetch()))),
  };
}

const NONE: never[] = []; // always the same one, so that nothing is sorted again
