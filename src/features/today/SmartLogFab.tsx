import { FeatureKey } from '@ambrel/domain';
import { Animated, Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useFeature } from '@/shell';
import { useAiAvailable, useTheme } from '@/ui';
import { useSmartLogFab } from './useSmartLogFab';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Opens the chat in which she tells about her day, and the assistant logs it. */
export function SmartLogFab() {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const isOffered = useIsOffered();
  const { handlePress, pulseStyle } = useSmartLogFab();

  if (!isOffered) return null;
  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={t('a11y.openSmartLog')}
      onPress={handlePress}
      style={[
        styles.circle,
        { bottom: bottom + TAB_BAR_HEIGHT, borderRadius: borderRadius.full, backgroundColor: colors.primary },
        pulseStyle,
      ]}>
      <Svg width={24} height={24} viewBox="0 0 24 24">
        <Path d={BUBBLE} fill={colors.background} fillRule="evenodd" />
      </Svg>
    </AnimatedPressable>
  );
}

function useIsOffered(): boolean {
  const { isMale } = useRole();
  const isOn = useFeature(FeatureKey.AI_CHAT);
  const hasConsent = useAiAvailable();
  return isOn && hasConsent === true && !isMale;
}

const TAB_BAR_HEIGHT = 70;
const SIZE = 56;
const GAP = 12;

/** Lets a page end above the button, while it shows, so that it covers nothing there. */
export function useSmartLogRoom(): ViewStyle | null {
  const { bottom } = useSafeAreaInsets();
  return useIsOffered() ? { paddingBottom: bottom + TAB_BAR_HEIGHT + SIZE + GAP } : null;
}

/** A speech bubble with a tail at its lower left and three dots cut out. */
const dot = (x: number) => `M${x - 1.25} 10a1.25 1.25 0 1 0 2.5 0a1.25 1.25 0 1 0 -2.5 0Z`;
const BUBBLE = `M5 2h14a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H8l-4.3 3.7A1 1 0 0 1 2 21V5a3 3 0 0 1 3-3Z${dot(7.5)}${dot(12)}${dot(16.5)}`;

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    end: 24,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 10,
    elevation: 6,
  },
});
