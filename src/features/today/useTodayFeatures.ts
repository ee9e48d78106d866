import { FeatureKey } from '@ambrel/domain';

import { useFeature } from '@/shell';

/** The switches that decide over cards. */
export const useTodayFeatures = () => ({
  INSIGHTS: useFeature(FeatureKey.INSIGHTS),
  ESOTERIC: useFeature(FeatureKey.ESOTERIC),
  GAMIFICATION: useFeature(FeatureKey.GAMIFICATION),
  PARTNERS: useFeature(FeatureKey.PARTNERS),
  ARTICLES: useFeature(FeatureKey.ARTICLES),
});

export type TodayFeatures = ReturnType<typeof useTodayFeatures>;
