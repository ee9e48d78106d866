import { useActiveContraceptionMethod } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Button, enumKey, ListRow } from '@/ui';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsSection } from '../SettingsSection';
import { BlockTitle } from './BlockTitle';

export function ContraceptionBlock() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const router = useRouter();
  const { data: method, isLoading } = useActiveContraceptionMethod();
  const openMethods = () => router.push('/(app)/contraception');
  return (
    <>
      <BlockTitle title={t('profile.contraception')} />
      {isLoading ? (
        <RowsPlaceholder count={1} />
      ) : (
        <ListRow
          title={method ? te(enumKey('contraception', method.type)) : t('profile.noContraception')}
          subtitle={method?.product || undefined}
          accessibilityLabel={t('profile.contraception')}
          onPress={openMethods}
        />
      )}
      <SettingsSection bare>
        <Button title={t('profile.manageContraception')} variant="outline" onPress={openMethods} />
      </SettingsSection>
    </>
  );
}
