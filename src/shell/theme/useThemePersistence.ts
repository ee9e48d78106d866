import {
  usePreferences,
  useUpdatePreferences,
  withTimeoutFallback,
  type UserPreferences,
} from '@ambrel/api-client';
import { ColorSchemePreference, ShapePreference, ThemeName } from '@ambrel/domain';
import { useEffect, useRef, useState } from 'react';
import { useColorScheme } from 'react-native';

import { setPhoneLook } from '@/platform/phoneLook';
import { plainStore } from '@/platform/plainStore';
import { useAuthStore } from '@/session';
import { DEFAULT_LOOK, type ColorScheme, type ThemePreferences } from '@/ui';

const STORAGE_KEY = '@ambrel/theme-prefs';
const LOAD_LIMIT_MS = 3000;

/**
 * Holds the user's look, keeps it on the device, where it is known before the first frame, and in step with her account:
 * after each sign-in the account's look is taken over, unless she has changed it by then.
 */
export function useThemePersistence() {
  const [preferences, setPreferences] = useState(DEFAULT_LOOK);
  const held = useRef(preferences); // ahead of the state when two changes come at once
  const [isLoading, setIsLoading] = useState(true);
  const userId = useAuthStore((state) => state.userId);
  const settledFor = useRef<string>(null);
  const { data: account } = usePreferences({ enabled: userId !== null });
  const { mutate: updatePreferences } = useUpdatePreferences();
  const systemScheme: ColorScheme = useColorScheme() === 'dark' ? 'dark' : 'light';

  const hold = (look: ThemePreferences) => {
    held.current = look;
    setPreferences(look);
  };

  useEffect(() => {
    void withTimeoutFallback({ promise: loadLocalPrefs(), ms: LOAD_LIMIT_MS, fallback: DEFAULT_LOOK }).then(
      (stored) => {
        hold(stored);
        setIsLoading(false);
      },
    );
  }, []);

  const { colorSchemePreference: preference } = preferences;
  const resolvedColorScheme = resolveColorScheme({ preference, systemScheme });
  useEffect(() => {
    if (isLoading) return;
    setPhoneLook(resolveColorScheme({ preference, systemScheme: 'unspecified' }), resolvedColorScheme);
  }, [preference, resolvedColorScheme, isLoading]);

  useEffect(() => {
    if (!userId || !account || isLoading || settledFor.current === userId) return;
    settledFor.current = userId;
    const look = fromAccount(account);
    hold(look);
    save(look);
  }, [userId, account, isLoading]);

  const persistPreferences = (change: Partial<ThemePreferences>) => {
    settledFor.current = userId;
    hold({ ...held.current, ...change });
    save(held.current);
    if (userId) updatePreferences(toAccount(held.current));
  };

  return {
    resolvedColorScheme,
    preferences,
    persistPreferences,
    isLoading,
  };
}

interface SchemeChoice<System> {
  preference?: ColorSchemePreference;
  systemScheme: System;
}

export function resolveColorScheme<System>({
  preference,
  systemScheme,
}: SchemeChoice<System>): 'light' | 'dark' | System {
  if (preference === ColorSchemePreference.LIGHT) return 'light';
  if (preference === ColorSchemePreference.DARK) return 'dark';
  return systemScheme;
}

async function loadLocalPrefs(): Promise<ThemePreferences> {
  const stored: unknown = JSON.parse((await plainStore.get(STORAGE_KEY)) || '{}');
  if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return DEFAULT_LOOK;

  const { themeName, ...rest } = { ...DEFAULT_LOOK, ...stored } as ThemePreferences;
  const isGone = !themeName || themeName === 'neon'; // a theme of earlier versions
  return { themeName: isGone ? DEFAULT_LOOK.themeName : themeName, ...rest, shape: ShapePreference.SEMI };
}

const fromAccount = ({ themeName, colorScheme }: UserPreferences): ThemePreferences => ({
  themeName: themeName.toLowerCase(),
  colorSchemePreference: colorScheme,
  shape: ShapePreference.SEMI,
});

function toAccount({ themeName, colorSchemePreference, shape }: ThemePreferences) {
  const name = Object.values(ThemeName).find((value) => value === themeName.toUpperCase());
  return { ...(name && { themeName: name }), colorScheme: colorSchemePreference, shape };
}

function save(preferences: ThemePreferences): void {
  void plainStore.set(STORAGE_KEY, JSON.stringify(preferences)).catch(() => {});
}
