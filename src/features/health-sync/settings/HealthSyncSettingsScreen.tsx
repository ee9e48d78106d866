import { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  ErrorRetry,
  ListGroup,
  ListRow,
  Notice,
  ScreenContainer,
  ScreenHeader,
  SegmentedChoice,
  Text,
  useTheme,
} from '@/ui';
import { useHealthSyncSettings } from './useHealthSyncSettings';

/** Where each kind of health data may flow: into the app, out of it, both, or nowhere. */
export function HealthSyncSettingsScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { categories, choices, isMissing, hasFailed, refetch } = useHealthSyncSettings();
  const header = <ScreenHeader title={t('health.syncSettings')} />;
  if (hasFailed) {
    return (
      <ScreenContainer header={header}>
        <ErrorRetry onRetry={refetch} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {isMissing && <Notice text={t('profile.healthNotAvailable')} />}
      <Text variant="caption">{t('health.syncDirectionDescription')}</Text>

      {categories.map(({ label, rows }) => (
        <ListGroup key={label} title={label}>
          {rows.map(({ key, icon, label, lastSync, direction, handleChange }) => (
            <View key={key}>
              <ListRow icon={icon} title={label} subtitle={lastSync} />
              <View style={{ paddingHorizontal: spacing.lg, paddingBottom: spacing.md }}>
                <SegmentedChoice
                  accessibilityLabel={label}
                  options={choices}
                  value={direction}
                  onChange={handleChange}
                />
              </View>
            </View>
          ))}
        </ListGroup>
      ))}

      <Card style={{ gap: spacing.xs }}>
        <Text variant="caption" style={{ fontWeight: '700' }}>
          {t('health.dirLegend')}
        </Text>
        {choices.map(({ value, symbol, label }) => (
          <Text key={value} variant="caption">{`${symbol} — ${label}`}</Text>
        ))}
      </Card>
    </ScreenContainer>
  );
}
