import type { ColorSchemePreference, ThemeName } from '@ambrel/domain';

import { useTheme } from '@/ui';
import { usePreferenceSave } from '../usePreferenceSave';

/**
 * The look changes at once, and whoever holds it saves it quietly with the rest of the look. The change is sent from
 * here as well, so that a failure is told: the new look stays on this phone alone.
 */
export function useAppearanceSection() {
  const { themeName, colorSchemePreference, setThemeName, setColorSchemePreference } = useTheme();
  const { save } = usePreferenceSave();

  return {
    currentTheme: themeName,
    currentColorScheme: colorSchemePreference,
    handleThemeChange: (name: ThemeName) => {
      setThemeName(name.toLowerCase());
      void save({ themeName: name });
    },
    handleColorSchemeChange: (colorScheme: ColorSchemePreference) => {
      setColorSchemePreference(colorScheme);
      void save({ colorScheme });
    },
  };
}
