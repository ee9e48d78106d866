import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { useKeyboardLift } from '@/platform/keyboard';
import { Text } from '../components/Text';
import { columnOf } from '../screen/column';
import { useTheme } from '../theme/ThemeProvider';
import type { BottomSheetProps } from './BottomSheet';
import { Overlay } from './Overlay';

/** What a bottom sheet shows, and how it follows the keyboard. */
export function SheetPanel({
  visible,
  onClose,
  title,
  page,
  keyboardAware = false,
  children,
}: BottomSheetProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const lift = useKeyboardLift();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: lift.get() }));

  return (
    <Overlay visible={visible} onClose={onClose} animationType="slide">
      <Animated.View style={[styles.screen, keyboardAware && aboveKeyboard]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.scrim }]}
        />
        <View
          style={[
            styles.sheet,
            {
              backgroundColor: colors.surface,
              borderTopStartRadius: borderRadius.lg,
              borderTopEndRadius: borderRadius.lg,
              paddingHorizontal: spacing.lg,
              paddingBottom: bottom + spacing.lg,
            },
          ]}>
          <View style={[styles.handle, { backgroundColor: colors.border }]} />
          {!!title && (
            <Text variant="heading" accessibilityRole="header" style={{ marginBottom: spacing.md }}>
              {title}
            </Text>
          )}
          <ScrollView
            key={page}
            style={[styles.body, { marginHorizontal: -spacing.lg }]} // so that it cuts nothing off at its sides
            contentContainerStyle={{ paddingHorizontal: spacing.lg }}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </View>
      </Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: { ...columnOf('text'), maxHeight: '90%' },
  handle: { width: 36, height: 4, borderRadius: 2, marginVertical: 12, alignSelf: 'center' },
  body: { flexGrow: 0, flexShrink: 1 },
});
