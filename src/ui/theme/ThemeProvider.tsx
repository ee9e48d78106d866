import { ColorSchemePreference, ShapePreference } from '@ambrel/domain';
import { createContext, useContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';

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

/** Lets a component be rendered above the provider too, as the error screen of a failed start is. */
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
  /** Read once, when the provider is mounted. */
  initialPreferences?: Partial<ThemePreferences>;
  /** Receives the whole look and, apart from it, what has just been changed. */
  onPreferencesChange?: (preferences: ThemePreferences, change: Partial<ThemePreferences>) => void;
}

export function ThemeProvider({
  children,
  colorScheme = 'light',
  defaultTheme = DEFAULT_THEME,
  initialPreferences,
  onPreferencesChange,
}: ThemeProviderProps) {
  const { preferences, setters } = usePreferenceState({
    initial: {
      themeName: initialPreferences?.themeName ?? defaultTheme,
      colorSchemePreference: initialPreferences?.colorSchemePreference ?? ColorSchemePreference.SYSTEM,
      shape: initialPreferences?.shape ?? ShapePreference.SEMI,
    },
    onPreferencesChange,
  });
  const [availableThemes] = useState(getAvailableThemes);
  const { themeName, shape } = preferences;

  const theme = useMemo(
    () => resolveTheme({ definition: getThemeDefinition(themeName), colorScheme, shape }),
    [themeName, colorScheme, shape],
  );
  const value = useMemo(
    () => ({ ...preferences, ...setters, theme, colorScheme, availableThemes }),
    [preferences, setters, theme, colorScheme, availableThemes],
  );

  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

interface PreferenceStateOptions extends Pick<ThemeProviderProps, 'onPreferencesChange'> {
  initial: ThemePreferences;
}

/** The setters stay the same for good: nearly every component reads them along with the theme. */
function usePreferenceState({ initial, onPreferencesChange }: PreferenceStateOptions) {
  const [preferences, setPreferences] = useState(initial);
  const latest = useRef(preferences); // ahead of the state when one handler changes two things
  const onChange = useRef(onPreferencesChange);
  useEffect(() => {
    onChange.current = onPreferencesChange;
  }, [onPreferencesChange]);

  const setters = useMemo(() => {
    const change = (part: Partial<ThemePreferences>) => {
      latest.current = { ...latest.current, ...part };
      setPreferences(latest.current);
      onChange.current?.(latest.current, part);
    };
    const setThemeName = (name: string) => change({ themeName: name });
    return {
      setThemeName,
      setTheme: setThemeName,
      setColorSchemePreference: (preference: ColorSchemePreference) =>
        change({ colorSchemePreference: preference }),
      setShape: (shape: ShapePreference) => change({ shape }),
    };
  }, []);

  return { preferences, setters };
}
