import { useI18nContext } from '@/i18n';
import { Button, Divider } from '@/ui';
import { SettingsSection, type SectionProps } from '../SettingsSection';
import { useAccountSection } from './useAccountSection';

export function AccountSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const { handleLogout, handleLogoutAll, handleDeleteAccount, isDeleting } = useAccountSection();
  return (
    <SettingsSection bare={bare}>
      {/* Not while her account is being deleted: that would go on to the account of whoever signs in next. */}
      <Button title={t('profile.logout')} variant="ghost" disabled={isDeleting} onPress={handleLogout} />
      <Button
        title={t('profile.logoutAll')}
        variant="ghost"
        disabled={isDeleting}
        onPress={handleLogoutAll}
      />
      <Divider />
      <Button
        title={t('profile.deleteAccount')}
        variant="danger"
        loading={isDeleting}
        onPress={handleDeleteAccount}
      />
    </SettingsSection>
  );
}
