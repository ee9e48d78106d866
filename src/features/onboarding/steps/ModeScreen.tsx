import { AppMode, Gender, UserGoal } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { Text } from '@/ui';
import { ChoiceCard } from '../flow/ChoiceCard';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

const CARDS = [
  { value: AppMode.SIMPLE, name: 'simple', icon: 'leaf-outline' },
  { value: AppMode.FULL, name: 'full', icon: 'sparkles-outline' },
] as const;

export function ModeScreen() {
  const { t } = useI18nContext();
  const { data, setField } = useOnboardingStore();
  const goOn = useNextStep();

  const choose = (mode: AppMode) => {
    setField('appMode', mode);
    if (data.gender === Gender.MALE) goOn('/(onboarding)/push-permission');
    else if (data.goal === UserGoal.PREGNANT) goOn('/(onboarding)/medical');
    else goOn('/(onboarding)/health-permission');
  };
  return (
    <OnboardingStep step={4} title={t('onboarding.mode.title')} explanation={t('onboarding.mode.subtitle')}>
      {CARDS.map(({ value, name, icon }) => (
        <ChoiceCard
          key={value}
          icon={icon}
          label={t(`onboarding.mode.${name}Title`)}
          description={t(`onboarding.mode.${name}Description`)}
          selected={(data.appMode ?? AppMode.SIMPLE) === value}
          onPress={() => choose(value)}
        />
      ))}
      <Text variant="caption" align="center">
        {t('onboarding.mode.note')}
      </Text>
    </OnboardingStep>
  );
}
