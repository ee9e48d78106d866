import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Glyph, Row, Text, useAnnouncement, useTheme } from '@/ui';

export function MaintenanceBanner() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  const text = t('maintenance.banner');
  useAnnouncement(text);
  return (
    <View style={{ backgroundColor: colors.background }}>
      <Row
        gap="xs"
        style={[
          { backgroundColor: `${colors.warning}20` },
          { paddingHorizontal: spacing.md, paddingTop: top + spacing.sm, paddingBottom: spacing.sm },
        ]}>
        <Glyph name="construct-outline" size={16} color={colors.warning} />
        <Text variant="caption" color="text" style={styles.message}>
          {text}
        </Text>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1 },
});
