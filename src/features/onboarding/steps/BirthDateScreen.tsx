import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { Button, DatePickerField, TextLink } from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

const MIN_AGE = 10;
const MAX_AGE = 100;

export function BirthDateScreen() {
  const { t } = useI18nContext();
  const { data, setField } = useOnboardingStore();
  const goOn = useNextStep();
  const [day, setDay] = useState(data.birthDate?.slice(0, 10) ?? '');
  const [now] = useState(() => new Date());

  const finish = () => goOn('/(onboarding)/complete');
  const handleContinue = () => {
    // the service keeps it as an instant, whose first ten characters are the day everywhere
    if (day) setField('birthDate', `${day}T00:00:00.000Z`);
    finish();
  };
  return (
    <OnboardingStep
      step={11}
      title={t('onboarding.birthDate')}
      explanation={t('onboarding.birthDateSubtitle')}>
      <DatePickerField
        value={day}
        onChange={setDay}
        minimumDate={yearsBefore(now, MAX_AGE)}
        maximumDate={yearsBefore(now, MIN_AGE)}
      />
      <Button title={t('common.continue')} onPress={handleContinue} />
      <TextLink title={t('common.skip')} color="textSecondary" onPress={finish} />
    </OnboardingStep>
  );
}

function yearsBefore(date: Date, years: number): Date {
  const earlier = new Date(date);
  earlier.setFullYear(date.getFullYear() - years);
  return earlier;
}
