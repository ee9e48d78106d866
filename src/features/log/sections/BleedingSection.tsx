import { BleedingIntensity, LogFieldName } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { LogSectionCard } from '../LogSectionCard';
import { ChoiceChips } from './ChoiceChips';
import { NoPeriodButton, PeriodStartSwitch } from './periodControls';

export function BleedingSection() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors } = useTheme().theme;
  const chosen = useLogFormValue((form) => form.bleedingIntensity);
  const { toggleBleeding } = useLogFormFields();

  return (
    <LogSectionCard field={LogFieldName.BLEEDING} title={t('log.bleeding')}>
      <ChoiceChips
        choices={Object.values(BleedingIntensity)}
        selected={chosen}
        labelOf={(intensity) => te(`bleeding.${intensity}`)}
        color={colors.period}
        onPress={toggleBleeding}
      />
      {chosen ? <PeriodStartSwitch label={t('log.isPeriodStart')} /> : <NoPeriodButton />}
    </LogSectionCard>
  );
}
