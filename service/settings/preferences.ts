import type { UserPreferences } from '@ambrel/api-client';
import {
  AppMode,
  ColorSchemePreference,
  detectLocale,
  type FeatureKey,
  isFeatureEnabled,
  resolveAppMode,
  ShapePreference,
  SIMPLE_DISABLED_FEATURES,
  ThemeName,
} from '@ambrel/domain';

import { own, type Call } from '../http';
import type { Service } from '../types';
import { table } from '../store';

const DEFAULTS: UserPreferences = {
  locale: 'en',
  timezone: 'Europe/London',
  firstDayOfWeek: 1,
  showOwnCalendar: false,
  quietHoursStart: null,
  quietHoursEnd: null,
  mutedTypes: [],
  mutedPushTypes: [],
  mutedEmailTypes: [],
  telegramEnabled: false,
  emailNotificationsEnabled: true,
  healthExportEnabled: false,
  themeName: ThemeName.PASTEL,
  colorScheme: ColorSchemePreference.SYSTEM,
  shape: ShapePreference.SEMI,
  appMode: AppMode.FULL,
  disabledFeatures: [],
  esotericAstrologyEnabled: false,
  esotericNumerologyEnabled: false,
  esotericBiorhythmsEnabled: false,
  esotericDiscoveryDismissed: false,
};

/** Only what she has changed. */
const preferences = table<Partial<UserPreferences>>('preferences');

export const preferencesOf = ({ store }: Service, owner: string): UserPreferences => ({
  ...DEFAULTS,
  ...store.rows(preferences, owner).get('current'),
});

/** Whether she has left a feature on. What it shows of her to others ends with it. */
export const usesFeature = (service: Service, owner: string, key: FeatureKey): boolean =>
  isFeatureEnabled({ key, disabledFeatures: preferencesOf(service, owner).disabledFeatures });

export function changePreferences({ store }: Service, owner: string, change: Partial<UserPreferences>): void {
  const rows = store.rows(preferences, owner);
  rows.put('current', { ...rows.get('current'), ...withMatchingMode(change) });
}

/** Her settings as the app gets them. Until she chooses a language, it is the one that her device asks in. */
export function ownPreferences(call: Call): UserPreferences {
  const [language = ''] = (call.req.header('Accept-Language') ?? '').split(/[,;]/);
  return {
    ...DEFAULTS,
    locale: detectLocale(language),
    ...own(call, preferences).get('current'),
    timezone: call.req.header('X-Timezone') ?? DEFAULTS.timezone,
  };
}

/** The app's mode and the list of switched-off features say the same thing, whichever of them was changed. */
function withMatchingMode(change: Partial<UserPreferences>): Partial<UserPreferences> {
  if (change.disabledFeatures) return { ...change, appMode: resolveAppMode(change) };
  if (change.appMode === AppMode.FULL) return { ...change, disabledFeatures: [] };
  if (change.appMode === AppMode.SIMPLE)
    return { ...change, disabledFeatures: [...SIMPLE_DISABLED_FEATURES] };
  return change;
}
