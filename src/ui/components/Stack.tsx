import { View, type ViewProps, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';

interface StackProps extends ViewProps {
  /** The room between two children: a step of the theme, or a number where no step will do. */
  gap?: keyof Theme['spacing'] | number;
}

/** One below the other. */
export function Stack({ gap, style, ...rest }: StackProps) {
  return <View {...rest} style={[{ gap: useGap(gap) }, style]} />;
}

interface RowProps extends StackProps {
  align?: ViewStyle['alignItems'];
  justify?: ViewStyle['justifyContent'];
  wrap?: boolean;
}

/** Side by side: in the middle of the row, or as high as their line where they wrap. */
export function Row({ gap, wrap, align = wrap ? 'stretch' : 'center', justify, style, ...rest }: RowProps) {
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: align,
    justifyContent: justify,
    flexWrap: wrap ? 'wrap' : undefined,
    gap: useGap(gap),
  };
  return <View {...rest} style={[row, style]} />;
}

function useGap(gap: StackProps['gap']): number | undefined {
  const { spacing } = useTheme().theme;
  return typeof gap === 'string' ? spacing[gap] : gap;
}
