import { useAiConsentStatus } from '@ambrel/api-client';

/** Whether she has agreed to the processing by AI. Not before the service has said so. */
export const useAiAvailable = (): boolean => useAiConsentStatus().data?.hasConsent === true;
