import type { UserPreferences } from '@ambrel/api-client';
import {
  AppMode,
  ColorSchemePreference,
  resolveAppMode,
  ShapePreference,
  SIMPLE_DISABLED_FEATURES,
  ThemeName,
} from '@ambrel/domain';

import type { Service } from '../service';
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

const preferences = table<UserPreferences>('preferences');

export const preferencesOf = ({ store }: Service, owner: string): UserPreferences =>
  store.rows(preferences, owner).get('current') ?? DEFAULTS;

export const changePreferences = (service: Service, owner: string, change: Partial<UserPreferences>) =>
  service.store
    .rows(preferences, owner)
    .put('current', { ...preferencesOf(service, owner), ...withMatchingMode(change) });

/** The app's mode and the list of switched-off features say the same thing, whichever of them was changed. */
function withMatchingMode(change: Partial<UserPreferences>): Partial<UserPreferences> {
  if (change.disabledFeatures) return { ...change, appMode: resolveAppMode(change) };
  if (change.appMode === AppMode.FULL) return { ...change, disabledFeatures: [] };
  if (change.appMode === AppMode.SIMPLE)
    return { ...change, disabledFeatures: [...SIMPLE_DISABLED_FEATURES] };
  return change;
}
