import { MedicalCondition } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { Button, Chip, TextLink } from '@/ui';
import { CONDITION_KEYS } from '../complete/summaryLabels';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';
import { stepStyles } from './stepStyles';

export function MedicalScreen() {
  const { t } = useI18nContext();
  const { data, setField } = useOnboardingStore();
  const goOn = useNextStep();
  const [selected, setSelected] = useState(data.medicalConditions ?? []);

  const toggle = (condition: MedicalCondition) =>
    setSelected((conditions) =>
      conditions.includes(condition)
        ? conditions.filter((other) => other !== condition)
        : [...conditions, condition],
    );
  const finish = (conditions: MedicalCondition[]) => {
    setField('medicalConditions', conditions);
    goOn('/(onboarding)/contraception');
  };
  return (
    <OnboardingStep
      step={7}
      title={t('onboarding.medicalConditions')}
      explanation={t('onboarding.medicalExplanation')}>
      {Object.values(MedicalCondition).map((condition) => (
        <Chip
          key={condition}
          label={t(CONDITION_KEYS[condition])}
          selected={selected.includes(condition)}
          onPress={() => toggle(condition)}
          style={stepStyles.choice}
        />
      ))}
      <Button title={t('common.continue')} onPress={() => finish(selected)} />
      <TextLink title={t('common.skip')} color="textSecondary" onPress={() => finish([])} />
    </OnboardingStep>
  );
}
