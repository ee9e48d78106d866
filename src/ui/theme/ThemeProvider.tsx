import { ColorSchemePreference, ShapePreference } from '@ambrel/domain';
import { createContext, useCallback, useContext, useMemo, useState, type ReactNode } from 'react';

import { getAvailableThemes, getTheme, getThemeDefinition } from './registry';
import { resolveTheme } from './resolveTheme';
import type { ColorScheme, Theme } from './types';

const DEFAULT_THEME = 'pastel';

/** How the app shall look, as the user chose it. */
export interface ThemePreferences {
  themeName: string;
  colorSchemePreference: ColorSchemePreference;
  shape: ShapePreference;
}

export interface ThemeContextValue extends ThemePreferences {
  theme: Theme;
  colorScheme: ColorScheme;
  setTheme: (name: string) => void;
  setThemeName: (name: string) => void;
  setColorSchemePreference: (preference: ColorSchemePreference) => void;
  setShape: (shape: ShapePreference) => void;
  availableThemes: string[];
}

const nothing = () => {};

/** Lets a component be drawn above the provider too, as the error screen of a failed start is. */
const OUTSIDE_PROVIDER: ThemeContextValue = {
  theme: getTheme(DEFAULT_THEME),
  themeName: DEFAULT_THEME,
  colorScheme: 'light',
  colorSchemePreference: ColorSchemePreference.SYSTEM,
  shape: ShapePreference.SEMI,
  setTheme: nothing,
  setThemeName: nothing,
  setColorSchemePreference: nothing,
  setShape: nothing,
  availableThemes: [],
};

const ThemeContext = createContext(OUTSIDE_PROVIDER);

export const useTheme = (): ThemeContextValue => useContext(ThemeContext);

interface ThemeProviderProps {
  children: ReactNode;
  colorScheme?: ColorScheme;
  defaultTheme?: string;
  initialPreferences?: Partial<ThemePreferences>;
  onPreferencesChange?: (preferences: ThemePreferences) => void;
}

export function ThemeProvider({
  children,
  colorScheme = 'light',
  defaultTheme = DEFAULT_THEME,
  initialPreferences,
  onPreferencesChange,
}: ThemeProviderProps) {
  const [preferences, setPreferences] = useState<ThemePreferences>({
    themeName: initialPreferences?.themeName ?? defaultTheme,
    colorSchemePreference: initialPreferences?.colorSchemePreference ?? ColorSchemePreference.SYSTEM,
    shape: initialPreferences?.shape ?? ShapePreference.SEMI,
  });
  const [availableThemes] = useState(getAvailableThemes);
  const { themeName, shape } = preferences;

  const change = useCallback(
    (part: Partial<ThemePreferences>) => {
      const changed = { ...preferences, ...part };
      setPreferences(changed);
      onPreferencesChange?.(changed);
    },
    [preferences, onPreferencesChange],
  );

  const theme = useMemo(
    () => resolveTheme({ definition: getThemeDefinition(themeName), colorScheme, shape }),
    [themeName, colorScheme, shape],
  );

  const value = useMemo<ThemeContextValue>(() => {
    const setThemeName = (name: string) => change({ themeName: name });
    return {
      ...preferences,
      theme,
      colorScheme,
      setThemeName,
      setTheme: setThemeName,
      setColorSchemePreference: (preference) => change({ colorSchemePreference: preference }),
      setShape: (newShape) => change({ shape: newShape }),
      availableThemes,
    };
  }, [preferences, theme, colorScheme, change, availableThemes]);

  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}
