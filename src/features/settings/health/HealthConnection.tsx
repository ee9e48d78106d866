import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Row, Stack, Text } from '@/ui';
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
  const router = useRouter();
  return (
    <>
      <Text color="success">{t('profile.healthConnected')}</Text>
      {syncs.length > 0 && (
        <Stack gap="xs">
          {syncs.map(({ label, time }) => (
            <Row key={label} gap="md" align="stretch" justify="space-between">
              <Text variant="caption" style={styles.label}>
                {label}
              </Text>
              <Text variant="caption">{time}</Text>
            </Row>
          ))}
        </Stack>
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
  label: { flexShrink: 1 },
});
