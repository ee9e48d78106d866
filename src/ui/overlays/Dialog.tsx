import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { Overlay } from './Overlay';

interface DialogProps {
  visible: boolean;
  /** Called when she closes the dialog, which stays until `visible` is false. */
  onClose: () => void;
  title?: string;
  children?: ReactNode;
}

/** A card in the middle of the dimmed screen. */
export function Dialog({ visible, onClose, title, children }: DialogProps) {
  const { t } = useI18nContext();
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  return (
    <Overlay visible={visible} onClose={onClose} animationType="fade">
      <View style={[styles.screen, { paddingHorizontal: spacing.lg }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          onPress={onClose}
          style={styles.backdrop}
        />
        <View
          style={[
            styles.card,
            {
              backgroundColor: colors.surface,
              borderRadius: borderRadius.lg,
              padding: spacing.lg,
            },
          ]}>
          {!!title && (
            <Text
              accessibilityRole="header"
              style={[
                styles.title,
                {
                  fontFamily: typography.fontFamilyBold,
                  fontSize: typography.sizes.lg,
                  marginBottom: spacing.md,
                },
              ]}>
              {title}
            </Text>
          )}
          <ScrollView style={styles.body} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    outlineStyle: 'solid',
    outlineWidth: 0, // it has the focus of a dialog that opens by itself
  },
  card: { width: '100%', maxWidth: 480, maxHeight: '80%' },
  title: { fontWeight: '600' },
  body: { flexGrow: 0, flexShrink: 1 },
});
