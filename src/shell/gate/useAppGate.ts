import { refuseWrites, useVersionCheck, type AppConfig } from '@ambrel/api-client';
import { pickStoreUrl } from '@ambrel/domain';
import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { device } from '@/platform/device';
import { getInstallSource } from './installSource';
import { useUpdateDismissal } from './useUpdateDismissal';

export interface AppGateState {
  updateStatus: AppConfig['updateStatus'];
  /** Where she gets the update. */
  storeUrl: string | null;
  isRequired: boolean;
  isRecommended: boolean;
  maintenanceMode: boolean;
  /** She has put the recommended update off. */
  recommendedDismissed: boolean;
  dismissRecommended: () => void;
}

/** What the service asks of this build: whether to update it, and whether to wait with changes. */
export function useAppGate(): AppGateState {
  const { data: config } = useVersionCheck({ platform: 'android', version: device.appVersion });
  const [source] = useState(getInstallSource);
  const dismissal = useUpdateDismissal();

  const updateStatus = config?.updateStatus ?? null;
  const maintenanceMode = config?.maintenanceMode ?? false;
  useMaintenanceWatch(maintenanceMode);

  return {
    updateStatus,
    storeUrl: config ? pickStoreUrl({ dto: config, source }) : null,
    isRequired: updateStatus === 'update_required',
    isRecommended: updateStatus === 'update_recommended',
    maintenanceMode,
    ...dismissal,
  };
}

/** What she saves during maintenance would be lost on the way, so it fails at once and her screen can say so. */
function useMaintenanceWatch(maintenanceMode: boolean): void {
  const { t } = useI18nContext();

  useEffect(() => {
    if (!maintenanceMode) return;
    refuseWrites(t('maintenance.banner'));
    return () => refuseWrites(null);
  }, [maintenanceMode, t]);
}
