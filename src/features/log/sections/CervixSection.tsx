import { CervixFirmness, CervixHeight, CervixOpenness } from '@ambrel/domain';
import { View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Text, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { ChoiceChips } from './ChoiceChips';

export function CervixSection() {
  const cervix = useLogFormValue((form) => ({
    height: form.cervixHeight,
    firmness: form.cervixFirmness,
    openness: form.cervixOpenness,
  }));
  const { setCervix } = useLogFormFields();

  return (
    <>
      <Sign
        name="cervixHeight"
        choices={Object.values(CervixHeight)}
        selected={cervix.height}
        onChoose={(height) => setCervix({ ...cervix, height })}
      />
      <Sign
        name="cervixFirmness"
        choices={Object.values(CervixFirmness)}
        selected={cervix.firmness}
        onChoose={(firmness) => setCervix({ ...cervix, firmness })}
      />
      <Sign
        name="cervixOpenness"
        choices={Object.values(CervixOpenness)}
        selected={cervix.openness}
        onChoose={(openness) => setCervix({ ...cervix, openness })}
      />
    </>
  );
}

interface SignProps<Choice> {
  name: string;
  choices: Choice[];
  selected: Choice | null;
  onChoose: (choice: Choice | null) => void;
}

function Sign<Choice extends string>({ name, choices, selected, onChoose }: SignProps<Choice>) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.sm }}>
      <Text variant="caption">{t(`log.${name}`)}</Text>
      <ChoiceChips
        choices={choices}
        selected={selected}
        labelOf={(choice) => te(`${name}.${choice}`)}
        onPress={(choice) => onChoose(choice === selected ? null : choice)}
      />
    </View>
  );
}
