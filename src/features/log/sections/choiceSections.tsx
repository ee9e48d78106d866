import { CervicalMucus, FetalMovement, Nausea, Swelling } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { ChoiceChips, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

// Fields that are one choice. A second tap on it takes it back.

export function CervicalMucusSection() {
  const { te } = useEnumTranslation();
  const { colors } = useTheme().theme;
  return (
    <ChoiceChips
      choices={Object.values(CervicalMucus)}
      selected={useLogFormValue((form) => form.cervicalMucus)}
      labelOf={(mucus) => te(`mucus.${mucus}`)}
      color={colors.fertile}
      onPress={useLogFormFields().toggleMucus}
    />
  );
}

export function SwellingSection() {
  const { t } = useI18nContext();
  return (
    <ChoiceChips
      choices={Object.values(Swelling)}
      selected={useLogFormValue((form) => form.swelling)}
      labelOf={(swelling) => t(`log.swelling.${swelling}`)}
      onPress={useLogFormFields().setSwelling}
    />
  );
}

export function NauseaSection() {
  const { t } = useI18nContext();
  return (
    <ChoiceChips
      choices={Object.values(Nausea)}
      selected={useLogFormValue((form) => form.nausea)}
      labelOf={(nausea) => t(`log.nausea.${nausea}`)}
      onPress={useLogFormFields().setNausea}
    />
  );
}

export function FetalMovementSection() {
  const { t } = useI18nContext();
  return (
    <ChoiceChips
      choices={Object.values(FetalMovement)}
      selected={useLogFormValue((form) => form.fetalMovement)}
      labelOf={(movement) => t(`log.fetalMovement.${movement}`)}
      onPress={useLogFormFields().setFetalMovement}
    />
  );
}
