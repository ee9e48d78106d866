import { couldNotLoad, useActiveMedications } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { medicationName, useI18nContext } from '@/i18n';
import { Button, ListRow, Text } from '@/ui';
import { FailedRow } from '../FailedRow';
import { SettingsRows, SettingsSection } from '../SettingsSection';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { BlockTitle } from './BlockTitle';

export function MedicationsBlock() {
  const { t } = useI18nContext();
  const router = useRouter();
  const asked = useActiveMedications();
  const { data = [], isLoading } = asked;
  const medications = data.map((medication) => ({ ...medication, name: medicationName(medication.name, t) }));
  const hasFailed = couldNotLoad(asked);
  return (
    <>
      <BlockTitle title={t('profile.medications')} />
      {isLoading && <RowsPlaceholder count={2} />}
      {hasFailed && <FailedRow />}
      <SettingsRows bare>
        {medications.map(({ id, name, dosage }) => (
          <ListRow
            key={id}
            title={name}
            value={dosage || undefined}
            accessibilityLabel={name}
            onPress={() => router.push({ pathname: '/(app)/medication/[id]', params: { id } })}
          />
        ))}
      </SettingsRows>
      <SettingsSection bare>
        {!isLoading && !hasFailed && medications.length === 0 && (
          <Text color="textSecondary">{t('profile.noMedications')}</Text>
        )}
        <Button
          title={t('medications.addMedication')}
          variant="outline"
          onPress={() => router.push('/(app)/add-medication')}
        />
        <Button
          title={t('medications.archive.button')}
          variant="ghost"
          onPress={() => router.push('/(app)/medications/archive')}
        />
      </SettingsSection>
    </>
  );
}
