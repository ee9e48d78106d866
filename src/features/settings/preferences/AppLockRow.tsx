/*
 * Offers the app lock as a switch, or as a plain row with an explanation when the lock isn't
 * available.
 */
import { useI18nContext } from '@/i18n';
import { useAppLock } from '@/shell';
import { ListRow, SwitchRow } from '@/ui';

export function AppLockRow() {
  const { t } = useI18nContext();
  const { isAvailable, isEnabled, isLoading, toggle } = useAppLock();
  // Comes first, so that the row doesn't call the lock unavailable while its state is still
  // loading.
  if (isLoading) return null;
  if (!isAvailable) return <ListRow title={t('appLock.appLock')} subtitle={t('appLock.unavailable')} />;
  return (
    <SwitchRow
      title={t('appLock.appLock')}
      subtitle={t('appLock.description')}
      value={isEnabled}
      onValueChange={toggle}
    />
  );
}
