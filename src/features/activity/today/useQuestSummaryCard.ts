/*
 * Joins two queries into the figures for one card. Missing data counts as 0, also after a failure,
 * so isLoading is what tells waiting from an empty day.
 */
import { useGamificationProgress, useQuests } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

export function useQuestSummaryCard() {
  const router = useRouter();
  const quests = useQuests();
  const progress = useGamificationProgress();
  return {
    completedCount: (quests.data ?? []).filter(({ completed }) => completed).length,
    totalCount: quests.data?.length ?? 0,
    streak: progress.data?.streak ?? 0,
    openActivity: () => router.navigate('/(app)/(tabs)/activity'),
    isLoading: quests.isLoading || progress.isLoading,
  };
}
