import { useAiConsentStatus } from '@ambrel/api-client';

/** Whether she has agreed to the processing by AI. Undefined while the service is being asked; a failure is a no. */
export function useAiAvailable(): boolean | undefined {
  const { data, isPlaceholderData } = useAiConsentStatus();
  return isPlaceholderData ? undefined : data?.hasConsent === true;
}
