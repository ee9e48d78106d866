import type { FeatureKey, Platform } from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';

import { StaleTimes } from '../queryCache';
import { APP_CONFIG_KEY, FEATURES_KEY } from '../queryKeys';
import { read } from '../read';
import { flag, needed, oneOf, or, record, text, yesNo } from '../records';

/** What the service offers. A feature that is missing here is offered. */
export type FeatureAvailability = Partial<Record<FeatureKey, boolean | null>>;

const asFeatures = record<FeatureAvailability>({
  INSIGHTS: yesNo,
  AI_CHAT: yesNo,
  ARTICLES: yesNo,
  ESOTERIC: yesNo,
  GAMIFICATION: yesNo,
  PARTNERS: yesNo,
});

/** What the service returns for one version of the app on one platform. */
export interface AppConfig {
  /** Any other value asks for no update. */
  updateStatus: 'update_required' | 'update_recommended' | null;
  maintenanceMode: boolean;
  appStoreUrl: string;
  googlePlayUrl: string;
  ruStoreUrl: string;
  apkUrl: string;
  websiteUrl: string;
}

const asAppConfig = record<AppConfig>({
  updateStatus: oneOf(['update_required', 'update_recommended']),
  maintenanceMode: flag,
  appStoreUrl: or(text, ''),
  googlePlayUrl: or(text, ''),
  ruStoreUrl: or(text, ''),
  apkUrl: or(text, ''),
  websiteUrl: or(text, ''),
});

export interface AppVersion {
  platform: `${Platform}`;
  version: string;
}

export function useFeatureAvailability() {
  return useQuery({
    queryKey: FEATURES_KEY,
    queryFn: () => read('/app/features', or(asFeatures, {})),
    staleTime: StaleTimes.SEMI_STATIC,
  });
}

/** Keeps asking while the service is being maintained, so that she can write again soon after it is back. */
export function useVersionCheck({ platform, version }: AppVersion) {
  return useQuery({
    queryKey: [...APP_CONFIG_KEY, platform, version],
    queryFn: () => read('/app/config', needed(asAppConfig), { platform, version }),
    staleTime: StaleTimes.STATIC,
    refetchInterval: ({ state }) => (state.data?.maintenanceMode ? StaleTimes.REALTIME : false),
  });
}
