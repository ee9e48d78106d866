import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { isHealthAvailable, isOthersPhone, requestHealthPermissions } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { device } from '@/platform/device';
import { Button } from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

/** Asks for her phone's health data before she marks her periods. Gives way at once where there is none. */
export function HealthPermissionScreen() {
  const { t } = useI18nContext();
  const { isConnecting, handleConnect, isOthers, handleSkip } = useHealthPermissionScreen();
  return (
    <OnboardingStep
      step={5}
      title={t('onboarding.healthPermission.title')}
      explanation={t('onboarding.healthPermission.description')}>
      <Button
        title={t('onboarding.healthPermission.connect')}
        loading={isConnecting}
        onPress={handleConnect}
      />
      {isOthers && (
        <Button title={t('onboarding.healthPermission.skip')} variant="ghost" onPress={handleSkip} />
      )}
    </OnboardingStep>
  );
}

const HISTORY = '/(onboarding)/cycle-history';

function useHealthPermissionScreen() {
  const router = useRouter();
  const goOn = useNextStep();
  const [isConnecting, setIsConnecting] = useState(false);
  /** Another account has connected the phone. Then the phone itself asks nothing more, and she says no here. */
  const [isOthers, setIsOthers] = useState(false);

  useEffect(() => {
    let isClosed = false;
    const look = async () => {
      const isAvailable = !device.isTablet && (await isHealthAvailable());
      if (isAvailable) setIsOthers(await isOthersPhone());
      else if (!isClosed) router.replace(HISTORY);
    };
    look().catch(() => {});
    return () => {
      isClosed = true;
    };
  }, [router]);

  const handleConnect = async () => {
    setIsConnecting(true);
    const isGranted = await requestHealthPermissions().catch(() => false);
    setIsConnecting(false);
    goOn(isGranted ? { pathname: HISTORY, params: { healthGranted: '1' } } : HISTORY);
  };
  return { isConnecting, handleConnect, isOthers, handleSkip: () => goOn(HISTORY) };
}
