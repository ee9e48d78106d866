import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { openAppLink } from '@/platform/openLink';
import { Card, Glyph, IconButton, Text, useTheme } from '@/ui';
import { useAppGateContext } from './AppGateProvider';

/** The card on Today that offers an update. A recommended one can be put off. */
export function UpdateBanner() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { isRequired, isRecommended, recommendedDismissed, dismissRecommended, storeUrl } =
    useAppGateContext();

  if (!isRequired && (!isRecommended || recommendedDismissed)) return null;
  return (
    <Card
      style={[
        styles.card,
        { marginBottom: spacing.lg },
        isRequired && { borderWidth: 1, borderColor: colors.primary },
      ]}>
      <Glyph name="arrow-up-circle-outline" size={20} color={colors.primary} />
      <Text style={styles.message}>
        {t(isRequired ? 'update.required.banner' : 'update.recommended.banner')}
      </Text>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={() => void openAppLink(storeUrl)}
        style={[styles.button, { backgroundColor: colors.primary, borderRadius: borderRadius.md }]}>
        <Text variant="caption" color="background" style={styles.buttonText}>
          {t('update.recommended.button')}
        </Text>
      </Pressable>
      {isRecommended && (
        <IconButton
          icon="close"
          size={18}
          color={colors.textSecondary}
          accessibilityLabel={t('common.close')}
          onPress={dismissRecommended}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  message: { flex: 1 },
  button: { paddingHorizontal: 12, paddingVertical: 6 },
  buttonText: { fontWeight: '600' },
});
