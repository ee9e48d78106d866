import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';

/** A glyph of the app's icon set. */
export type IconName = ComponentProps<typeof Ionicons>['name'];

interface IconProps extends Pick<ComponentProps<typeof Ionicons>, 'style'> {
  name: IconName;
  size: number;
  color: string;
}

/** An icon in just this colour, on a fill or in a button. To a screen reader it would be a stop without a name. */
export const Glyph = (props: IconProps) => <Ionicons aria-hidden {...props} />;

/** An icon that says something by its colour, on a card or on a tint. It becomes deeper where it would be too pale. */
export function Icon({ color, ...glyph }: IconProps) {
  const { colors } = useTheme().theme;
  return <Glyph {...glyph} color={legibleColor(color, colors)} />;
}
