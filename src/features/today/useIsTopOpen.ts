import { useCurrentPrediction, useIsGathering, usePartners } from '@ambrel/api-client';

import { usePeriodReturn } from './cycle/useReturnToCycleCard';
import type { TodayFeatures } from './useTodayFeatures';
import type { useTodayContent } from './useTodayContent';

/** No period is due before. */
const EARLIEST_DUE_DAY = 19;

type Content = Pick<
  ReturnType<typeof useTodayContent>,
  'isMale' | 'isPostpartum' | 'isFemaleNotPregnant' | 'dayOfCycle'
>;

/** Whether it is still open what stands on top of the column: a question about her period, or the women he follows. */
export function useIsTopOpen(content: Content, features: TodayFeatures): boolean {
  const { isMale, isPostpartum, isFemaleNotPregnant, dayOfCycle } = content;
  const mayBeDue = isFemaleNotPregnant && (dayOfCycle ?? EARLIEST_DUE_DAY) >= EARLIEST_DUE_DAY;
  return useIsGathering([
    useCurrentPrediction({ enabled: mayBeDue }),
    ...usePeriodReturn({ enabled: isPostpartum }),
    usePartners({ enabled: isMale && features.PARTNERS }),
  ]);
}
