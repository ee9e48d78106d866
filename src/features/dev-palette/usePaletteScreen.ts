import { ColorSchemePreference, ShapePreference } from '@ambrel/domain';
import { useState } from 'react';

import { useTheme } from '@/ui';

export const THEME_NAMES = ['minimalist', 'pastel', 'floral'];
export const COLOR_SCHEMES = [ColorSchemePreference.LIGHT, ColorSchemePreference.DARK];
export const SHAPES = [ShapePreference.SHARP, ShapePreference.SEMI, ShapePreference.ROUNDED];

const ALL_SECTIONS = { colors: true, typography: true, spacing: true, components: true };
export type Section = keyof typeof ALL_SECTIONS;

export function usePaletteScreen() {
  const { themeName, shape, colorScheme, setThemeName, setColorSchemePreference, setShape } = useTheme();
  const [sections, setSections] = useState(ALL_SECTIONS);

  return {
    themeName,
    shape,
    colorScheme,
    sections,
    toggleSection: (section: Section) => setSections({ ...sections, [section]: !sections[section] }),
    // Changes of her real preferences, kept like those of the settings.
    selectTheme: setThemeName,
    selectColorScheme: setColorSchemePreference,
    selectShape: setShape,
  };
}
