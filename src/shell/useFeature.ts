import { useFeatureAvailability, usePreferences } from '@ambrel/api-client';
import { isFeatureEnabled, type FeatureKey } from '@ambrel/domain';

/** Whether the service offers a feature. It does unless it says no. */
export function useFeatureAvailable(key: FeatureKey): boolean {
  return useFeatureAvailability().data?.[key] ?? true;
}

/** Whether a feature is on for this user: offered by the service and not switched off by her. */
export function useFeature(key: FeatureKey): boolean {
  const isAvailable = useFeatureAvailable(key);
  const disabledFeatures = usePreferences().data?.disabledFeatures;
  return isAvailable && isFeatureEnabled({ key, disabledFeatures });
}
