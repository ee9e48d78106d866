import { useDismissDiscovery, usePreferences } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

export function useDiscoveryCard() {
  const router = useRouter();
  const { data: preferences } = usePreferences();
  const { mutate, isPending } = useDismissDiscovery();

  const usesExtras =
    preferences?.esotericAstrologyEnabled ||
    preferences?.esotericNumerologyEnabled ||
    preferences?.esotericBiorhythmsEnabled;

  return {
    shouldShow: !!preferences && !preferences.esotericDiscoveryDismissed && !usesExtras,
    handleInterested: () =>
      router.push({ pathname: '/(app)/(tabs)/profile', params: { scrollTo: 'personalization' } }),
    handleDismiss: () => mutate(),
    isDismissing: isPending,
  };
}
