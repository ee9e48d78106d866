import { CervixFirmness, CervixHeight, CervixOpenness, type TextKey } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { ChoiceChips, Stack, Text } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

export function CervixSection() {
  const cervix = useLogFormValue((form) => ({
    height: form.cervixHeight,
    firmness: form.cervixFirmness,
    openness: form.cervixOpenness,
  }));
  const { setCervix } = useLogFormFields();
  const { te } = useEnumTranslation();

  return (
    <>
      <Sign
        title="log.cervixHeight"
        choices={Object.values(CervixHeight)}
        labelOf={(height) => te(`cervixHeight.${height}`)}
        selected={cervix.height}
        onChoose={(height) => setCervix({ ...cervix, height })}
      />
      <Sign
        title="log.cervixFirmness"
        choices={Object.values(CervixFirmness)}
        labelOf={(firmness) => te(`cervixFirmness.${firmness}`)}
        selected={cervix.firmness}
        onChoose={(firmness) => setCervix({ ...cervix, firmness })}
      />
      <Sign
        title="log.cervixOpenness"
        choices={Object.values(CervixOpenness)}
        labelOf={(openness) => te(`cervixOpenness.${openness}`)}
        selected={cervix.openness}
        onChoose={(openness) => setCervix({ ...cervix, openness })}
      />
    </>
  );
}

interface SignProps<Choice> {
  title: TextKey;
  choices: Choice[];
  labelOf: (choice: Choice) => string;
  selected: Choice | null;
  onChoose: (choice: Choice | null) => void;
}

function Sign<Choice extends string>({ title, choices, labelOf, selected, onChoose }: SignProps<Choice>) {
  const { t } = useI18nContext();
  return (
    <Stack gap="sm">
      <Text variant="caption">{t(title)}</Text>
      <ChoiceChips
        choices={choices}
        selected={selected}
        labelOf={labelOf}
        onPress={(choice) => onChoose(choice === selected ? null : choice)}
      />
    </Stack>
  );
}
