import { WIZARD_NOTIFICATION_TYPES } from '@ambrel/domain';
import { useRef, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { registerForPushNotifications } from '@/platform/notifications';
import { useOnboardingStore } from '@/session';
import { Button, TextLink } from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

export function PushPermissionScreen() {
  const { t } = useI18nContext();
  const muted = useOnboardingStore((state) => state.data.mutedNotificationTypes);
  const goOn = useNextStep();
  const [isRequesting, setIsRequesting] = useState(false);
  const isAsking = useRef(false);

  const finish = () => goOn('/(onboarding)/birth-date');
  const handleAllow = async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    setIsRequesting(true);
    await registerForPushNotifications().catch(() => {}); // a refusal is an answer, too
    isAsking.current = false;
    setIsRequesting(false);
    finish();
  };
  const count = WIZARD_NOTIFICATION_TYPES.filter((type) => !muted?.includes(type)).length;
  return (
    <OnboardingStep
      step={10}
      title={t('onboarding.pushPermission.title')}
      explanation={t('onboarding.pushPermission.description', { count })}>
      <Button title={t('onboarding.pushPermission.allow')} loading={isRequesting} onPress={handleAllow} />
      <TextLink title={t('onboarding.pushPermission.skip')} color="textSecondary" onPress={finish} />
    </OnboardingStep>
  );
}
