import {
  AppMode,
  ColorSchemePreference,
  FeatureKey,
  NotificationType,
  ShapePreference,
  SUPPORTED_LOCALES,
  ThemeName,
  type Locale,
} from '@ambrel/domain';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { refreshAfter, useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { StaleTimes } from '../queryCache';
import { PREFERENCES_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, flag, list, needed, number, oneOf, or, record, text } from '../records';

export interface UserPreferences {
  /** Null for a language that the app doesn't speak. */
  locale: Locale | null;
  /** As the service holds it; the app never changes it. */
  timezone: string;
  /** 0 when weeks start on Sunday, 1 on Monday. */
  firstDayOfWeek: number;
  /** A man's own calendar is shown beside his partners'. */
  showOwnCalendar: boolean;
  quietHoursStart: string | null;
  quietHoursEnd: string | null;
  mutedTypes: NotificationType[];
  mutedPushTypes: NotificationType[];
  mutedEmailTypes: NotificationType[];
  telegramEnabled: boolean;
  emailNotificationsEnabled: boolean;
  healthExportEnabled: boolean;
  themeName: ThemeName;
  colorScheme: ColorSchemePreference;
  shape: ShapePreference;
  appMode: AppMode;
  disabledFeatures: FeatureKey[];
  esotericAstrologyEnabled: boolean;
  esotericNumerologyEnabled: boolean;
  esotericBiorhythmsEnabled: boolean;
  esotericDiscoveryDismissed: boolean;
}

/** Lists are sent whole, so they keep what this version doesn't know. */
export const asPreferences = record<UserPreferences>({
  locale: oneOf(SUPPORTED_LOCALES),
  timezone: or(text, ''),
  firstDayOfWeek: or(number, 1),
  showOwnCalendar: flag,
  quietHoursStart: text,
  quietHoursEnd: text,
  mutedTypes: list(anyOf(NotificationType)),
  mutedPushTypes: list(anyOf(NotificationType)),
  mutedEmailTypes: list(anyOf(NotificationType)),
  telegramEnabled: flag,
  emailNotificationsEnabled: flag,
  healthExportEnabled: flag,
  themeName: or(oneOf(ThemeName), ThemeName.MINIMALIST),
  colorScheme: or(oneOf(ColorSchemePreference), ColorSchemePreference.SYSTEM),
  shape: or(oneOf(ShapePreference), ShapePreference.SEMI),
  appMode: or(oneOf(AppMode), AppMode.CUSTOM),
  disabledFeatures: list(anyOf(FeatureKey)),
  esotericAstrologyEnabled: flag,
  esotericNumerologyEnabled: flag,
  esotericBiorhythmsEnabled: flag,
  esotericDiscoveryDismissed: flag,
});

export type PreferencesChange = Partial<Omit<UserPreferences, 'timezone'>>;

/**
 * A list is sent whole. What changes about it follows from the newest one, or she would undo what she has just changed, here or
 * on another device.
 */
export type PreferencesUpdate = PreferencesChange | ((newest: UserPreferences) => PreferencesChange);

export const preferencesQuery = queryOptions({
  queryKey: PREFERENCES_KEY,
  queryFn: () => read('/preferences', needed(asPreferences)),
  staleTime: StaleTimes.SEMI_STATIC,
});

export const usePreferences = ({ enabled = true } = {}) => useQuery({ ...preferencesQuery, enabled });

/** Sends only what changes; the service answers with the whole record. */
export function useUpdatePreferences() {
  const cache = useQueryClient();
  return useChange(
    'savedPreferences',
    (update: PreferencesUpdate) =>
      // in turn, so that her last choice is the one that stays
      inTurn('preferences', async (before?: UserPreferences | null) => {
        const change =
          typeof update === 'function'
            ? update(before ?? (await cache.fetchQuery({ ...preferencesQuery, staleTime: 0, retry: false })))
            : update;
        return asPreferences((await apiClient.patch('/preferences', change)).data);
      }),
    {
      write(_cache, preferences) {
        if (!preferences) return;
        const before = cache.getQueryData(preferencesQuery.queryKey);
        cache.setQueryData(preferencesQuery.queryKey, preferences);
        if (String(before?.mutedTypes) !== String(preferences.mutedTypes)) refreshAfter(cache, 'mutedTypes');
      },
    },
  );
}
