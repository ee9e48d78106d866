import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, columnOf, Glyph, Stack, Text, useTheme } from '@/ui';
import { useLoginCodeModal } from './useLoginCodeModal';

/** Shows the code of a sign-in on the web, for her to type there. */
export function LoginCodeModal() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { visible, code, copied, handleCopy, handleDismiss } = useLoginCodeModal();
  return (
    <BottomSheet visible={visible} onClose={handleDismiss} keyboardAware>
      <View style={styles.content}>
        <Glyph name="key-outline" size={32} color={colors.primary} />
        <Text
          variant="heading"
          accessibilityRole="header"
          align="center"
          style={[styles.title, { marginTop: spacing.md }]}>
          {t('loginCode.title')}
        </Text>
        <Text color="textSecondary" align="center" style={{ marginTop: spacing.sm }}>
          {t('loginCode.subtitle')}
        </Text>
        <View
          style={[
            styles.box,
            { marginVertical: spacing.lg },
            { borderColor: `${colors.primary}30`, backgroundColor: `${colors.primary}10` },
          ]}>
          <Text variant="heading" selectable align="center" style={styles.code}>
            {code}
          </Text>
        </View>
        <Stack gap="sm" style={styles.actions}>
          <Button title={t(copied ? 'loginCode.copied' : 'loginCode.copy')} onPress={handleCopy} />
          <Button title={t('common.close')} variant="plain" onPress={handleDismiss} />
        </Stack>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { ...columnOf('form'), alignItems: 'center' },
  title: { fontSize: 18 },
  box: { width: '100%', padding: 20, borderRadius: 12, borderWidth: 2, borderStyle: 'dashed' },
  code: { fontFamily: 'monospace', fontSize: 32, lineHeight: 40, letterSpacing: 8 },
  actions: { width: '100%' },
});
