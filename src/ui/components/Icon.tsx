import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';

/** A glyph of the app's icon set. */
export type IconName = ComponentProps<typeof Ionicons>['name'];

interface IconProps {
  name: IconName;
  size: number;
  /** Becomes deeper where it would be too pale to be seen. */
  color: string;
}

/** An icon that says something by its colour, on a card or on a tint. */
export function Icon({ color, ...glyph }: IconProps) {
  const { colors } = useTheme().theme;
  return <Ionicons {...glyph} color={legibleColor(color, colors)} />;
}
