import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Text, useTheme } from '@/ui';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsSection } from '../SettingsSection';
import { useHealthConnection } from './useHealthConnection';

/** Whether the phone's own health data reaches us, and what came in when. */
export function HealthConnection() {
  const { t } = useI18nContext();
  const { access, handleConnect, ...connection } = useHealthConnection();
  if (!access) return <RowsPlaceholder count={1} />;
  return (
    <SettingsSection bare>
      {access === 'missing' && <Text color="textSecondary">{t('profile.healthNotAvailable')}</Text>}
      {access === 'refused' && (
        <>
          <Text>{t('profile.healthConnectBody')}</Text>
          <Button title={t('profile.connectHealth')} variant="outline" onPress={handleConnect} />
        </>
      )}
      {access === 'granted' && <Connected {...connection} />}
    </SettingsSection>
  );
}

type ConnectedProps = Pick<ReturnType<typeof useHealthConnection>, 'syncs' | 'isSyncing' | 'handleSync'>;

function Connected({ syncs, isSyncing, handleSync }: ConnectedProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const router = useRouter();
  return (
    <>
      <Text color="success">{t('profile.healthConnected')}</Text>
      {syncs.length > 0 && (
        <View style={{ gap: spacing.xs }}>
          {syncs.map(({ label, time }) => (
            <View key={label} style={styles.sync}>
              <Text variant="caption" style={styles.label}>
                {label}
              </Text>
              <Text variant="caption">{time}</Text>
            </View>
          ))}
        </View>
      )}
      <Button title={t('profile.syncNow')} variant="outline" loading={isSyncing} onPress={handleSync} />
      <Button
        title={t('profile.syncSettings')}
        variant="ghost"
        onPress={() => router.push('/(app)/health-sync-settings')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sync: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
});
