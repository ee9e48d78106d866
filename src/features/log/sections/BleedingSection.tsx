import { BleedingIntensity } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { ChoiceChips, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { NoPeriodButton, PeriodStartSwitch } from './periodControls';

export function BleedingSection() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors } = useTheme().theme;
  const chosen = useLogFormValue((form) => form.bleedingIntensity);
  const { toggleBleeding } = useLogFormFields();
  const { isPregnant } = useRole();

  return (
    <>
      <ChoiceChips
        choices={Object.values(BleedingIntensity)}
        selected={chosen}
        labelOf={(intensity) => te(`bleeding.${intensity}`)}
        color={colors.period}
        onPress={toggleBleeding}
      />
      {!isPregnant && (chosen ? <PeriodStartSwitch label={t('log.isPeriodStart')} /> : <NoPeriodButton />)}
    </>
  );
}
