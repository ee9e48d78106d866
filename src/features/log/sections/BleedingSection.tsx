import { BleedingIntensity, LogFieldName } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Chip, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { LogSectionCard } from '../LogSectionCard';
import { NoPeriodButton, PeriodStartSwitch } from './periodControls';

export function BleedingSection() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors, spacing } = useTheme().theme;
  const chosen = useLogFormValue((form) => form.bleedingIntensity);
  const { toggleBleeding } = useLogFormFields();

  return (
    <LogSectionCard field={LogFieldName.BLEEDING} title={t('log.bleeding')}>
      <View style={[styles.choices, { gap: spacing.sm }]}>
        {Object.values(BleedingIntensity).map((intensity) => (
          <Chip
            key={intensity}
            label={te(`bleeding.${intensity}`)}
            selected={intensity === chosen}
            color={colors.period}
            onPress={() => toggleBleeding(intensity)}
          />
        ))}
      </View>
      {chosen ? <PeriodStartSwitch label={t('log.isPeriodStart')} /> : <NoPeriodButton />}
    </LogSectionCard>
  );
}

const styles = StyleSheet.create({ choices: { flexDirection: 'row', flexWrap: 'wrap' } });
