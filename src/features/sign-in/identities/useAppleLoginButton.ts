import { useAppleLogin } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { appleSignIn } from '@/platform/appleSignIn';
import { describeFailure, useAttempt } from '@/ui';
import { useStartSession } from '../useStartSession';

export function useAppleLoginButton() {
  const router = useRouter();
  const { mutateAsync: login } = useAppleLogin();
  const startSession = useStartSession();
  const {
    attempt,
    isRunning: isLoading,
    error,
  } = useAttempt((failure) => describeFailure(failure, 'Apple sign-in failed'));

  const handlePress = () =>
    attempt(async () => {
      const answer = await appleSignIn.ask();
      if (answer === 'cancelled') return;
      const { identityToken: idToken } = answer;
      if (!idToken) throw new Error('No identity token from Apple');

      const fullName = [answer.givenName, answer.familyName].filter(Boolean).join(' ');
      await startSession(() => login({ idToken, ...(fullName && { fullName }) }));
      router.replace('/(app)/(tabs)/today');
    });

  return { handlePress, isLoading, error, isAvailable: appleSignIn.isAvailable };
}
