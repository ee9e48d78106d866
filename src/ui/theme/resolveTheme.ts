import { ShapePreference } from '@ambrel/domain';

import type { Radii, Theme, ThemeResolution } from './types';

/** Under SHARP nothing is round, pills and circles included. */
export const SHAPE_OVERRIDES: Record<ShapePreference, Radii> = {
  [ShapePreference.SHARP]: { sm: 0, md: 0, lg: 0, full: 0 },
  [ShapePreference.SEMI]: { sm: 4, md: 8, lg: 12, full: 9999 },
  [ShapePreference.ROUNDED]: { sm: 8, md: 16, lg: 24, full: 9999 },
};

export function resolveTheme({ definition, colorScheme, shape }: ThemeResolution): Theme {
  const { name, typography, spacing, personality, light, dark } = definition;
  return {
    name,
    typography,
    spacing,
    personality,
    colors: { ...(colorScheme === 'dark' ? dark : light) },
    borderRadius: shape ? SHAPE_OVERRIDES[shape] : definition.borderRadius,
  };
}
