import { ColorSchemePreference, ShapePreference } from '@ambrel/domain';
import { createContext, useContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';

import { getAvailableThemes, getTheme, getThemeDefinition } from './registry';
import { resolveTheme } from './resolveTheme';
import type { ColorScheme, Theme } from './types';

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

/** For who has chosen nothing yet. */
export const DEFAULT_LOOK: ThemePreferences = {
  themeName: 'pastel',
  colorSchemePreference: ColorSchemePreference.SYSTEM,
  shape: ShapePreference.SEMI,
};

const nothing = () => {};

/** Lets a component be rendered above the provider too, as the error screen of a failed start is. */
const OUTSIDE_PROVIDER: ThemeContextValue = {
  ...DEFAULT_LOOK,
  theme: getTheme(DEFAULT_LOOK.themeName),
  colorScheme: 'light',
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
  /** Held by whoever mounts the provider, and by nobody else. */
  preferences?: ThemePreferences;
  /** Receives what has been changed. */
  onPreferencesChange?: (change: Partial<ThemePreferences>) => void;
}

export function ThemeProvider({
  children,
  colorScheme = 'light',
  preferences = DEFAULT_LOOK,
  onPreferencesChange = nothing,
}: ThemeProviderProps) {
  const setters = useSetters(onPreferencesChange);
  const [availableThemes] = useState(getAvailableThemes);
  const { themeName, colorSchemePreference, shape } = preferences;

  const theme = useMemo(
    () => resolveTheme({ definition: getThemeDefinition(themeName), colorScheme, shape }),
    [themeName, colorScheme, shape],
  );
  const value = useMemo(
    () => ({ ...setters, themeName, colorSchemePreference, shape, theme, colorScheme, availableThemes }),
    [setters, themeName, colorSchemePreference, shape, theme, colorScheme, availableThemes],
  );

  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

/** They stay the same for good: nearly every component reads them along with the theme. */
function useSetters(onPreferencesChange: (change: Partial<ThemePreferences>) => void) {
  const report = useRef(onPreferencesChange);
  useEffect(() => {
    report.current = onPreferencesChange;
  }, [onPreferencesChange]);

  return useMemo(() => {
    const setThemeName = (themeName: string) => report.current({ themeName });
    return {
      setThemeName,
      setTheme: setThemeName,
      setColorSchemePreference: (colorSchemePreference: ColorSchemePreference) =>
        report.current({ colorSchemePreference }),
      setShape: (shape: ShapePreference) => report.current({ shape }),
    };
  }, []);
}
