import { useFeatureAvailability, usePreferences } from '@ambrel/api-client';
import { isFeatureEnabled, type FeatureKey } from '@ambrel/domain';

import { useLastTime } from '@/platform/lastTime';

/** Whether the service offers a feature. It does unless it says no. */
export function useFeatureAvailable(key: FeatureKey): boolean {
  return useFeatureAvailability().data?.[key] ?? true;
}

/** Whether a feature is on for this user: offered by the service and not switched off by her, as far as is known. */
export function useFeature(key: FeatureKey): boolean {
  const isAvailable = useFeatureAvailable(key);
  const { data: preferences } = usePreferences();
  const isOn = preferences && isAvailable && isFeatureEnabled({ key, ...preferences });
  return useLastTime(`feature ${key}`, isOn === undefined ? undefined : Number(isOn)) !== 0;
}
