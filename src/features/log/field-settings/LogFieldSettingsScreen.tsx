import type { LogFieldConfig } from '@ambrel/api-client';
import { LogFieldName } from '@ambrel/domain';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ErrorRetry, IconButton, ScreenContainer, Skeleton, Text, Toggle, useTheme } from '@/ui';
import { LOG_FIELDS } from '../logFields';
import { useLogFieldSettings } from './useLogFieldSettings';

export function LogFieldSettingsScreen() {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { fields, toggle, isLoading, isError, refetch } = useLogFieldSettings();

  return (
    <ScreenContainer style={[styles.column, { gap: theme.spacing.sm }]}>
      <Header />
      <Text color="textSecondary" style={{ marginBottom: theme.spacing.sm }}>
        {t('log.fieldSettingsDescription')}
      </Text>
      {isLoading && Array.from({ length: 8 }, (_none, i) => <Skeleton key={i} height={56} />)}
      {isError && <ErrorRetry onRetry={refetch} />}
      {fields.map((config) => (
        <FieldRow key={config.field} {...config} onToggle={() => toggle(config.field)} />
      ))}
    </ScreenContainer>
  );
}

function Header() {
  const { t, isRTL } = useI18nContext();
  const router = useRouter();
  return (
    <View style={styles.header}>
      <IconButton
        icon={isRTL ? 'chevron-forward' : 'chevron-back'}
        accessibilityLabel={t('common.back')}
        onPress={() => (router.canGoBack() ? router.back() : router.replace('/(app)/log'))}
      />
      <Text variant="heading" accessibilityRole="header" style={styles.label}>
        {t('log.title')}
      </Text>
    </View>
  );
}

function FieldRow({ field, visible, onToggle }: LogFieldConfig & { onToggle: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const label = t(field === LogFieldName.TEST_PHOTO ? 'log.testPhotos' : LOG_FIELDS[field].label);
  return (
    <View
      style={[
        styles.row,
        {
          gap: spacing.md,
          paddingHorizontal: spacing.md,
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.md,
        },
      ]}>
      <Ionicons
        name={visible ? 'eye' : 'eye-off'}
        size={20}
        color={visible ? colors.primary : colors.textSecondary}
      />
      <Text style={styles.label}>{label}</Text>
      <Toggle accessibilityLabel={label} value={visible} onValueChange={onToggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 640, alignSelf: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', marginStart: -12 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  label: { flex: 1 },
});
