import { useI18nContext } from '@/i18n';
import { Text } from '@/ui';
import { SettingsSection } from '../SettingsSection';

/** Whether the phone's own health data reaches us. The app can't be linked to them yet. */
export function HealthConnection() {
  const { t } = useI18nContext();
  return (
    <SettingsSection bare>
      <Text color="textSecondary">{t('profile.healthNotAvailable')}</Text>
    </SettingsSection>
  );
}
