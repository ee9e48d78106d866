import {
  apiClient,
  useUpdatePreferences,
  withTimeoutFallback,
  type UserPreferences,
} from '@ambrel/api-client';
import { ColorSchemePreference, ShapePreference, ThemeName } from '@ambrel/domain';
import { useEffect, useRef, useState } from 'react';
import { useColorScheme } from 'react-native';

import { plainStore } from '@/platform/plainStore';
import { useAuthStore } from '@/session';
import type { ColorScheme, ThemePreferences } from '@/ui';

const STORAGE_KEY = '@ambrel/theme-prefs';
const LOAD_LIMIT_MS = 3000;

const DEFAULTS: ThemePreferences = {
  themeName: 'pastel',
  colorSchemePreference: ColorSchemePreference.SYSTEM,
  shape: ShapePreference.SEMI,
};

/**
 * Keeps the user's look on the device, where it is known before the first frame, and in step with her account: the
 * account's look is taken over once a run, unless she has changed it by then.
 */
export function useThemePersistence() {
  const [preferences, setPreferences] = useState(DEFAULTS);
  const held = useRef(preferences); // ahead of the state when two changes come at once
  const [isLoading, setIsLoading] = useState(true);
  const isSettled = useRef(false);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const { mutate: updatePreferences } = useUpdatePreferences();
  const systemScheme: ColorScheme = useColorScheme() === 'dark' ? 'dark' : 'light';

  const keep = (changed: ThemePreferences) => {
    held.current = changed;
    setPreferences(changed);
    save(changed);
  };

  useEffect(() => {
    void withTimeoutFallback({ promise: loadLocalPrefs(), ms: LOAD_LIMIT_MS, fallback: DEFAULTS }).then(
      (stored) => {
        held.current = stored;
        setPreferences(stored);
        setIsLoading(false);
      },
    );
  }, []);

  useEffect(() => {
    if (!isAuthenticated || isLoading || isSettled.current) return;

    void fetchAccountPrefs().then((fetched) => {
      if (!fetched || isSettled.current) return;
      isSettled.current = true;
      keep(fetched);
    });
  }, [isAuthenticated, isLoading]);

  const persistPreferences = (change: Partial<ThemePreferences>) => {
    isSettled.current = true;
    keep({ ...held.current, ...change });
    if (isAuthenticated) updatePreferences(toAccount(held.current));
  };

  return {
    resolvedColorScheme: resolveColorScheme({ preference: preferences.colorSchemePreference, systemScheme }),
    initialPreferences: preferences,
    persistPreferences,
    isLoading,
  };
}

interface SchemeChoice {
  preference?: ColorSchemePreference;
  systemScheme: ColorScheme;
}

export function resolveColorScheme({ preference, systemScheme }: SchemeChoice): ColorScheme {
  if (preference === ColorSchemePreference.LIGHT) return 'light';
  if (preference === ColorSchemePreference.DARK) return 'dark';
  return systemScheme;
}

async function loadLocalPrefs(): Promise<ThemePreferences> {
  const stored: unknown = JSON.parse((await plainStore.get(STORAGE_KEY)) || '{}');
  if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return DEFAULTS;

  const { themeName, ...rest } = { ...DEFAULTS, ...stored } as ThemePreferences;
  const isGone = !themeName || themeName === 'neon'; // a theme of earlier versions
  return { themeName: isGone ? DEFAULTS.themeName : themeName, ...rest, shape: ShapePreference.SEMI };
}

async function fetchAccountPrefs(): Promise<ThemePreferences | null> {
  try {
    const { data } = await apiClient.get<UserPreferences>('/preferences');
    return {
      themeName: data.themeName.toLowerCase(),
      colorSchemePreference: data.colorScheme,
      shape: ShapePreference.SEMI,
    };
  } catch {
    return null; // the device's look stays
  }
}

function toAccount({ themeName, colorSchemePreference, shape }: ThemePreferences) {
  const name = Object.values(ThemeName).find((value) => value === themeName.toUpperCase());
  return { ...(name && { themeName: name }), colorScheme: colorSchemePreference, shape };
}

function save(preferences: ThemePreferences): void {
  void plainStore.set(STORAGE_KEY, JSON.stringify(preferences)).catch(() => {});
}
