import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { Overlay } from './Overlay';

export interface BottomSheetProps {
  visible: boolean;
  /** The sheet never hides itself: it asks for it. */
  onClose: () => void;
  title?: string;
  scrollable?: boolean;
  /** For sheets with text fields: lifts them above the keyboard. */
  keyboardAware?: boolean;
  children?: ReactNode;
}

/** A panel that rises from the bottom edge, for what should not leave the screen below. */
export function BottomSheet({
  visible,
  onClose,
  title,
  scrollable = false,
  keyboardAware = false,
  children,
}: BottomSheetProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();

  return (
    <Overlay visible={visible} onClose={onClose} animationType="slide">
      <KeyboardAvoidingView behavior="padding" enabled={keyboardAware} style={styles.screen}>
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
          {scrollable ? (
            <ScrollView
              style={styles.body}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled">
              {children}
            </ScrollView>
          ) : (
            children
          )}
        </View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: { alignSelf: 'center', width: '100%', maxWidth: 640, maxHeight: '90%' },
  handle: { width: 36, height: 4, borderRadius: 2, marginVertical: 12, alignSelf: 'center' },
  body: { flexGrow: 0, flexShrink: 1 },
});
