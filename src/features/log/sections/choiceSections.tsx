import { CervicalMucus, FetalMovement, LogFieldName, Nausea, Swelling } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { LogSectionCard } from '../LogSectionCard';
import { ChoiceChips } from './ChoiceChips';

// Fields that are one choice. A second tap on it takes it back.

export function CervicalMucusSection() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors } = useTheme().theme;
  return (
    <LogSectionCard field={LogFieldName.CERVICAL_MUCUS} title={t('log.cervicalMucus')}>
      <ChoiceChips
        choices={Object.values(CervicalMucus)}
        selected={useLogFormValue((form) => form.cervicalMucus)}
        labelOf={(mucus) => te(`mucus.${mucus}`)}
        color={colors.fertile}
        onPress={useLogFormFields().toggleMucus}
      />
    </LogSectionCard>
  );
}

export function SwellingSection() {
  const { t } = useI18nContext();
  return (
    <LogSectionCard field={LogFieldName.SWELLING} title={t('log.swelling')}>
      <ChoiceChips
        choices={Object.values(Swelling)}
        selected={useLogFormValue((form) => form.swelling)}
        labelOf={(swelling) => t(`log.swelling.${swelling}`)}
        onPress={useLogFormFields().setSwelling}
      />
    </LogSectionCard>
  );
}

export function NauseaSection() {
  const { t } = useI18nContext();
  return (
    <LogSectionCard field={LogFieldName.NAUSEA} title={t('log.nausea')}>
      <ChoiceChips
        choices={Object.values(Nausea)}
        selected={useLogFormValue((form) => form.nausea)}
        labelOf={(nausea) => t(`log.nausea.${nausea}`)}
        onPress={useLogFormFields().setNausea}
      />
    </LogSectionCard>
  );
}

export function FetalMovementSection() {
  const { t } = useI18nContext();
  return (
    <LogSectionCard field={LogFieldName.FETAL_MOVEMENT} title={t('log.fetalMovement')}>
      <ChoiceChips
        choices={Object.values(FetalMovement)}
        selected={useLogFormValue((form) => form.fetalMovement)}
        labelOf={(movement) => t(`log.fetalMovement.${movement}`)}
        onPress={useLogFormFields().setFetalMovement}
      />
    </LogSectionCard>
  );
}
