import { useAcceptConsent, useConsentStatus } from '@ambrel/api-client';
import { useEffect } from 'react';

import { crashReporter } from '@/platform/crashReporter';
import { useSave } from '@/ui';
import { useAppGateContext } from './AppGateProvider';

export function useConsentWall() {
  const { data: status, isLoading } = useConsentStatus();
  const { mutateAsync: accept } = useAcceptConsent();
  const { save, isSaving: isAccepting } = useSave();
  const { maintenanceMode } = useAppGateContext();

  const hasConsent = status?.hasConsent;
  useEffect(() => {
    if (hasConsent != null) crashReporter.allowReports(hasConsent);
  }, [hasConsent]);

  const handleAccept = () => save(() => accept(), { failure: 'Failed to accept consent' });

  return {
    /**
     * Only when the service says so: without its answer the app stays usable. During maintenance it can't take her
     * acceptance, nor anything new about her, so she may read until it can.
     */
    needsConsent: status?.hasConsent === false && !maintenanceMode,
    isLoading,
    isAccepting,
    policyVersion: status?.currentVersion ?? null,
    handleAccept,
  };
}
