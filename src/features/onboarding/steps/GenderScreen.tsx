import { Gender } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { ChoiceCard } from '../flow/ChoiceCard';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

const CARDS = [
  { value: Gender.FEMALE, label: 'onboarding.female' },
  { value: Gender.MALE, label: 'onboarding.male' },
] as const;

export function GenderScreen() {
  const { t } = useI18nContext();
  const { data, setField, reset } = useOnboardingStore();
  const goOn = useNextStep();

  const choose = (gender: Gender) => {
    // What follows was asked of someone else. A man answers none of it.
    if (gender === Gender.MALE || gender !== data.gender) reset();
    setField('gender', gender);
    goOn(gender === Gender.MALE ? '/(onboarding)/mode' : '/(onboarding)/goal');
  };
  return (
    <OnboardingStep
      step={2}
      title={t('onboarding.welcome')}
      subtitle={t('onboarding.howIdentify')}
      explanation={t('onboarding.genderExplanation')}>
      {CARDS.map(({ value, label }) => (
        <ChoiceCard
          key={value}
          label={t(label)}
          selected={data.gender === value}
          onPress={() => choose(value)}
        />
      ))}
    </OnboardingStep>
  );
}
