import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Text, useTheme } from '@/ui';

export function MaintenanceBanner() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View
        accessibilityRole="alert"
        style={[
          styles.band,
          { backgroundColor: `${colors.warning}20`, gap: spacing.xs },
          { paddingHorizontal: spacing.md, paddingTop: top + spacing.sm, paddingBottom: spacing.sm },
        ]}>
        <Ionicons name="construct-outline" size={16} color={colors.warning} />
        <Text variant="caption" color="text" style={styles.message}>
          {t('maintenance.banner')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center' },
  message: { flex: 1 },
});
