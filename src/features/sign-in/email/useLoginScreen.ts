/*
 * Checks the login form, starts the session and opens the today tab.
 */
import { useLogin } from '@ambrel/api-client';
import { loginSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useForm } from '@/ui';
import { useStartSession } from '../useStartSession';

export function useLoginScreen() {
  const router = useRouter();
  const { mutateAsync: login } = useLogin();
  const startSession = useStartSession();
  const { field, submit, isSending: isLoading, error } = useForm({ email: '', password: '' });

  const handleLogin = () =>
    submit(loginSchema, async (body) => {
      // The login is handed over as a function, so startSession decides when it runs. If it fails,
      // the redirect below is not reached.
      await startSession(() => login(body));
      router.replace('/(app)/(tabs)/today');
    });

  return { field, error, handleLogin, isLoading };
}
