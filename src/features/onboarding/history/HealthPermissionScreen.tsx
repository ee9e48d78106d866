import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { hasOwnHealthData, requestHealthPermissions } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { device } from '@/platform/device';
import { Button } from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';

/** Asks for her phone's health data before she marks her periods. Gives way at once where there is none. */
export function HealthPermissionScreen() {
  const { t } = useI18nContext();
  const { isConnecting, handleConnect } = useHealthPermissionScreen();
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
    </OnboardingStep>
  );
}

const HISTORY = '/(onboarding)/cycle-history';

const hasHealthData = async () => !device.isTablet && (await hasOwnHealthData().catch(() => false));

function useHealthPermissionScreen() {
  const router = useRouter();
  const goOn = useNextStep();
  const [isConnecting, setIsConnecting] = useState(false);

  useEffect(() => {
    let isClosed = false;
    void hasHealthData().then((hasData) => {
      if (!hasData && !isClosed) router.replace(HISTORY);
    });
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
  return { isConnecting, handleConnect };
}
