import type { onboardingCompleteSchema } from '@ambrel/domain';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';

export type OnboardingBody = z.input<typeof onboardingCompleteSchema>;

/** The service begins her history with these answers. */
export const useCompleteOnboarding = () =>
  useChange(
    'onboarding',
    async (answers: OnboardingBody) => void (await apiClient.post('/onboarding/complete', answers)),
  );
