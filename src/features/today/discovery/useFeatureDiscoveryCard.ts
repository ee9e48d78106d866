/*
 * Finds the first suggestion that is switched off, available and not closed on this device.
 * Preferences come from the service and the closed ones from plainStore, and no candidate is given
 * before both are there. Closing or enabling the candidate takes it out of the running, and the
 * next in order follows.
 */
import { useFeatureAvailability, usePreferences, useUpdatePreferences } from '@ambrel/api-client';
import { daysFrom, FeatureKey, formatDate, switchOn } from '@ambrel/domain';
import { useEffect, useState } from 'react';

import { plainStore } from '@/platform/plainStore';
import { useUser } from '@/session';
import { useToday } from '@/shell';
import { useSave } from '@/ui';

const DISMISSED = '@ambrel/feature-discovery-dismissed';
const ACCOUNT_AGE_DAYS = 3;

/** In the order in which they are offered. */
const SUGGESTIONS = [
  FeatureKey.INSIGHTS,
  FeatureKey.AI_CHAT,
  FeatureKey.ARTICLES,
  FeatureKey.GAMIFICATION,
  FeatureKey.ESOTERIC,
] as const;

export type Suggestion = (typeof SUGGESTIONS)[number];

export function useFeatureDiscoveryCard() {
  const isAccountOldEnough = useAccountAge() >= ACCOUNT_AGE_DAYS;
  const disabledFeatures = usePreferences().data?.disabledFeatures ?? [];
  const { data: availability } = useFeatureAvailability();
  const { mutateAsync: update } = useUpdatePreferences();
  const { save, isSaving } = useSave();
  const { dismissed, dismiss } = useDismissed();

  // Only an explicit false rules a feature out, so one with unknown availability is still offered.
  const isOffered = (feature: Suggestion) =>
    disabledFeatures.includes(feature) && availability?.[feature] !== false && !dismissed?.includes(feature);
  // Waiting for the stored list keeps a closed feature from showing briefly at the start.
  const candidate = (isAccountOldEnough && dismissed && SUGGESTIONS.find(isOffered)) || null;

  return {
    candidate,
    handleDismiss: () => candidate && dismiss(candidate),
    // Builds on the preferences handed to the updater, not on those of this render.
    handleEnable: () => candidate && save(() => update((newest) => switchOn({ ...newest, key: candidate }))),
    isSaving,
  };
}

function useAccountAge(): number {
  const today = useToday();
  const createdAt = useUser()?.createdAt;
  // Without a user the age is 0, which is too young for an offer.
  return createdAt ? daysFrom(formatDate(new Date(createdAt)), today) : 0;
}

/** What was closed stays closed on this device, whoever is signed in. Null until it has been read. */
function useDismissed() {
  const [dismissed, setDismissed] = useState<string[] | null>(null);

  useEffect(() => {
    void readDismissed().then(setDismissed);
  }, []);

  const dismiss = (feature: Suggestion) => {
    // There is no candidate before the list has been read, so this cannot overwrite an unread one.
    const all = [...(dismissed ?? []), feature];
    setDismissed(all);
    plainStore.set(DISMISSED, JSON.stringify(all)).catch(() => {});
  };
  return { dismissed, dismiss };
}

async function readDismissed(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await plainStore.get(DISMISSED)) || '[]');
    return Array.isArray(stored) ? stored.filter((entry) => typeof entry === 'string') : [];
  } catch {
    // An empty list rather than null, since null would hold back every offer.
    return [];
  }
}
