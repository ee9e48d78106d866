/*
 * Leads to the consent history and offers the deletion of the cycle data. The hook asks for
 * confirmation and deletes; the button here only starts it.
 */
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { Button, ListRow } from '@/ui';
import { SettingsRows, SettingsSection, type SectionProps } from '../SettingsSection';
import { useDataPrivacySection } from './useDataPrivacySection';

/** Her rights over her records that leave the account as it is. */
export function DataPrivacySection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const router = useRouter();
  // The flag comes from the save that begins after the second confirmation, so the button isn't
  // busy while the dialogs are open.
  const { handleDeleteCycleData, isDeletingCycleData } = useDataPrivacySection();
  return (
    <SettingsRows bare={bare}>
      <ListRow
        icon="document-text-outline"
        title={t('privacy.consentHistory')}
        onPress={() => router.push('/(app)/consent-history')}
      />
      <SettingsSection bare>
        <Button
          title={t('profile.deleteCycleData')}
          variant="danger"
          loading={isDeletingCycleData}
          onPress={handleDeleteCycleData}
        />
      </SettingsSection>
    </SettingsRows>
  );
}
