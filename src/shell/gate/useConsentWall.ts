import { useAcceptConsent, useConsentStatus } from '@ambrel/api-client';

import { useSnackbar } from '@/ui';

export function useConsentWall() {
  const { data: status, isLoading } = useConsentStatus();
  const { mutate: accept, isPending: isAccepting, error: acceptError } = useAcceptConsent();
  const { show } = useSnackbar();

  const handleAccept = () =>
    accept(undefined, { onError: () => show({ type: 'error', message: 'Failed to accept consent' }) });

  return {
    /** Only when the service says so: without its answer the app stays usable. */
    needsConsent: status?.hasConsent === false,
    isLoading,
    isAccepting,
    acceptError,
    policyVersion: status?.currentVersion ?? null,
    handleAccept,
  };
}
