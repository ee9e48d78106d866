/*
 * Works out from her preferences whether the invitation shows, and handles its two buttons.
 * Interest only opens the profile and changes no preference, so the card stays until an extra is
 * on or she dismisses it.
 */
import { useDismissDiscovery, usePreferences } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useSave } from '@/ui';

export function useDiscoveryCard() {
  const router = useRouter();
  const { data: preferences } = usePreferences();
  const { mutateAsync: dismiss } = useDismissDiscovery();
  const { save, isSaving: isDismissing } = useSave();

  const usesExtras =
    preferences?.esotericAstrologyEnabled ||
    preferences?.esotericNumerologyEnabled ||
    preferences?.esotericBiorhythmsEnabled;

  return {
    shouldShow: !!preferences && !preferences.esotericDiscoveryDismissed && !usesExtras,
    handleInterested: () =>
      router.push({ pathname: '/(app)/(tabs)/profile', params: { scrollTo: 'personalization' } }),
    handleDismiss: () => save(() => dismiss()),
    isDismissing,
  };
}
