import type { onboardingCompleteSchema } from '@ambrel/domain';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import type { z } from 'zod';

import { apiClient } from '../client';
import { currentUserQuery } from './account';
import { DAILY_LOGS_KEY } from './dailyLogs';
import { preferencesQuery } from './preferences';

export type OnboardingBody = z.input<typeof onboardingCompleteSchema>;

/** The service begins her history with these answers, so all that follows from it is fetched anew. */
export function useCompleteOnboarding() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (answers: OnboardingBody) =>
      void (await apiClient.post('/onboarding/complete', answers)),
    onSuccess: () => {
      void cache.refetchQueries({ queryKey: currentUserQuery.queryKey });
      void cache.refetchQueries({ queryKey: preferencesQuery.queryKey });
      void cache.refetchQueries({ queryKey: ['cycles'] });
      void cache.refetchQueries({ queryKey: ['predictions'] });
      void cache.refetchQueries({ queryKey: DAILY_LOGS_KEY });
      void cache.refetchQueries({ queryKey: ['gamification'] });
      void cache.invalidateQueries({ queryKey: ['contraception'] });
    },
  });
}
