import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Glyph, Row, Text, useTheme } from '@/ui';

export function MaintenanceBanner() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ backgroundColor: colors.background }}>
      <Row
        accessibilityRole="alert"
        gap="xs"
        style={[
          { backgroundColor: `${colors.warning}20` },
          { paddingHorizontal: spacing.md, paddingTop: top + spacing.sm, paddingBottom: spacing.sm },
        ]}>
        <Glyph name="construct-outline" size={16} color={colors.warning} />
        <Text variant="caption" color="text" style={styles.message}>
          {t('maintenance.banner')}
        </Text>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1 },
});
