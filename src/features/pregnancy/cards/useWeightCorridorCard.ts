/*
 * Passes on the weight corridor with a way to its screen; `corridor` may be undefined.
 */
import { useWeightCorridor } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

export function useWeightCorridorCard() {
  const router = useRouter();
  const { data: corridor, isLoading } = useWeightCorridor();
  return { corridor, openCorridor: () => router.push('/(app)/weight-corridor'), isLoading };
}
