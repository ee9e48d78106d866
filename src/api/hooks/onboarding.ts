import {
  AppMode,
  FeatureKey,
  SIMPLE_DISABLED_FEATURES,
  switchOn,
  type onboardingCompleteSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { doOnce } from '../once';
import { read } from '../read';
import { needed } from '../records';
import { asUser } from './account';
import { readLinks } from './partners';
import { useUpdatePreferences } from './preferences';

export type OnboardingBody = z.input<typeof onboardingCompleteSchema>;

const SIMPLE_WITH_PARTNERS = switchOn({
  key: FeatureKey.PARTNERS,
  disabledFeatures: SIMPLE_DISABLED_FEATURES,
});

/**
 * The service begins her history with these answers. "Simple" is chosen before she looks, and switches partners off, but who has
 * a link by now has agreed to share: then it leaves them on. That is saved first, so that no failure can keep it from her.
 */
export function useCompleteOnboarding() {
  const { mutateAsync: update } = useUpdatePreferences();
  return useChange('onboarding', async (answers: OnboardingBody) => {
    const keepsPartners = answers.appMode === AppMode.SIMPLE && (await isLinked());
    if (keepsPartners) await update(SIMPLE_WITH_PARTNERS);
    const { appMode } = keepsPartners ? SIMPLE_WITH_PARTNERS : answers;
    await doOnce({
      send: () => apiClient.post('/onboarding/complete', { ...answers, appMode }),
      hasHappened: async () => (await read('/auth/me', needed(asUser))).onboardingCompletedAt !== null,
    });
  });
}

/** When it can't be known, she is taken to be: without a link, partners that are on show nothing to anyone. */
const isLinked = () =>
  readLinks().then(
    (links) => links.length > 0,
    () => true,
  );
