import { couldNotLoad, useActiveContraceptionMethod } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Button, enumKey, ListRow } from '@/ui';
import { FailedRow } from '../FailedRow';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsSection } from '../SettingsSection';
import { BlockTitle } from './BlockTitle';

export function ContraceptionBlock() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const router = useRouter();
  const asked = useActiveContraceptionMethod();
  const method = asked.data;
  const openMethods = () => router.push('/(app)/contraception');
  return (
    <>
      <BlockTitle title={t('profile.contraception')} />
      {asked.isLoading ? (
        <RowsPlaceholder count={1} />
      ) : couldNotLoad(asked) ? (
        <FailedRow />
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
