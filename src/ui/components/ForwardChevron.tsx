import { rtlChevronForward } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useTheme } from '../theme/ThemeProvider';
import { Glyph } from './Icon';

interface ForwardChevronProps {
  size?: number;
  color?: string;
}

/** Stands at the end of what opens another screen, and points where the reading goes. */
export function ForwardChevron({ size = 18, color }: ForwardChevronProps) {
  const { isRTL } = useI18nContext();
  const { colors } = useTheme().theme;
  return <Glyph name={rtlChevronForward(isRTL)} size={size} color={color ?? colors.textSecondary} />;
}
