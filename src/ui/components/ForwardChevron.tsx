import { rtlChevronForward } from '@ambrel/domain';
import Ionicons from '@expo/vector-icons/Ionicons';

import { useI18nContext } from '@/i18n';
import { useTheme } from '../theme/ThemeProvider';

interface ForwardChevronProps {
  size?: number;
  color?: string;
}

/** Stands at the end of what opens another screen, and points where the reading goes. */
export function ForwardChevron({ size = 18, color }: ForwardChevronProps) {
  const { isRTL } = useI18nContext();
  const { colors } = useTheme().theme;
  return <Ionicons name={rtlChevronForward(isRTL)} size={size} color={color ?? colors.textSecondary} />;
}
