import { useGoogleLogin } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { googleSignIn } from '@/platform/googleSignIn';
import { useAttempt } from '@/ui';
import { useStartSession } from '../useStartSession';

export function useGoogleLoginButton() {
  const { t } = useI18nContext();
  const router = useRouter();
  const { mutateAsync: login } = useGoogleLogin();
  const startSession = useStartSession();
  const { attempt, isRunning: isLoading, error } = useAttempt(() => t('auth.googleSignInFailed'));

  const handlePress = () =>
    attempt(async () => {
      const answer = await googleSignIn.ask();
      if (answer === 'cancelled') return;
      const { idToken } = answer;
      if (!idToken) throw new Error('No ID token from Google');

      const { user } = await startSession(() => login({ idToken }));
      router.replace(user.onboardingCompletedAt ? '/(app)/(tabs)/today' : '/(onboarding)/gender');
    });

  return { handlePress, isLoading, error, isAvailable: googleSignIn.isAvailable() };
}
