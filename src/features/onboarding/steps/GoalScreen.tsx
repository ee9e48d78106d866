import { UserGoal } from '@ambrel/domain';
import { useState } from 'react';

import { PregnancyWizard } from '@/features/pregnancy';
import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { TextLink } from '@/ui';
import { ChoiceCard } from '../flow/ChoiceCard';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

const CARDS = [
  { value: UserGoal.CONTRACEPTION, name: 'contraception' },
  { value: UserGoal.PREGNANCY, name: 'pregnancy' },
  { value: UserGoal.TRACKING, name: 'tracking' },
  { value: UserGoal.PERIMENOPAUSE, name: 'perimenopause' },
  { value: UserGoal.PREGNANT, name: 'pregnant' },
] as const;

export function GoalScreen() {
  const { t } = useI18nContext();
  const { data, setField } = useOnboardingStore();
  const goOn = useNextStep();
  const [isWizardOpen, setIsWizardOpen] = useState(false);

  const choose = (goal: UserGoal) => {
    setField('goal', goal);
    if (goal === UserGoal.PREGNANT) setIsWizardOpen(true);
    else goOn('/(onboarding)/mode');
  };
  const skip = () => {
    setField('goal', undefined);
    goOn('/(onboarding)/mode');
  };
  const closeWizard = () => {
    setIsWizardOpen(false);
    setField('goal', undefined);
  };
  const begin = () => {
    setIsWizardOpen(false);
    goOn('/(onboarding)/mode');
  };
  return (
    <OnboardingStep
      step={3}
      title={t('onboarding.goalSubtitle')}
      explanation={t('onboarding.goalExplanation')}>
      {CARDS.map(({ value, name }) => (
        <ChoiceCard
          key={value}
          label={t(`onboarding.goal.${name}`)}
          description={t(`onboarding.goal.${name}Desc`)}
          selected={data.goal === value}
          onPress={() => choose(value)}
        />
      ))}
      <TextLink title={t('common.skip')} color="textSecondary" onPress={skip} />
      <PregnancyWizard visible={isWizardOpen} onClose={closeWizard} onComplete={begin} />
    </OnboardingStep>
  );
}
