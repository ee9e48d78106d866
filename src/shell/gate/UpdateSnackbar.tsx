import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { openAppLink } from '@/platform/openLink';
import { Glyph, Row, Text, useTheme } from '@/ui';
import { useAppGateContext } from './AppGateProvider';

/** Stays at the bottom edge for as long as an update is required. It reminds her and locks nothing. */
export function UpdateSnackbar() {
  const { t, isRTL } = useI18nContext();
  const { colors } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const { storeUrl } = useAppGateContext();
  return (
    <Row gap="sm" style={[styles.bar, { backgroundColor: colors.primary, paddingBottom: bottom + 8 }]}>
      <Glyph name="arrow-up-circle-outline" size={16} color={colors.background} />
      <Text variant="caption" color="background" numberOfLines={2} style={styles.message}>
        {t('update.required.snackbar')}
      </Text>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={t('update.recommended.button')}
        hitSlop={8}
        onPress={() => void openAppLink(storeUrl)}
        style={styles.link}>
        <Text variant="caption" color="background" style={styles.linkText}>
          {t('update.recommended.button')} {isRTL ? '←' : '→'}
        </Text>
      </Pressable>
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 16, paddingTop: 10 },
  message: { flex: 1 },
  link: { paddingHorizontal: 12, paddingVertical: 10 },
  linkText: { fontWeight: '700' },
});
