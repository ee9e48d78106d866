import type { onboardingCompleteSchema } from '@ambrel/domain';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { doOnce } from '../once';
import { read } from '../read';
import { needed } from '../records';
import { asUser } from './account';

export type OnboardingBody = z.input<typeof onboardingCompleteSchema>;

/** The service begins her history with these answers. */
export const useCompleteOnboarding = () =>
  useChange('onboarding', (answers: OnboardingBody) =>
    doOnce({
      send: () => apiClient.post('/onboarding/complete', answers),
      hasHappened: async () => (await read('/auth/me', needed(asUser))).onboardingCompletedAt !== null,
    }),
  );
